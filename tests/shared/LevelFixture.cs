using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>A level of the donut shop in its own scene.</summary>
public abstract class LevelFixture : IDisposable
{
    protected LevelFixture() => GameSetting.GoTo(1);

    protected HeadlessGame Game { get; } = new();

    protected static GameManage Level => GameManage.Instance!;

    public void Dispose()
    {
        Game.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Goes to a level; what it asks for can be changed before its scene comes.</summary>
    protected void Open(int level, Action? change = null)
    {
        AnyContent.Use();
        LevelStart.Choose(level, GameSetting.IDWorldMap);
        foreach (var lesson in MoreTutorialBase.KeysInLevels) DataManager.GetInstance().SetTutorial(lesson, 1);
        change?.Invoke();
        Game.Load(6);
        // Tests ask for goals that their few guests can't bring.
        Level.PlaysToEnd = true;
        Game.Step();
    }

    /// <summary>Goes to a level and waits until its kitchen has opened.</summary>
    protected void Begin(int level, Action? change = null)
    {
        Open(level, change);
        Assert.True(Game.RunUntil(static () => GameSetting.isStartGame && UIGameplayManager.Instance is { _lockClick.ActiveSelf: false }, 8));
        Game.Run(0.5);
    }
}

using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>A level that is brought to its end at once; what follows is up to the player.</summary>
public abstract class ResultsFixture : LevelFixture
{
    protected static RecordedAds Ads => (RecordedAds)Services.Ads;

    protected static int Coins => GameConstan.GetCoin();

    protected static int Hearts => GameConstan.GetHeart();

    protected static int Stars(int level) => DataManager.GetInstance().GetLevelStage(1, level);

    /// <summary>Wins a level whose dishes have brought some coins.</summary>
    protected GameWin Win(int level, int dishes = 100)
    {
        Begin(level);
        (GameSetting.Type_Level, GameSetting.GOAL) = (1, dishes + 30);
        (GameSetting.Coin_New_DW, GameSetting.Coins_Combo, GameSetting.Coins_Tip) = (dishes, 20, 10);
        Level.TestButton(1);
        Assert.True(Game.RunUntil(static () => GameWin.Instance != null));
        return GameWin.Instance!;
    }

    /// <summary>Waits until a button has arrived, and taps it.</summary>
    protected void Tap(Component button, int times = 1)
    {
        Assert.True(Game.RunUntil(() => Taps.CanPress(button.GameObject), 12), $"{button.Name} can't be tapped");
        Game.Run(0.7);
        for (var i = 0; i < times; i++) Taps.Press(button);
        Game.Step(3);
    }

    /// <summary>Taps a button twice in one frame and, if it is still there, once more.</summary>
    protected void TapOften(Component button)
    {
        Tap(button, 2);
        if (!Alive(button) || !Taps.CanPress(button.GameObject)) return;
        Taps.Press(button);
        Game.Step(3);
    }

    /// <summary>Waits until another level or the map is there.</summary>
    protected void WaitForWayOut(GameManage before) =>
        Assert.True(Game.RunUntil(() => GameManage.Instance != before && (GameManage.Instance != null || ManageLevel.Instance != null)), "nobody leaves the level");
}

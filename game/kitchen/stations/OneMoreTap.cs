namespace Talmoria;

/// <summary>Burnt food that was tapped once trembles, and a word asks for the second tap. However late that comes, it throws the food away.</summary>
public sealed class OneMoreTap : Component
{
    private const float TrembleAngle = 4;
    private const float TrembleSpeed = 34;
    private const float WordTime = 2.5f;
    private const float WordHeight = 62;
    private const float WordBeat = 0.5f;

    private static readonly Vector2 WordSize = new(230, 44);

    private ClockBase station = null!;
    private GameObject? word;

    /// <summary>The first tap has come.</summary>
    public static void AskFor(ItemClickBase burnt) => burnt.GameObject.Add<OneMoreTap>(next => next.station = burnt._clock!);

    protected override void OnStart()
    {
        // In the lesson the cook says it.
        if (TutorialManage.Instance is { isTutorial: true } || ManageRestarant.Instance?.effects is not { } parent) return;
        // Beside it there may be no room for another one.
        foreach (var other in GameLoop.All<OneMoreTap>().ToArray()) other.HideWord();
        var edge = (Screen.Size.X - WordSize.X) / 2;
        word = parent.Area("OneMoreTap", 0, 0, WordSize.X, WordSize.Y);
        word.Position = new Vector2(Math.Clamp(GameObject.Position.X, -edge, edge), GameObject.Position.Y + WordHeight);
        word.Term("Gameplay/Tap_again", 0, 0, WordSize.X, WordSize.Y, 30, "Orange");
        word.LocalScale = Vector2.Zero;
        word.TweenScale(1, 0.25f).Ease(Ease.OutBack).OnDone(() => word.TweenScale(1.12f, WordBeat).Loops(-1, true));
        Delay(HideWord, WordTime);
    }

    protected override void OnFrame()
    {
        if (station.Burn) GameObject.LocalRotation = TrembleAngle * MathF.Sin(TrembleSpeed * (float)Clock.Time);
        else Destroy();
    }

    protected override void OnDestroy()
    {
        GameObject.LocalRotation = 0;
        HideWord();
    }

    private void HideWord()
    {
        word?.Destroy();
        word = null;
    }
}

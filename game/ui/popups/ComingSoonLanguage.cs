namespace Talmoria;

/// <summary>A small label that pops out, stays for a second and hides itself, also while the game stands still.</summary>
public sealed class ComingSoonLanguage : Component
{
    private static readonly Vector2 Shown = new(65, 90);

    public void Runtween() => GameObject.TweenSequence()
        .Then(GameObject.TweenScale(Vector2.Zero, 0.2f))
        .Then(GameObject.TweenLocalPosition(Shown, 0.4f)).With(GameObject.TweenScale(0.9f, 0.4f))
        .RealTime()
        .OnDone(() => Delay(hide, 1));

    public void hide() => GameObject.TweenSequence()
        .Then(GameObject.TweenLocalPosition(Vector2.Zero, 0.4f)).With(GameObject.TweenScale(0, 0.4f))
        .RealTime()
        .OnDone(() => GameObject.SetActive(false));

    protected override void OnEnable() => Runtween();
}

namespace Talmoria;

/// <summary>A bubble on the upper left corner of the button of a video: it pops out, wobbles, hides and comes back.</summary>
public sealed class WatchVideoBubble : Component
{
    private const float StepTime = 0.5f;
    private const float Pause = 3;

    private static readonly Vector2 Hidden = new(-35.05f, 7.05f);
    private static readonly Vector2 Shown = new(-96, 18);
    private static readonly Vector2[] Wobble = [new(1.08f, 1.05f), new(1.15f, 1.08f), new(1.08f, 1.15f), new(1.15f, 1.08f)];

    public void RunDotween()
    {
        if (!GameObject.ActiveInHierarchy)
        {
            (GameObject.LocalPosition, GameObject.LocalScale) = (Hidden, Vector2.Zero);
            return;
        }
        GameObject.TweenLocalPosition(Shown, StepTime).RealTime();
        GameObject.TweenScale(1.1f, StepTime).RealTime().OnDone(() =>
        {
            var sequence = GameObject.TweenSequence();
            foreach (var size in Wobble) sequence = sequence.Then(GameObject.TweenScale(size, StepTime));
            sequence.OnDone(hideBubble);
        });
    }

    public void hideBubble()
    {
        GameObject.TweenLocalPosition(Hidden, StepTime).RealTime();
        GameObject.TweenScale(0, StepTime).RealTime().OnDone(() => Delay(RunDotween, Pause));
    }

    protected override void OnEnable()
    {
        (GameObject.LocalPosition, GameObject.LocalScale) = (Hidden, Vector2.Zero);
        RunDotween();
    }

    protected override void OnDisable()
    {
        CancelAll();
        Tweens.KillAll(GameObject);
    }
}

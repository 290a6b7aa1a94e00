/*
 * Shows three dots at steps of 0.3 seconds, each with a short pulse, then hides them and begins
 * again. OnStart sets Next repeating, and shown, from 0 to 3, decides what the next step does.
 */
namespace Talmoria;

/// <summary>Shows three dots one after the other, again and again.</summary>
public sealed class PlayPoin2 : Component
{
    private const float StepTime = 0.3f;
    private const float PulseTime = 0.2f;

    public GameObject? poin1;
    public GameObject? poin2;
    public GameObject? poin3;

    private int shown;

    public void DeActiveAll()
    {
        foreach (var point in new[] { poin1, poin2, poin3 }) point?.SetActive(false);
        shown = 0;
    }

    protected override void OnEnable() => DeActiveAll();

    protected override void OnStart()
    {
        if (poin1 != null) Repeat(Next, 0, StepTime);
    }

    private void Next()
    {
        // The fourth step only clears, so a round takes 4 × 0.3 = 1.2 seconds.
        if (shown == 3)
        {
            DeActiveAll();
            return;
        }
        // The count goes on even where a dot is missing, which leaves an empty step.
        var point = shown++ switch { 0 => poin1, 1 => poin2, _ => poin3 };
        if (point == null) return;
        point.SetActive(true);
        point.TweenSequence().Then(point.TweenScale(1.2f, PulseTime)).Then(point.TweenScale(1, PulseTime));
    }
}

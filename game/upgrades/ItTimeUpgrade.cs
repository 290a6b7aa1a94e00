/*
 * Drives a clock rig by timers: enabling it hides the figure and schedules its entrance and a
 * repeating ring, and disabling it cancels what is pending, so the next enabling starts the cycle
 * anew. Create sets the rig that OnEnable relies on.
 */
namespace Talmoria;

/// <summary>A clock that says that it is time to upgrade: it pops up and rings now and then.</summary>
public sealed class ItTimeUpgrade : Component
{
    private const float FirstDelay = 0.4f;
    private const float LaterDelay = 0.1f;
    private const float FirstRing = 4.033f;
    private const float RingEvery = 3.3f;

    private Rig ItTimeSkeleton = null!;
    private bool isInit;

    public static ItTimeUpgrade Create(GameObject parent, float x, float y, float scale)
    {
        var clock = parent.Area("Clock", x, y, 1, 1);
        clock.LocalScale = new Vector2(scale);
        return clock.Add<ItTimeUpgrade>(time => time.ItTimeSkeleton = clock.Area("Figure", 0, 0, 1, 1).Add<Rig>(rig => (rig.DataName, rig.TakesTaps) = ("rigs/clock", false)));
    }

    protected override void OnEnable()
    {
        ItTimeSkeleton.GameObject.SetActive(false);
        Delay(ComeIn, isInit ? LaterDelay : FirstDelay);
        // Counted from enabling, not from the entrance: after the first delay of 0.4 the figure
        // stands for 3.633 seconds before it rings.
        Repeat(Ring, FirstRing, RingEvery);
        isInit = true;
    }

    protected override void OnDisable() => CancelAll();

    private void ComeIn()
    {
        ItTimeSkeleton.GameObject.SetActive(true);
        Play("in");
    }

    private void Ring() => Play("idle");

    private void Play(string animation)
    {
        ItTimeSkeleton.Initialize();
        ItTimeSkeleton.SetAnimation(animation, false);
    }
}

/*
 * Keeps time for ClipPlayer and Rig, which call Start to change or stop the animation and Advance
 * to move on, then sample the tracks at Time. Advance takes the struct by reference, so a callback
 * that calls Start changes the same state.
 */
namespace Talmoria.Engine;

/// <summary>The running of one animation: its clock, its events and its ends.</summary>
internal struct Playback
{
    private bool loops;
    private float speed;
    private long startFrame;
    /// <summary>
    /// Grows with each Start, so Advance can tell after a callback that its animation was replaced,
    /// and leaves the new one untouched.
    /// </summary>
    private int number;

    public RigAnimation? Animation { get; private set; }

    public float Time { get; set; }

    public void Start(RigAnimation? animation, bool loop, float newSpeed)
    {
        Animation = animation;
        loops = loop;
        speed = newSpeed;
        startFrame = Clock.Frame;
        Time = 0;
        number++;
    }

    /// <summary>Lets time pass and calls back for every event and every end on the way. A callback may start another animation.</summary>
    public static void Advance(ref Playback playback, float seconds, Action<string>? passed, Action<string>? completed)
    {
        // A loop of length 0 would never end below. What was started in this frame waits for the
        // next, so it shows from time 0.
        if (playback.Animation is not { Length: > 0 } animation || playback.startFrame == Clock.Frame || seconds * playback.speed <= 0) return;
        var (length, number) = (animation.Length, playback.number);
        var isLast = !playback.loops;
        if (isLast && playback.Time >= length) return;
        var from = playback.Time;
        var to = from + seconds * playback.speed;
        while (true)
        {
            var end = Math.Min(to, length);
            playback.Time = end;
            if (passed != null)
            {
                foreach (var moment in animation.Events)
                {
                    // The end of a step belongs to the next one, except at the animation's end, so
                    // no event is called twice.
                    if (moment.Time < from || (end < length ? moment.Time >= end : moment.Time > end)) continue;
                    passed(moment.Name);
                    if (playback.number != number) return;
                }
            }
            if (to < length) return;
            completed?.Invoke(animation.Name);
            if (isLast || playback.number != number) return;
            // The rest carries over: with length 1, going from 0.9 by 0.3 ends a round and stops
            // at about 0.2.
            from = 0;
            to -= length;
            playback.Time = 0;
        }
    }
}

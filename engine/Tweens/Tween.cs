namespace Talmoria.Engine;

/// <summary>
/// A running change of a value. It reads its start value at its first step, one frame after it was made, goes on while its object is
/// hidden and ends silently when the object is destroyed. On a tween that has ended every call does nothing.
/// </summary>
public readonly struct Tween
{
    private readonly TweenRun? run;
    private readonly int version;

    internal Tween(TweenRun run)
    {
        this.run = run;
        version = run.Version;
    }

    /// <summary>False once the tween has ended or was killed.</summary>
    public bool IsPlaying => Run != null;

    internal TweenRun? Run => run?.Version == version ? run : null;

    /// <summary>Waits before the start value is read.</summary>
    public Tween Delay(float seconds)
    {
        if (Run is { } live) live.Delay = seconds;
        return this;
    }

    public Tween Ease(Ease ease)
    {
        if (Run is { } live) live.Ease = ease;
        return this;
    }

    /// <summary>Plays several times, from the start value again or back and forth.</summary>
    public Tween Loops(int count, bool backAndForth = false)
    {
        if (Run is { } live) (live.Loops, live.BackAndForth) = (Math.Max(1, count), backAndForth);
        return this;
    }

    /// <summary>Plays until it is killed.</summary>
    public Tween Forever(bool backAndForth = false)
    {
        if (Run is { } live) (live.Loops, live.BackAndForth) = (TweenRun.Endless, backAndForth);
        return this;
    }

    /// <summary>Counts unscaled time.</summary>
    public Tween RealTime(bool realTime = true)
    {
        if (Run is { } live) live.RealTime = realTime;
        return this;
    }

    /// <summary>Takes as long as the way needs at a speed, in units per second, instead of a fixed time.</summary>
    public Tween AtSpeed(float speed)
    {
        if (Run is { } live) live.Speed = speed;
        return this;
    }

    /// <summary>Calls back after every step.</summary>
    public Tween OnUpdate(Action call)
    {
        if (Run is { } live) live.Updated += call;
        return this;
    }

    /// <summary>Calls back when the end is reached, also by completing, but not when the tween is killed where it stands.</summary>
    public Tween OnDone(Action call)
    {
        if (Run is { } live) live.Done += call;
        return this;
    }

    public void Pause()
    {
        if (Run is { } live) live.Paused = true;
    }

    public void Resume()
    {
        if (Run is { } live) live.Paused = false;
    }

    /// <summary>Ends the tween where it stands; or at its end value with its last callbacks, unless it is endless.</summary>
    public void Kill(bool complete = false) => Run?.Kill(complete);
}

namespace Talmoria.Engine;

/// <summary>Steps that are played one after the other. When it loops, every round starts from the values that it finds.</summary>
public readonly struct Sequence
{
    private readonly Tween handle;

    internal Sequence(Tween handle) => this.handle = handle;

    public bool IsPlaying => handle.IsPlaying;

    public static implicit operator Tween(Sequence sequence) => sequence.handle;

    /// <summary>Plays a tween when everything before it has ended.</summary>
    public Sequence Then(Tween tween) => Add(tween, false);

    /// <summary>Plays a tween side by side with the one before it.</summary>
    public Sequence With(Tween tween) => Add(tween, true);

    /// <summary>Lets time pass before the next step.</summary>
    public Sequence Wait(float seconds) => handle.Run is { } run ? Then(run.Owner.TweenWait(seconds)) : this;

    /// <summary>Calls something between two steps.</summary>
    public Sequence Call(Action call) => handle.Run is { } run ? Then(run.Owner.TweenWait(0).OnDone(call)) : this;

    public Tween Loops(int count) => handle.Loops(count);

    public Tween Forever() => handle.Forever();

    public Tween RealTime(bool realTime = true) => handle.RealTime(realTime);

    public Tween OnDone(Action call) => handle.OnDone(call);

    /// <summary>Ends the sequence where it stands; or at the end of this round with all callbacks, unless it is endless.</summary>
    public void Kill(bool complete = false) => handle.Kill(complete);

    private Sequence Add(Tween tween, bool beside)
    {
        if (handle.Run is SequenceRun sequence && tween.Run is { IsPart: false } run && run != sequence)
        {
            Tweens.TakeOver(run);
            sequence.Add(run, beside);
        }
        return this;
    }
}

namespace Talmoria.Engine;

/// <summary>The pooled state behind a <see cref="Tween"/>.</summary>
internal abstract class TweenRun
{
    public const int Endless = -1;

    /// <summary>The answer of <see cref="Advance"/> as long as the end isn't reached.</summary>
    protected const float Running = -1;

    private float waited;
    private bool isKilled;

    /// <summary>Grows when the tween ends; handles with an older number are void.</summary>
    public int Version { get; private set; }

    public GameObject Owner { get; private set; } = null!;

    public float Delay { get; set; }

    public int Loops { get; set; }

    public bool BackAndForth { get; set; }

    public bool RealTime { get; set; }

    public Ease Ease { get; set; }

    public float Speed { get; set; }

    public bool Paused { get; set; }

    public Action? Updated { get; set; }

    public Action? Done { get; set; }

    /// <summary>Stepped by a sequence, which may start it again.</summary>
    public bool IsPart { get; set; }

    public bool HasEnded { get; private set; }

    public long BornFrame { get; private set; }

    public void Start(GameObject owner)
    {
        Owner = owner;
        Loops = 1;
        Ease = default;
        Delay = Speed = 0;
        BackAndForth = RealTime = Paused = IsPart = isKilled = false;
        BornFrame = Clock.Frame;
        Rewind();
    }

    /// <summary>Goes back before the first step.</summary>
    public virtual void Rewind()
    {
        waited = 0;
        HasEnded = isKilled;
    }

    /// <summary>Lets time pass and tells how much of it was left over at the end, or <see cref="Running"/>.</summary>
    public float Advance(float seconds)
    {
        if (HasEnded) return seconds;
        if (!Alive(Owner))
        {
            End();
            return seconds;
        }
        if (Paused) return Running;
        if (waited < Delay)
        {
            waited += seconds;
            if (waited < Delay) return Running;
            seconds = waited - Delay;
        }
        return Play(seconds);
    }

    public void Kill(bool complete)
    {
        if (HasEnded) return;
        if (complete)
        {
            Complete();
            return;
        }
        isKilled = true;
        End();
    }

    /// <summary>Jumps to the end and calls back; an endless tween just stops.</summary>
    public void Complete()
    {
        if (HasEnded) return;
        if (Loops == Endless || !Alive(Owner)) End();
        else PlayToEnd();
    }

    /// <summary>Drops everything before the tween waits to be used again.</summary>
    public virtual void Forget()
    {
        Version++;
        Owner = null!;
        Updated = Done = null;
    }

    protected abstract float Play(float seconds);

    protected abstract void PlayToEnd();

    protected void Finish()
    {
        if (HasEnded) return;
        End();
        Call(Done);
    }

    protected void Call(Action? call) => Call(static run => run?.Invoke(), call);

    protected void Call<T>(Action<T>? call, T value)
    {
        if (call == null) return;
        try
        {
            call(value);
        }
        catch (Exception exception)
        {
            Log.Error($"callback of a tween of \"{Owner.Name}\"", exception);
        }
    }

    private void End()
    {
        HasEnded = true;
        if (!IsPart) Version++;
    }
}

namespace Talmoria.Engine;

/// <summary>A tween that leads a value from its start to its end along an easing curve.</summary>
internal abstract class ValueRun : TweenRun
{
    private double elapsed;
    private bool hasBegun;

    public float Seconds { get; set; }

    /// <summary>The way from the start value to the end value.</summary>
    protected virtual float Distance => 0;

    public override void Rewind()
    {
        base.Rewind();
        elapsed = 0;
        hasBegun = false;
    }

    /// <summary>Reads the start value.</summary>
    protected abstract void Begin();

    /// <summary>Writes the value after a part of the way.</summary>
    protected abstract void Apply(float part);

    protected override float Play(float seconds)
    {
        EnsureBegun();
        elapsed += seconds;
        if (Loops != Endless && elapsed >= (double)Seconds * Loops)
        {
            var left = (float)(elapsed - (double)Seconds * Loops);
            PlayToEnd();
            return left;
        }
        var rounds = Seconds > 0 ? elapsed / Seconds : 0;
        var round = Math.Floor(rounds);
        var part = (float)(rounds - round);
        Apply(Ease.At(BackAndForth && round % 2 == 1 ? 1 - part : part));
        Call(Updated);
        return Running;
    }

    protected override void PlayToEnd()
    {
        EnsureBegun();
        Apply(Ease.At(BackAndForth && Loops % 2 == 0 ? 0 : 1));
        Call(Updated);
        Finish();
    }

    private void EnsureBegun()
    {
        if (hasBegun) return;
        hasBegun = true;
        Begin();
        if (Speed > 0) Seconds = Distance / Speed;
    }
}

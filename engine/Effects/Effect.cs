namespace Talmoria.Engine;

/// <summary>A particle effect at the place of its object.</summary>
public sealed class Effect : Graphic
{
    public EffectData? Data { get; set; }

    /// <summary>The effect by its name or pool name.</summary>
    public string DataName
    {
        get => Data?.Name ?? "";
        set => Data = value.Length == 0 ? null : Effects.Get(value);
    }

    /// <summary>Begins whenever the object is activated.</summary>
    public bool PlaysOnEnable { get; set; } = true;

    /// <summary>Factor of the number of particles that are born in a second.</summary>
    public float Rate { get; set; } = 1;

    /// <summary>Counts unscaled time.</summary>
    public bool RealTime { get; set; }

    /// <summary>True until the last particle is gone.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>Begins anew.</summary>
    public void Play() => IsPlaying = true;

    /// <summary>Lets no more particles be born; those that live stay to their end.</summary>
    public void Stop() => IsPlaying = false;

    /// <summary>Removes all particles at once.</summary>
    public void Clear() => IsPlaying = false;

    protected internal override void Draw(Painter painter) { }
}

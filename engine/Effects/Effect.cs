namespace Talmoria.Engine;

/// <summary>A particle effect at the place of its object. The colour tints all particles.</summary>
public sealed class Effect : Graphic
{
    // Keeps the particles of different layers apart.
    private const ulong LayerSeed = 1000003;

    private EffectData? data;
    [NotCloned] private Emitter[] emitters = [];
    [NotCloned] private double time;
    [NotCloned] private Vector2 place;
    [NotCloned] private ulong seed;
    [NotCloned] private bool isFresh;

    public Effect() => TakesTaps = false;

    public EffectData? Data
    {
        get => data;
        set
        {
            if (ReferenceEquals(data, value)) return;
            Clear();
            data = value;
            emitters = [];
        }
    }

    /// <summary>The effect by its name or pool name.</summary>
    public string DataName
    {
        get => data?.Name ?? "";
        set => Data = value.Length == 0 ? null : Effects.Get(value);
    }

    /// <summary>Begins whenever the object is activated.</summary>
    public bool PlaysOnEnable { get; set; } = true;

    /// <summary>Factor of the number of particles that are born in a second.</summary>
    public float Rate { get; set; } = 1;

    /// <summary>True until the last particle is gone.</summary>
    [field: NotCloned]
    public bool IsPlaying { get; private set; }

    /// <summary>Goes back to the pool after its last particle.</summary>
    [field: NotCloned]
    internal bool IsPooled { get; set; }

    /// <summary>Begins anew.</summary>
    public void Play() => PlayFrom(0);

    /// <summary>Begins anew as if the effect had been playing for some time.</summary>
    public void PlayFrom(float seconds)
    {
        if (data == null) return;
        if (emitters.Length == 0) emitters = [.. data.Layers.Select(layer => new Emitter(layer, data.Loops))];
        foreach (var emitter in emitters) emitter.Start();
        IsPlaying = isFresh = true;
        time = seconds;
        seed = Effects.NextSeed();
    }

    /// <summary>Lets no more particles be born; those that live stay to their end.</summary>
    public void Stop()
    {
        foreach (var emitter in emitters) emitter.Stop();
    }

    /// <summary>Removes all particles at once.</summary>
    public void Clear() => IsPlaying = false;

    protected internal override void Draw(Painter painter)
    {
        if (!IsPlaying || isFresh) return;
        var canvas = data!.IsTrail ? Matrix3x2.CreateScale(GameObject.WorldScale) : GameObject.World;
        for (var i = 0; i < emitters.Length; i++) emitters[i].Draw(painter, canvas, data.IsTrail, seed + (ulong)(i + 1) * LayerSeed, time, Color);
    }

    protected override void OnEnable()
    {
        if (PlaysOnEnable) Play();
    }

    protected override void OnDisable() => Clear();

    protected override void OnLateFrame()
    {
        if (IsPlaying) Advance();
        if (!IsPlaying && IsPooled) Effects.Release(this);
    }

    // The first step only shows what is there at the beginning: whoever plays an effect may place it afterwards.
    private void Advance()
    {
        var (before, placeBefore) = (time, place);
        place = GameObject.Position;
        if (isFresh) (isFresh, before, placeBefore) = (false, 0, place);
        else time += Clock.Delta;
        IsPlaying = false;
        foreach (var emitter in emitters)
        {
            emitter.Advance(before, time, placeBefore, place, Rate);
            IsPlaying |= emitter.IsPlaying;
        }
    }
}

namespace Talmoria.Engine;

/// <summary>What a particle effect is made of.</summary>
public sealed class EffectData
{
    public required string Name { get; init; }

    /// <summary>Seconds until the last particle is gone; of a looping effect, one round.</summary>
    public float Length { get; init; }

    /// <summary>Whether it goes on until it is stopped.</summary>
    public bool Loops { get; init; }

    /// <summary>Whether the particles stay where they were born while the object moves on.</summary>
    public bool IsTrail { get; init; }

    internal EffectLayer[] Layers { get; init; } = [];
}

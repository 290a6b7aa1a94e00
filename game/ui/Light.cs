namespace Talmoria;

/// <summary>A strip of light that sweeps over a button.</summary>
public sealed class Light
{
    public GameObject? LightEfBtn { get; set; }

    /// <summary>Seconds before each sweep.</summary>
    public float duration { get; set; }

    /// <summary>Stands in for the duration while all elements arrive again.</summary>
    public float durationShowFull { get; set; }

    internal float? RestX { get; set; }
}

namespace Talmoria.Engine;

/// <summary>How letters look. Lengths are fractions of the letter size, so that a style serves every size.</summary>
public sealed record TextStyle
{
    public string Name { get; init; } = "";

    /// <summary>Whether the heaviest cut of the font is used.</summary>
    public bool Heavy { get; init; } = true;

    /// <summary>The colour at the top of the letters.</summary>
    public Color Top { get; init; } = Color.White;

    /// <summary>The colour at the foot of the letters.</summary>
    public Color Bottom { get; init; } = Color.White;

    /// <summary>The colour at top and foot.</summary>
    public Color Face
    {
        init => Top = Bottom = value;
    }

    /// <summary>The colour around the letters.</summary>
    public Color Edge { get; init; } = Color.Clear;

    /// <summary>How far the edge reaches beyond the letters.</summary>
    public float EdgeWidth { get; init; }

    /// <summary>How much further the edge reaches below the letters.</summary>
    public float EdgeDrop { get; init; }

    /// <summary>The colour of a copy of the letters that lies below them.</summary>
    public Color Shadow { get; init; } = Color.Clear;

    /// <summary>How far the shadow lies from the letters; y upwards.</summary>
    public Vector2 ShadowOffset { get; init; }

    /// <summary>How much fatter and rounder the letters are than those of the font.</summary>
    public float Rounding { get; init; } = 0.0225f;

    /// <summary>The style of a name.</summary>
    public static implicit operator TextStyle(string name) => TextStyles.Get(name);
}

namespace Talmoria.Engine;

/// <summary>A picture in an atlas page.</summary>
public sealed class Picture
{
    /// <summary>Picture pixels of the 1920 x 1080 screen in one canvas unit.</summary>
    public const float PixelsPerUnit = 1.5f;

    /// <summary>The path without extension, as the game asks for it.</summary>
    public required string Name { get; init; }

    public required TexturePage Page { get; init; }

    /// <summary>Natural size in canvas units, transparent edges included.</summary>
    public required Vector2 Size { get; init; }

    /// <summary>The part that is really drawn, as fractions of the whole picture with y upwards; the rest is transparent.</summary>
    public required Rect Solid { get; init; }

    /// <summary>Texture coordinates of the solid part: its upper left corner and its size.</summary>
    public required Rect Uv { get; init; }

    /// <summary>Margins that don't stretch, in canvas units.</summary>
    public Margins? Slice { get; init; }

    /// <summary>Where the picture can be touched, if that matters; null for everywhere.</summary>
    public TapMask? Taps { get; init; }
}

namespace Talmoria.Engine;

/// <summary>Where a picture lies in an atlas. Transparent edges aren't stored: the offsets tell where the stored part lies in the full picture.</summary>
/// <param name="Name">The path in content/art without extension.</param>
/// <param name="Page">Number of the page.</param>
/// <param name="X">Left edge in the page, in pixels like all that follows.</param>
/// <param name="Y">Upper edge in the page.</param>
/// <param name="Width">Width of the stored part; 0 when the whole picture is transparent.</param>
/// <param name="Height">Height of the stored part.</param>
/// <param name="OffsetX">Transparent columns left of the stored part.</param>
/// <param name="OffsetY">Transparent rows above the stored part.</param>
/// <param name="FullWidth">Width with the transparent edges.</param>
/// <param name="FullHeight">Height with the transparent edges.</param>
/// <param name="Scale">Page pixels for one pixel of the 1920 x 1080 screen.</param>
/// <param name="Slice">Margins that don't stretch, in pixels of the 1920 x 1080 screen.</param>
/// <param name="Taps">Where the picture can be touched.</param>
public sealed record AtlasPicture(
    string Name, int Page, int X, int Y, int Width, int Height, int OffsetX, int OffsetY, int FullWidth, int FullHeight, float Scale, Margins? Slice,
    TapMask Taps);

namespace Talmoria.ContentTool.Pictures.Drawing;

/// <summary>Premultiplied pixels (0xAABBGGRR, row by row from the top).</summary>
internal sealed record Raster(int Width, int Height, uint[] Pixels)
{
    public uint AlphaAt(int x, int y) => Pixels[(y * Width) + x] >> 24;
}

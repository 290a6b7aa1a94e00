using Microsoft.Xna.Framework.Graphics;

namespace Talmoria.Engine;

/// <summary>A texture that holds many pictures; null on the GPU while it is loading and in runs without a window.</summary>
public sealed class TexturePage(int width, int height)
{
    public int Width { get; } = width;

    public int Height { get; } = height;

    internal Texture2D? Texture { get; set; }
}

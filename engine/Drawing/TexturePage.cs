using Microsoft.Xna.Framework.Graphics;

namespace Talmoria.Engine;

/// <summary>A texture that holds many pictures; empty on the GPU while it is loading and in runs without a window.</summary>
public sealed class TexturePage(int width, int height)
{
    public int Width { get; } = width;

    public int Height { get; } = height;

    /// <summary>The GPU that textures are made on; null in runs without a window.</summary>
    internal static GraphicsDevice? Device { get; set; }

    /// <summary>Whether its pictures can be seen; runs without a window wait for none.</summary>
    public bool IsThere => Device == null || Texture != null;

    internal Texture2D? Texture { get; set; }

    internal bool IsFree { get; private set; }

    /// <summary>Puts premultiplied pixels (0xAABBGGRR, row by row from the top) into a part of the page, its upper left corner at x, y.</summary>
    public void Write(int x, int y, int width, int height, uint[] pixels)
    {
        if (Device == null || IsFree) return;
        Texture ??= new Texture2D(Device, Width, Height);
        Texture.SetData(0, new(x, y, width, height), pixels, 0, width * height);
    }

    /// <summary>Frees the memory on the GPU; the page draws nothing from now on.</summary>
    public void Free()
    {
        IsFree = true;
        Texture?.Dispose();
        Texture = null;
    }
}

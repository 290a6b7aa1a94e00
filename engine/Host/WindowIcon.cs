using Microsoft.Xna.Framework.Graphics;
using Xna = Microsoft.Xna.Framework;

namespace Talmoria.Engine;

/// <summary>Gives the window one of the game's pictures as its icon, as soon as that picture has been loaded.</summary>
internal sealed class WindowIcon(string pictureName)
{
    private const int Size = 128;

    private bool isShown = pictureName.Length == 0;

    public void Step(GraphicsDevice device, BatchDrawer drawer, nint window)
    {
        if (isShown || Pictures.Find(pictureName) is not { Page.Texture: not null } picture) return;
        isShown = true;
        var painter = new Painter();
        painter.Begin();
        painter.Draw(picture, Matrix3x2.Identity, new Rect(-Screen.Height / 2, -Screen.Height / 2, Screen.Height, Screen.Height), Color.White);
        using var target = new RenderTarget2D(device, Size, Size);
        device.SetRenderTarget(target);
        device.Clear(Xna.Color.Transparent);
        drawer.Draw(painter);
        device.SetRenderTarget(null);
        var pixels = new Xna.Color[Size * Size];
        target.GetData(pixels);
        for (var i = 0; i < pixels.Length; i++) pixels[i] = Straight(pixels[i]);
        Sdl.SetIcon(window, Size, pixels);
    }

    private static Xna.Color Straight(Xna.Color color) =>
        color.A == 0 ? color : new(Math.Min(255, color.R * 255 / color.A), Math.Min(255, color.G * 255 / color.A), Math.Min(255, color.B * 255 / color.A), (int)color.A);
}

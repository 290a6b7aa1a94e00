using Microsoft.Xna.Framework.Graphics;
using Talmoria.Engine;
using Xna = Microsoft.Xna.Framework;

namespace Talmoria.Speed;

/// <summary>Draws the screen in the order of the game's window: nothing is drawn before all letters are in their textures, which would else wait for it.</summary>
internal sealed class ScreenDrawer(GraphicsDevice device)
{
    private readonly BatchDrawer drawer = new(device);

    public Painter Painter { get; } = new();

    public void Draw()
    {
        Painter.Begin();
        Renderer.Draw(Painter);
        device.Clear(Xna.Color.Black);
        drawer.Draw(Painter);
    }
}

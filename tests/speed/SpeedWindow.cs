using Microsoft.Xna.Framework.Graphics;
using Talmoria.Engine;
using Xna = Microsoft.Xna.Framework;

namespace Talmoria.Speed;

/// <summary>The window in which one measurement follows the other.</summary>
internal sealed class SpeedWindow : Xna.Game
{
    private readonly Queue<IMeasurement> waiting;
    private IMeasurement? current;

    public SpeedWindow(params IMeasurement[] measurements)
    {
        waiting = new Queue<IMeasurement>(measurements);
        _ = new Xna.GraphicsDeviceManager(this)
        {
            PreferredBackBufferWidth = 1280,
            PreferredBackBufferHeight = 720,
            PreferredDepthStencilFormat = DepthFormat.Depth24Stencil8,
            SynchronizeWithVerticalRetrace = false,
        };
        GameStart.Prepare();
        IsFixedTimeStep = false;
        InactiveSleepTime = TimeSpan.Zero;
    }

    protected override void LoadContent() => TexturePage.Device = GraphicsDevice;

    protected override void Dispose(bool disposing)
    {
        TexturePage.Device = null;
        base.Dispose(disposing);
    }

    protected override void Draw(Xna.GameTime gameTime)
    {
        if (current == null)
        {
            if (!waiting.TryDequeue(out current))
            {
                Exit();
                return;
            }
            current.Start(GraphicsDevice);
        }
        if (current.Frame()) return;
        current.Report();
        current = null;
    }
}

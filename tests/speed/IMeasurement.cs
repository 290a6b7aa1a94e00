using Microsoft.Xna.Framework.Graphics;

namespace Talmoria.Speed;

/// <summary>Something that is measured over many frames in a real window.</summary>
internal interface IMeasurement
{
    void Start(GraphicsDevice device);

    /// <summary>Draws and measures one frame; false once enough is known.</summary>
    bool Frame();

    void Report();
}

namespace Talmoria.Engine.Tests;

/// <summary>A fresh game with an empty scene, stepped by hand.</summary>
public abstract class UiFixture : IDisposable
{
    protected HeadlessGame Game { get; } = new();

    public void Dispose() => Game.Dispose();

    protected void Step(int frames = 1) => Game.Step(frames);

    protected static GameObject Box(string name, float x, float y, float width, float height, GameObject? parent = null)
    {
        var box = new GameObject(name, parent) { Size = new Vector2(width, height), AnchoredPosition = new Vector2(x, y) };
        if (parent == null) Scenes.Current.Add(box);
        return box;
    }

    protected void Tap(Vector2 point) => Game.Tap(point);

    protected void Drag(Vector2 from, Vector2 way, int frames = 6) => Game.Drag(from, way, frames);
}

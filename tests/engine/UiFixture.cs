namespace Talmoria.Engine.Tests;

/// <summary>A fresh game with an empty scene, stepped by hand.</summary>
public abstract class UiFixture
{
    private readonly SteppedTime time = new(new DateTime(2030, 1, 1));

    protected UiFixture() => GameLoop.Start(time);

    protected void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
        {
            time.Advance(1 / 60.0);
            GameLoop.Step();
        }
    }

    protected static GameObject Box(string name, float x, float y, float width, float height, GameObject? parent = null)
    {
        var box = new GameObject(name, parent) { Size = new Vector2(width, height), AnchoredPosition = new Vector2(x, y) };
        if (parent == null) Scenes.Current.Add(box);
        return box;
    }

    protected void Tap(Vector2 point)
    {
        Pointer.Press(point);
        Pointer.Release(point);
        Step(2);
    }

    protected void Drag(Vector2 from, Vector2 way, int frames = 6)
    {
        Pointer.Press(from);
        Step();
        for (var i = 1; i <= frames; i++)
        {
            Pointer.Move(from + way * i / frames);
            Step();
        }
        Pointer.Release(from + way);
        Step();
    }
}

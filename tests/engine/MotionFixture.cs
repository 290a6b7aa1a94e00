using System.Text;

namespace Talmoria.Engine.Tests;

/// <summary>A fresh game whose frames have any length.</summary>
public abstract class MotionFixture
{
    private readonly SteppedTime time = new(new DateTime(2030, 1, 1));

    protected MotionFixture() => Restart();

    protected void Restart() => GameLoop.Start(time);

    protected void Frames(int count, float seconds)
    {
        for (var i = 0; i < count; i++)
        {
            time.Advance(seconds);
            GameLoop.Step();
        }
    }

    protected static GameObject Thing(string name = "thing", GameObject? parent = null)
    {
        var thing = new GameObject(name, parent);
        if (parent == null) Scenes.Current.Add(thing);
        return thing;
    }

    protected static Painter Draw()
    {
        var painter = new Painter();
        painter.Begin();
        Renderer.Draw(painter);
        return painter;
    }

    /// <summary>A picture that fills its page.</summary>
    protected static Picture PictureOn(TexturePage page, string name) => new()
    {
        Name = name,
        Page = page,
        Size = new Vector2(page.Width, page.Height),
        Solid = new Rect(0, 0, 1, 1),
        Uv = new Rect(0, 0, 1, 1),
    };

    protected static void LearnRigs(string source) => Rigs.Learn(Encoding.UTF8.GetBytes(source));
}

namespace Talmoria.Engine;

public sealed partial class HeadlessGame
{
    /// <summary>Taps a place of the canvas.</summary>
    public void Tap(Vector2 point)
    {
        Pointer.Press(point);
        Pointer.Release(point);
        Step(2);
    }

    /// <summary>Draws along a way what lies at a place of the canvas, and lets go of it.</summary>
    public void Drag(Vector2 from, Vector2 way, int frames = 6)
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

    /// <summary>Writes a text to whoever has the keyboard.</summary>
    public void Type(string text)
    {
        Keys.Type(text);
        Step();
    }

    /// <summary>Strikes a key, while another one may be held.</summary>
    public void Strike(Key key, Key held = Key.None)
    {
        Keys.Press(held);
        Keys.Press(key);
        Keys.Release(key);
        Step();
        Keys.Release(held);
        Step();
    }
}

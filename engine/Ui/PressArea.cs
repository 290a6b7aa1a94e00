namespace Talmoria.Engine;

/// <summary>Reports presses on its object and on everything below it; needs no picture.</summary>
public class PressArea : Graphic, IPressTarget, IDragTarget
{
    /// <summary>The pointer went down here.</summary>
    public Action? Down { get; set; }

    /// <summary>The pointer that went down here came up, anywhere.</summary>
    public Action? Up { get; set; }

    /// <summary>The pointer went down and came up here without a drag.</summary>
    public Action? Click { get; set; }

    /// <summary>A drag has begun here; whatever scrolls still gets it.</summary>
    public Action? DragBegan { get; set; }

    protected internal override void Draw(Painter painter) { }

    bool IPressTarget.Answers => (Click ?? Down ?? Up) != null;

    void IPressTarget.PointerDown(Vector2 point) => Listeners.Call(Down, this);

    void IPressTarget.PointerUp(Vector2 point, bool isClick)
    {
        Listeners.Call(Up, this);
        if (isClick) Listeners.Call(Click, this);
    }

    void IDragTarget.DragMayBegin() { }

    bool IDragTarget.BeginDrag(Vector2 point, Vector2 movement)
    {
        Listeners.Call(DragBegan, this);
        return false;
    }

    void IDragTarget.Drag(Vector2 point, Vector2 movement) { }

    void IDragTarget.EndDrag(Vector2 point) { }
}

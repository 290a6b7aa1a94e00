namespace Talmoria.Engine;

/// <summary>An object that can be dragged and dropped; it reports the drag and leaves the moving to its listeners.</summary>
public sealed class DragArea : Graphic, IDragTarget
{
    private static readonly List<Graphic> Under = [];

    /// <summary>A drag has begun.</summary>
    public Action? Began { get; set; }

    /// <summary>The pointer has moved by this much on the canvas.</summary>
    public Action<Vector2>? Moved { get; set; }

    /// <summary>The drag is over; the topmost object under the pointer that isn't part of the dragged one is handed over.</summary>
    public Action<GameObject?>? Dropped { get; set; }

    protected internal override void Draw(Painter painter) { }

    void IDragTarget.DragMayBegin() { }

    bool IDragTarget.BeginDrag(Vector2 point, Vector2 movement)
    {
        Listeners.Call(Began, this);
        return true;
    }

    void IDragTarget.Drag(Vector2 point, Vector2 movement) => Listeners.Call(Moved, movement, this);

    void IDragTarget.EndDrag(Vector2 point)
    {
        HitTest.All(point, Under);
        GameObject? target = null;
        for (var i = 0; i < Under.Count && target == null; i++)
        {
            if (!Under[i].GameObject.IsBelow(GameObject)) target = Under[i].GameObject;
        }
        Under.Clear();
        Listeners.Call(Dropped, target, this);
    }
}

namespace Talmoria.Engine;

/// <summary>A component that can be dragged, or that scrolls what lies below it.</summary>
public interface IDragTarget
{
    /// <summary>The pointer went down here or below; what still moves should stop.</summary>
    void DragMayBegin();

    /// <summary>Offers a drag; true takes it, false leaves it to the objects above.</summary>
    bool BeginDrag(Vector2 point, Vector2 movement);

    /// <summary>The pointer has moved on.</summary>
    void Drag(Vector2 point, Vector2 movement);

    /// <summary>The pointer came up.</summary>
    void EndDrag(Vector2 point);
}

namespace Talmoria.Engine;

/// <summary>Shows with a handle of fixed size where a scroll view stands, and moves it.</summary>
public sealed class ScrollBar : Graphic, IPressTarget, IDragTarget
{
    /// <summary>The view that the bar belongs to.</summary>
    public ScrollView? View { get; set; }

    /// <summary>Moves along the bar; a child of it. Hidden while there is nothing to scroll.</summary>
    public GameObject? Handle { get; set; }

    /// <summary>Whether the bar lies below the view instead of beside it.</summary>
    public bool IsHorizontal { get; set; }

    /// <summary>0 at the beginning, 1 at the end.</summary>
    public float Value
    {
        get => !Alive(View) ? 0 : IsHorizontal ? View.HorizontalPosition : 1 - View.VerticalPosition;
        set
        {
            if (!Alive(View)) return;
            if (IsHorizontal) View.HorizontalPosition = value;
            else View.VerticalPosition = 1 - value;
        }
    }

    protected internal override void Draw(Painter painter) { }

    void IPressTarget.PointerDown(Vector2 point) => Follow(point);

    void IPressTarget.PointerUp(Vector2 point, bool isClick) { }

    void IDragTarget.DragMayBegin() { }

    bool IDragTarget.BeginDrag(Vector2 point, Vector2 movement) => true;

    void IDragTarget.Drag(Vector2 point, Vector2 movement) => Follow(point);

    void IDragTarget.EndDrag(Vector2 point) { }

    protected override void OnLateFrame()
    {
        if (!Alive(View) || !Alive(Handle)) return;
        var range = View.Range;
        Handle.SetActive((IsHorizontal ? range.X : range.Y) > 0);
        var value = Math.Clamp(Value, 0, 1);
        var way = Way;
        Handle.LocalPosition = IsHorizontal
            ? new Vector2(GameObject.Rect.Center.X + (value - 0.5f) * way, GameObject.Rect.Center.Y)
            : new Vector2(GameObject.Rect.Center.X, GameObject.Rect.Center.Y + (0.5f - value) * way);
    }

    private float Way => IsHorizontal ? GameObject.Size.X - Handle!.Size.X : GameObject.Size.Y - Handle!.Size.Y;

    private void Follow(Vector2 point)
    {
        if (!Alive(Handle) || Way <= 0) return;
        var fromMiddle = GameObject.ToLocal(point) - GameObject.Rect.Center;
        Value = Math.Clamp((IsHorizontal ? fromMiddle.X : -fromMiddle.Y) / Way + 0.5f, 0, 1);
    }
}

/*
 * Moves a content object behind a clipped window. The place is not stored but read back from the
 * content's position, as an offset that grows rightwards and downwards. A drag gathers its path in
 * pulled and places the content, while OnLateFrame turns that path into a velocity. Once the drag
 * has ended, the same step glides to goal if there is one, or else lets the velocity run out and
 * springs back to the edges.
 */
namespace Talmoria.Engine;

/// <summary>A window on something larger: dragged, flung and turned by the wheel, with edges that give way.</summary>
public sealed class ScrollView : Graphic, IDragTarget, IWheelTarget
{
    private const float WheelStep = 90;
    private const float GlideSpeed = 14;
    private const float SpringSpeed = 12;
    private const float Friction = 2;
    private const float Slowest = 8;
    private const float Close = 0.3f;

    private GameObject? content;
    private bool horizontal;
    private bool vertical = true;
    [NotCloned] private bool isDragged;
    [NotCloned] private Vector2 pulled;
    [NotCloned] private Vector2 pulledBefore;
    [NotCloned] private Vector2 velocity;
    [NotCloned] private Vector2? goal;

    /// <summary>What is scrolled: a child that is made when it is first asked for, or any other child.</summary>
    public GameObject Content
    {
        get
        {
            if (Alive(content)) return content;
            content = new GameObject("Content", GameObject);
            FitContent(content);
            return content;
        }
        // Content given here keeps its own anchors and size; FitContent reaches it only when
        // Horizontal or Vertical is set afterwards.
        set => content = value;
    }

    public bool Horizontal
    {
        get => horizontal;
        set
        {
            horizontal = value;
            if (Alive(content)) FitContent(content);
        }
    }

    public bool Vertical
    {
        get => vertical;
        set
        {
            vertical = value;
            if (Alive(content)) FitContent(content);
        }
    }

    /// <summary>Distance of the shown part from the left and upper edge of the content, to the right and downwards.</summary>
    public Vector2 Offset
    {
        get
        {
            var view = GameObject.Rect;
            var shown = ContentRect;
            return new Vector2(view.X - shown.X, shown.Top - view.Top);
        }
        set
        {
            var way = value - Offset;
            // Y points up, so a larger vertical offset lifts the content, while a larger
            // horizontal one moves it to the left.
            if (way != Vector2.Zero) Content.AnchoredPosition += new Vector2(-way.X, way.Y);
        }
    }

    /// <summary>The largest offset.</summary>
    public Vector2 Range => Vector2.Max(Vector2.Zero, ContentRect.Size - GameObject.Size);

    private Rect ContentRect
    {
        get
        {
            var rect = Content.Rect;
            var scale = Content.LocalScale;
            var place = Content.LocalPosition;
            return new Rect(place.X + rect.X * scale.X, place.Y + rect.Y * scale.Y, rect.Width * scale.X, rect.Height * scale.Y);
        }
    }

    /// <summary>Shows the beginning at once.</summary>
    public void ScrollToTop() => JumpTo(Vector2.Zero);

    /// <summary>Stands at an offset at once.</summary>
    public void JumpTo(Vector2 offset)
    {
        Stop();
        Offset = Vector2.Clamp(offset, Vector2.Zero, Range);
        // A drag that is under way goes on from the new place instead of leaping back to its old
        // path.
        pulled = Offset;
    }

    /// <summary>Glides to an offset.</summary>
    public void GlideTo(Vector2 offset)
    {
        velocity = Vector2.Zero;
        goal = Vector2.Clamp(offset, Vector2.Zero, Range);
    }

    /// <summary>Ends every movement of its own.</summary>
    public void Stop()
    {
        velocity = Vector2.Zero;
        goal = null;
    }

    protected internal override void Draw(Painter painter) { }

    /// <summary>Moves offset and movement together, when the content has grown or shrunk above the shown part.</summary>
    internal void Shift(Vector2 way)
    {
        Offset += way;
        pulled += way;
        pulledBefore += way;
        // Without a goal this stays null. Both pulled values move by the same amount, so the shift
        // isn't mistaken for speed.
        goal += way;
    }

    void IDragTarget.DragMayBegin() => Stop();

    bool IDragTarget.BeginDrag(Vector2 point, Vector2 movement)
    {
        var isSideways = Math.Abs(movement.X) > Math.Abs(movement.Y);
        // The stronger direction of the movement decides, a tie counting as vertical; the drag is
        // refused if that direction is switched off or has nothing to scroll.
        if (isSideways ? !horizontal || Range.X <= 0 : !vertical || Range.Y <= 0) return false;
        isDragged = true;
        pulled = pulledBefore = Offset;
        return true;
    }

    void IDragTarget.Drag(Vector2 point, Vector2 movement)
    {
        // Brings the movement into the view's own units; the lower bound keeps a scale of zero
        // from dividing by zero.
        var way = movement / Vector2.Max(Vector2.Abs(GameObject.WorldScale), new Vector2(0.01f));
        pulled += new Vector2(horizontal ? -way.X : 0, vertical ? way.Y : 0);
        var inside = Vector2.Clamp(pulled, Vector2.Zero, Range);
        var size = GameObject.Size;
        // The path itself stays unbounded and only the shown offset is damped, so the pointer must
        // come back the whole way it went past the edge.
        Offset = inside + new Vector2(GiveWay(pulled.X - inside.X, size.X), GiveWay(pulled.Y - inside.Y, size.Y));
    }

    void IDragTarget.EndDrag(Vector2 point) => isDragged = false;

    bool IWheelTarget.Scroll(float notches)
    {
        var range = Range;
        var way = vertical && range.Y > 0 ? new Vector2(0, -notches * WheelStep) : horizontal && range.X > 0 ? new Vector2(-notches * WheelStep, 0) : Vector2.Zero;
        if (way == Vector2.Zero) return false;
        // Adds to a running goal, so quick notches add up: two notches of -1 from offset 0 aim at
        // 90, then at 180.
        GlideTo((goal ?? Offset) + way);
        return true;
    }

    protected override void OnWake()
    {
        GameObject.GetOrAdd<Clip>();
        _ = Content;
    }

    protected override void OnDisable()
    {
        // Otherwise the view would come back still held, and OnLateFrame would neither glide nor
        // spring.
        isDragged = false;
        Stop();
    }

    protected override void OnLateFrame()
    {
        var seconds = Clock.UnscaledDelta;
        if (seconds <= 0) return;
        if (isDragged)
        {
            // Smoothed over several frames, so one uneven frame doesn't decide the fling, and a
            // pointer that rests before release lets the speed fade.
            velocity = Vector2.Lerp(velocity, (pulled - pulledBefore) / seconds, 1 - MathF.Exp(-25 * seconds));
            pulledBefore = pulled;
            return;
        }
        var offset = Offset;
        if (goal is { } end)
        {
            // The exponential makes the glide independent of the frame rate: at 60 frames per
            // second about 79% of the way is left after each frame.
            offset = end + (offset - end) * MathF.Exp(-GlideSpeed * seconds);
            if (Vector2.Distance(offset, end) < Close)
            {
                offset = end;
                goal = null;
            }
            Offset = offset;
            return;
        }
        var range = Range;
        Offset = new Vector2(Run(offset.X, range.X, ref velocity.X, seconds), Run(offset.Y, range.Y, ref velocity.Y, seconds));
    }

    private static float Run(float offset, float range, ref float speed, float seconds)
    {
        var edge = Math.Clamp(offset, 0, range);
        if (speed != 0)
        {
            offset += speed * seconds;
            // Friction grows with the distance past the edge, up to 20 units: at 10 units out it
            // is 2 + 12 * 0.5 = 8.
            speed *= MathF.Exp(-(edge == offset ? Friction : Friction + SpringSpeed * Math.Min(1, Math.Abs(offset - edge) / 20)) * seconds);
            if (Math.Abs(speed) < Slowest) speed = 0;
            edge = Math.Clamp(offset, 0, range);
        }
        if (edge == offset) return offset;
        offset = edge + (offset - edge) * MathF.Exp(-SpringSpeed * seconds);
        return Math.Abs(offset - edge) < Close ? edge : offset;
    }

    /// <summary>
    /// The result nears size but never reaches it: pulling 100 past the edge of a view of 400 shows
    /// about 48.
    /// </summary>
    private static float GiveWay(float distance, float size) =>
        size <= 0 ? 0 : Math.Sign(distance) * (1 - 1 / (Math.Abs(distance) * 0.55f / size + 1)) * size;

    // Content that scrolls one way only fills the view the other way.
    private void FitContent(GameObject target)
    {
        // Pinned to the beginning of each scrolling direction with no extent there until a size is
        // set; calling this again discards size and place.
        target.Pivot = new Vector2(horizontal ? 0 : 0.5f, vertical ? 1 : 0.5f);
        target.AnchorMin = new Vector2(0, vertical ? 1 : 0);
        target.AnchorMax = new Vector2(horizontal ? 0 : 1, 1);
        target.SizeDelta = Vector2.Zero;
        target.AnchoredPosition = Vector2.Zero;
    }
}

namespace Talmoria;

/// <summary>Lets the player look around in the decoration: a drag moves the view, the wheel changes how much is seen. All sizes are in world units.</summary>
public sealed partial class PichZoom : Component, IDragTarget, IWheelTarget
{
    /// <summary>Half the height that is seen at least and at most.</summary>
    public const float zoomOutMin = 13;

    public const float zoomOutMax = 16;

    /// <summary>How long the view takes to another place.</summary>
    public const float GlideTime = 0.5f;

    private const float MouseZoomSpeed = 8;
    private const float WheelStep = 0.1f;

    /// <summary>Half the height that is seen around an object that is being decorated.</summary>
    private const float CloseUp = 11;

    /// <summary>So far below the edge of the area the view may go then, so that the panel hides nothing.</summary>
    private const float RoomBeyond = 8;

    private static Instance<PichZoom> instance;

    private Vector2 touchStart;
    private Tween tmove;
    private Tween tzoom;
    private float sizeBefore = zoomOutMax;
    private bool isNear;

    public static PichZoom? Instance => instance.Value;

    /// <summary>The view is held where it is.</summary>
    public bool blockMove { get; set; }

    /// <summary>Half the height that is seen; the middle of the view stays where it is. Very wide windows see less, so that nothing beyond the area shows.</summary>
    public float Size
    {
        get => Screen.Height / 2 / Unit.Y;
        set
        {
            var middle = Place;
            GameObject.LocalScale = ScaleOf(value);
            Place = middle;
        }
    }

    /// <summary>The point of the area in the middle of the view.</summary>
    private Vector2 Place
    {
        get => -GameObject.LocalPosition / Unit;
        set => GameObject.LocalPosition = -value * Unit;
    }

    private Vector2 Unit => GameObject.LocalScale * Screen.UnitsPerWorld;

    /// <summary>Glides to a point of the area, or as near as its ends allow, and tells where on the screen the point is then.</summary>
    public Vector2 MoveCamera(Vector2 posmove) => Glide(posmove, Size);

    /// <summary>Glides near to a part of the area, until LookAround, and brings it between two heights of the screen.</summary>
    public void LookAt(Rect part, float low, float high)
    {
        if (!isNear) sizeBefore = Size;
        isNear = true;
        SeeBeyond(RoomBeyond);
        var fitting = Math.Min((high - low) / part.Height, Screen.Size.X / part.Width);
        var size = Math.Max(CloseUp, Screen.Height / 2 / fitting);
        Glide(part.Center - new Vector2(0, (low + high) / 2 / ScaleOf(size).Y / Screen.UnitsPerWorld), size);
    }

    /// <summary>Shows as much as before LookAt again.</summary>
    public void LookAround()
    {
        if (!isNear) return;
        isNear = false;
        Glide(Place, sizeBefore);
        tmove.OnDone(() => SeeBeyond(0));
    }

    protected override void OnEnable()
    {
        instance.Set(this);
        Screen.Resized += ShowAll;
        ShowAll();
    }

    protected override void OnDisable()
    {
        instance.Clear(this);
        Screen.Resized -= ShowAll;
    }

    void IDragTarget.DragMayBegin()
    {
        tmove.Kill();
        touchStart = GameObject.ToLocal(Pointer.Position);
    }

    bool IDragTarget.BeginDrag(Vector2 point, Vector2 movement) => true;

    // The point that was grabbed stays under the pointer.
    void IDragTarget.Drag(Vector2 point, Vector2 movement)
    {
        if (blockMove || !checkMove(point)) return;
        GameObject.LocalPosition += (GameObject.ToLocal(point) - touchStart) * GameObject.LocalScale;
        DecorateController.Instance?.Arrow?.Destroy();
    }

    void IDragTarget.EndDrag(Vector2 point) { }

    // Away from the player means nearer, as on the map.
    bool IWheelTarget.Scroll(float notches)
    {
        zoom(-notches * WheelStep, MouseZoomSpeed);
        return true;
    }

    private void SeeBeyond(float room)
    {
        if (Get<Camera2D>() is { } bounds) bounds.Beyond = room;
    }

    private void ShowAll()
    {
        tzoom.Kill();
        SeeBeyond(0);
        isNear = false;
        Size = sizeBefore = zoomOutMax;
    }

    private Vector2 ScaleOf(float size)
    {
        var most = GameObject.Size.X / Screen.UnitsPerWorld / 2 * Screen.Height / Screen.Size.X;
        return new Vector2(Screen.Height / 2 / Screen.UnitsPerWorld / Math.Min(size, most));
    }

    private Vector2 Glide(Vector2 place, float size)
    {
        var scale = ScaleOf(size);
        var unit = scale * Screen.UnitsPerWorld;
        var middle = Get<Camera2D>()?.Nearest(place, scale) ?? place;
        tmove.Kill();
        tzoom.Kill();
        tmove = GameObject.TweenLocalPosition(-middle * unit, GlideTime).Ease(Ease.Linear);
        tzoom = GameObject.TweenScale(scale, GlideTime).Ease(Ease.Linear);
        return (place - middle) * unit;
    }

    private void zoom(float increment, float speed)
    {
        if (MissionController.Instance != null) return;
        tzoom.Kill();
        SeeBeyond(0);
        isNear = false;
        Size = sizeBefore = Math.Clamp(Size + increment * speed, zoomOutMin, zoomOutMax);
    }

    // Whether nothing lies over the area there.
    private bool checkMove(Vector2 point) => HitTest.At(point) is not { } top || top.GameObject.IsBelow(GameObject);
}

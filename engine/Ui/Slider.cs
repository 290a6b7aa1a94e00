/*
 * Turns a press or drag on the track into a value from 0 to 1 and shows it with the handle and the
 * bar. Pointer input goes through Follow into Value, which tells Changed only of real changes;
 * SetQuietly stores and shows without that call.
 */
namespace Talmoria.Engine;

/// <summary>A handle on a horizontal track.</summary>
public sealed class Slider : Graphic, IPressTarget, IDragTarget
{
    private float value;

    /// <summary>Stands on the track at the value; must be a child.</summary>
    public GameObject? Handle { get; set; }

    /// <summary>Is filled up to the value.</summary>
    public Image? Bar { get; set; }

    /// <summary>Receives every new value.</summary>
    public Action<float>? Changed { get; set; }

    /// <summary>
    /// Holds back only the pointer; code can still set the value.
    /// </summary>
    public bool Interactable { get; set; } = true;

    /// <summary>From 0 (left) to 1 (right).</summary>
    public float Value
    {
        get => value;
        set
        {
            var now = Math.Clamp(value, 0, 1);
            if (this.value == now) return;
            // Stored and shown before the call, so a listener that reads Value gets the new one.
            SetQuietly(now);
            Listeners.Call(Changed, now, this);
        }
    }

    /// <summary>Sets the value without telling the listeners.</summary>
    public void SetQuietly(float newValue)
    {
        value = Math.Clamp(newValue, 0, 1);
        ShowState();
    }

    protected internal override void Draw(Painter painter) { }

    void IPressTarget.PointerDown(Vector2 point) => Follow(point);

    void IPressTarget.PointerUp(Vector2 point, bool isClick) { }

    void IDragTarget.DragMayBegin() { }

    bool IDragTarget.BeginDrag(Vector2 point, Vector2 movement) => true;

    void IDragTarget.Drag(Vector2 point, Vector2 movement) => Follow(point);

    void IDragTarget.EndDrag(Vector2 point) { }

    protected override void OnWake() => ShowState();

    private void Follow(Vector2 point)
    {
        var rect = GameObject.Rect;
        if (!Interactable || !PointerRouter.IsAnswering(GameObject) || rect.Width <= 0) return;
        // A track from -100 with width 200 gives 0.75 for a press at 50; beyond the ends, Value
        // clamps.
        Value = (GameObject.ToLocal(point).X - rect.X) / rect.Width;
    }

    private void ShowState()
    {
        if (Handle != null)
        {
            // The anchor carries the value as a share of the parent's width, so the handle keeps
            // its place when the track is resized; its own height offset is left alone.
            Handle.Anchor = new Vector2(value, 0.5f);
            Handle.AnchoredPosition = new Vector2(0, Handle.AnchoredPosition.Y);
        }
        if (Bar != null)
        {
            Bar.Fill = FillKind.Horizontal;
            Bar.FillAmount = value;
        }
    }
}

namespace Talmoria.Engine;

// Place and size, in canvas units with y upwards. The origin of an object is its pivot; it stands at its anchor in the parent's
// rectangle plus its anchored position. Objects without a parent stand in the rectangle of the screen.
public sealed partial class GameObject
{
    private static readonly Vector2 Middle = new(0.5f, 0.5f);

    private Vector2 anchoredPosition;
    private Vector2 localScale = Vector2.One;
    private float localRotation;
    private Vector2 sizeDelta;
    private Vector2 pivot = Middle;
    private Vector2 anchorMin = Middle;
    private Vector2 anchorMax = Middle;
    private Matrix3x2 world;
    private bool worldIsKnown;

    /// <summary>Distance from the anchor.</summary>
    public Vector2 AnchoredPosition
    {
        get => anchoredPosition;
        set => Set(ref anchoredPosition, value);
    }

    /// <summary>Distance from the parent's pivot.</summary>
    public Vector2 LocalPosition
    {
        get => AnchorPoint + anchoredPosition;
        set => Set(ref anchoredPosition, value - AnchorPoint);
    }

    /// <summary>Place on the canvas.</summary>
    public Vector2 Position
    {
        get => World.Translation;
        set => LocalPosition = ToParent(value);
    }

    /// <summary>Scale against the parent; a negative value mirrors.</summary>
    public Vector2 LocalScale
    {
        get => localScale;
        set => Set(ref localScale, value);
    }

    /// <summary>Turn against the parent in degrees, counterclockwise.</summary>
    public float LocalRotation
    {
        get => localRotation;
        set
        {
            if (localRotation == value) return;
            localRotation = value;
            PlaceChanged();
        }
    }

    /// <summary>Product of all scales from the root down.</summary>
    public Vector2 WorldScale => Parent == null ? localScale : Parent.WorldScale * localScale;

    /// <summary>Sum of all turns from the root down, in degrees.</summary>
    public float WorldRotation => Parent == null ? localRotation : Parent.WorldRotation + localRotation;

    /// <summary>Width and height, with what the anchors stretch.</summary>
    public Vector2 Size
    {
        get => anchorMin == anchorMax ? sizeDelta : sizeDelta + (anchorMax - anchorMin) * ParentSize;
        set => SizeDelta = anchorMin == anchorMax ? value : value - (anchorMax - anchorMin) * ParentSize;
    }

    /// <summary>Size beyond what the anchors stretch.</summary>
    public Vector2 SizeDelta
    {
        get => sizeDelta;
        set => Set(ref sizeDelta, value);
    }

    /// <summary>The object's origin inside its rectangle, as a fraction.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set => Set(ref pivot, value);
    }

    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => Set(ref anchorMin, value);
    }

    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => Set(ref anchorMax, value);
    }

    /// <summary>Ties the object to one point of the parent's rectangle, as a fraction.</summary>
    public Vector2 Anchor
    {
        set
        {
            AnchorMin = value;
            AnchorMax = value;
        }
    }

    /// <summary>The rectangle around the pivot, in the object's own space.</summary>
    public Rect Rect
    {
        get
        {
            var size = Size;
            return new Rect(-pivot.X * size.X, -pivot.Y * size.Y, size.X, size.Y);
        }
    }

    /// <summary>From the object's own space to the canvas.</summary>
    public Matrix3x2 World
    {
        get
        {
            if (!worldIsKnown)
            {
                var local = Matrix3x2.CreateScale(localScale);
                if (localRotation != 0) local *= Matrix3x2.CreateRotation(localRotation * MathF.PI / 180);
                local.Translation = LocalPosition;
                world = Parent == null ? local : local * Parent.World;
                worldIsKnown = true;
            }
            return world;
        }
    }

    private Vector2 ParentSize => Parent?.Size ?? Screen.Size;

    private Vector2 AnchorPoint
    {
        get
        {
            var parent = Parent?.Rect ?? new Rect(-Screen.Size.X / 2, -Screen.Size.Y / 2, Screen.Size.X, Screen.Size.Y);
            return parent.At(anchorMin + (anchorMax - anchorMin) * pivot);
        }
    }

    /// <summary>Fills the parent's rectangle, less a margin on every side.</summary>
    public void Stretch(float margin = 0)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        SizeDelta = new Vector2(-2 * margin);
        AnchoredPosition = Vector2.Zero;
    }

    /// <summary>From a point on the canvas to the object's own space.</summary>
    public Vector2 ToLocal(Vector2 canvasPoint) => Matrix3x2.Invert(World, out var back) ? Vector2.Transform(canvasPoint, back) : Vector2.Zero;

    /// <summary>From the object's own space to a point on the canvas.</summary>
    public Vector2 ToCanvas(Vector2 localPoint) => Vector2.Transform(localPoint, World);

    // A place that nobody has asked for since the last change is unknown already, and all below it too.
    internal void PlaceChanged()
    {
        if (!worldIsKnown) return;
        worldIsKnown = false;
        foreach (var child in children) child.PlaceChanged();
    }

    internal void CopyPlace(GameObject source)
    {
        anchoredPosition = source.anchoredPosition;
        localScale = source.localScale;
        localRotation = source.localRotation;
        sizeDelta = source.sizeDelta;
        pivot = source.pivot;
        anchorMin = source.anchorMin;
        anchorMax = source.anchorMax;
    }

    private Vector2 ToParent(Vector2 canvasPoint) => Parent == null ? canvasPoint : Parent.ToLocal(canvasPoint);

    private void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        PlaceChanged();
    }
}

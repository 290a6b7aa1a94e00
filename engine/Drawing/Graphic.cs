namespace Talmoria.Engine;

/// <summary>A component that draws something at the place of its object. Graphics are drawn in the order of the tree, the first one lowest.</summary>
public abstract class Graphic : Component
{
    /// <summary>Tint, with the graphic's own alpha.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>The alpha of <see cref="Color"/>.</summary>
    public float Alpha
    {
        get => Color.A;
        set => Color = Color.WithAlpha(value);
    }

    /// <summary>Whether a press on the graphic is caught here and reaches nothing below it.</summary>
    public bool TakesTaps { get; set; } = true;

    /// <summary>Whether it covers the whole screen and nothing shines through, so that what lies below needn't be drawn while it is fully shown.</summary>
    public bool HidesAllBelow { get; set; }

    /// <summary>Draws the graphic; the painter already knows the alpha of the groups above.</summary>
    protected internal abstract void Draw(Painter painter);

    /// <summary>Whether a point in the object's own space lies on the graphic.</summary>
    public virtual bool Contains(Vector2 localPoint) => GameObject.Rect.Contains(localPoint);
}

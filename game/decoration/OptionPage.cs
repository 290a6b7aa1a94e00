namespace Talmoria;

/// <summary>One of the looks to choose from, on a page that opens like that of a book.</summary>
internal sealed class OptionPage
{
    public const float Width = 216;
    public const float Height = 160;

    private const float OpenTime = 0.5f;

    // The shining frame has light around it.
    private const float Shine = 12;
    private const float Edge = 19;
    private const float MostEnlarged = 1.3f;

    /// <summary>Its middle on the panel.</summary>
    public float X { get; }

    private readonly GameObject page;
    private readonly Image frame;
    private readonly Image cover;
    private readonly Image picture;
    private readonly Image tick;

    /// <summary>A page whose hinge is at a part of its width.</summary>
    public OptionPage(GameObject parent, float x, float hinge, Action chosen)
    {
        X = x;
        frame = parent.Fill("ui/panel/cell", x, 0, Width, Height, 1.2f);
        page = frame.GameObject;
        page.Pivot = new Vector2(hinge, 0.5f);
        page.AnchoredPosition = new Vector2(x + (hinge - 0.5f) * Width, 0);
        frame.MakeButton(chosen).PressScale = 1;
        picture = page.Icon("ui/reward/decoration", 0, 4, Width - 18, Height - 22);
        tick = page.Icon("ui/check", Width / 2 - 24, Height / 2 - 24, 42, 42);
        cover = page.Fill("ui/panel/card_green", 0, 0, Width, Height);
        cover.GameObject.SetActive(false);
    }

    public void Show(string name, bool isOwned)
    {
        picture.PictureName = name;
        FillPage(Pictures.Get(name));
        tick.GameObject.SetActive(isOwned);
    }

    // The pictures have wide transparent edges, for the tallest of all objects.
    private void FillPage(Picture shown)
    {
        var (solid, room) = (shown.Solid, new Vector2(Width, Height) - new Vector2(2 * Edge));
        var drawn = solid.Size * shown.Size;
        var size = shown.Size * Math.Min(MostEnlarged, Math.Min(room.X / drawn.X, room.Y / drawn.Y));
        picture.GameObject.Size = size;
        picture.GameObject.AnchoredPosition = (new Vector2(0.5f) - solid.Center) * size;
    }

    /// <summary>Marks the page of the look that is tried.</summary>
    public void Mark(bool isChosen)
    {
        frame.PictureName = isChosen ? "ui/panel/cell_shining" : "ui/panel/cell";
        page.Size = new Vector2(Width, Height) + new Vector2(isChosen ? 2 * Shine : 0);
    }

    /// <summary>Turns about the hinge, between two angles; the back of the page is the cover of the book.</summary>
    public Tween Open(float from, float to, float delay)
    {
        Turn(from);
        return page.TweenFloat(from, to, OpenTime, Turn).Delay(delay);
    }

    private void Turn(float degrees)
    {
        var width = MathF.Cos(degrees * MathF.PI / 180);
        page.LocalScale = new Vector2(width, 1);
        cover.GameObject.SetActive(width < 0);
    }
}

namespace Talmoria;

/// <summary>A window of a kitchen through which something moving is seen.</summary>
public sealed class KitchenWindow
{
    /// <summary>How much the glass pales what is behind it, so that nobody outside looks like a guest.</summary>
    private const float GlassAlpha = 0.3f;

    /// <summary>The colour of things outside.</summary>
    public static readonly Color Faded = new(1, 0.97f, 0.97f, 0.85f);

    private readonly GameObject wall;
    private readonly Picture room;
    private readonly Rect panes;

    /// <summary>Opens the panes, which are told from the middle of the picture of the room.</summary>
    public KitchenWindow(GameObject wall, string room, Rect panes)
    {
        (this.wall, this.room, this.panes) = (wall, Pictures.Get(room), panes);
        wall.Add<Sorting>(static sorting => sorting.Order = 1);
        View = wall.Area("Window", panes.Center.X, panes.Center.Y, panes.Width, panes.Height);
        View.Add<Clip>();
    }

    /// <summary>Holds what is seen outside.</summary>
    public GameObject View { get; }

    /// <summary>Puts glass before everything outside; only where the panes are the whole window, since it pales all of them.</summary>
    public void AddGlass() => View.Area("Glass", 0, 0, panes.Width, panes.Height).Add<Image>(static glass => (glass.Alpha, glass.TakesTaps) = (GlassAlpha, false));

    /// <summary>Puts the bars before everything outside.</summary>
    public void Close(params ReadOnlySpan<(float X, float Width)> bars)
    {
        foreach (var (x, width) in bars) AddBar(x, width);
    }

    // The bars are part of the room's picture, so they are drawn once more.
    private void AddBar(float x, float width)
    {
        var part = new Rect((x + room.Size.X / 2) / room.Size.X, 0.5f - panes.Top / room.Size.Y, width / room.Size.X, panes.Height / room.Size.Y);
        wall.Area("Bar", x + width / 2, panes.Center.Y, width, panes.Height).Add<Image>(bar =>
        {
            bar.TakesTaps = false;
            bar.Picture = new Picture
            {
                Name = room.Name,
                Page = room.Page,
                Size = new Vector2(width, panes.Height),
                Solid = new Rect(0, 0, 1, 1),
                Uv = new Rect(room.Uv.X + room.Uv.Width * part.X, room.Uv.Y + room.Uv.Height * part.Y, room.Uv.Width * part.Width, room.Uv.Height * part.Height),
            };
        });
    }
}

namespace Talmoria.Engine;

// A group is drawn by itself first, into a picture as large as the screen, and then shown from there as a whole. Groups that lie apart share such a picture.
public sealed partial class Painter
{
    private const float Gap = 2;

    private readonly List<TexturePage> groupPages = [];
    private readonly List<(int Page, Vector2 Low, Vector2 High)> groups = [];
    private int group;
    private Vector2 groupLow;
    private Vector2 groupHigh;

    /// <summary>The pictures that groups are drawn into.</summary>
    internal ReadOnlySpan<TexturePage> GroupPages => System.Runtime.InteropServices.CollectionsMarshal.AsSpan(groupPages)[..UsedGroupPages];

    internal int UsedGroupPages { get; private set; }

    /// <summary>From now on triangles belong to one picture. Groups don't hold other groups.</summary>
    public void BeginGroup()
    {
        group = groups.Count + 1;
        groups.Add(default);
        (groupLow, groupHigh) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
    }

    /// <summary>Shows what was drawn since the group began, with one alpha for all of it.</summary>
    public void EndGroup(float alpha)
    {
        var (low, high) = (Vector2.Max(groupLow, viewLow), Vector2.Min(groupHigh, viewHigh));
        var own = group - 1;
        group = 0;
        if (low.X >= high.X || low.Y >= high.Y) return;
        var page = PageFor(low, high);
        groups[own] = (page, low, high);
        if (!Reserve(groupPages[page], low, high, 4, 6, out var corners, out var order, out var first)) return;
        var color = Pack(Color.White.WithAlpha(alpha));
        corners[0] = OnScreen(low.X, high.Y, color);
        corners[1] = OnScreen(high.X, high.Y, color);
        corners[2] = OnScreen(high.X, low.Y, color);
        corners[3] = OnScreen(low.X, low.Y, color);
        for (var i = 0; i < QuadOrder.Length; i++) order[i] = (ushort)(first + QuadOrder[i]);
    }

    /// <summary>The picture that a batch is drawn into; -1 for the screen.</summary>
    internal int PageOf(in Batch batch) => batch.Group == 0 ? -1 : groups[batch.Group - 1].Page;

    private static ReadOnlySpan<ushort> QuadOrder => [0, 1, 2, 0, 2, 3];

    private static Vertex OnScreen(float x, float y, uint color) => new(new Vector2(x, y), new Vector2(0.5f + x / Screen.Size.X, 0.5f - y / Screen.Size.Y), color);

    private int PageFor(Vector2 low, Vector2 high)
    {
        for (var page = 0; page < UsedGroupPages; page++)
        {
            if (!IsTaken(page, low, high)) return page;
        }
        if (UsedGroupPages == groupPages.Count) groupPages.Add(new TexturePage(0, 0));
        return UsedGroupPages++;
    }

    private bool IsTaken(int page, Vector2 low, Vector2 high)
    {
        foreach (var other in groups)
        {
            if (other.Page == page && Overlap(other.Low - new Vector2(Gap), other.High + new Vector2(Gap), low, high)) return true;
        }
        return false;
    }
}

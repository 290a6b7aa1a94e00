namespace Talmoria.Engine;

/// <summary>Arranges the active children of its object. It does so only when their order, activity or size changes, so that they can be moved by hand in between.</summary>
public abstract class LayoutGroup : Component, IFitted
{
    private const int MostPasses = 4;

    private readonly record struct Item(GameObject GameObject, Vector2 Size);

    [NotCloned] private readonly List<Item> known = [];
    [NotCloned] private Vector2 knownSize;
    [NotCloned] private bool mustArrange = true;

    private Margins padding;
    private Vector2 spacing;
    private Vector2 alignment = new(0.5f, 0.5f);

    /// <summary>Free room inside the object's rectangle.</summary>
    public Margins Padding
    {
        get => padding;
        set => Set(ref padding, value);
    }

    /// <summary>Room between neighbours, beside and below each other.</summary>
    public Vector2 Spacing
    {
        get => spacing;
        set => Set(ref spacing, value);
    }

    /// <summary>Where the children stand when there is room left: (0, 1) is the upper left corner, (0.5, 0.5) the middle.</summary>
    public Vector2 Alignment
    {
        get => alignment;
        set => Set(ref alignment, value);
    }

    /// <summary>The size that holds all active children with spacing and padding.</summary>
    public Vector2 PreferredSize => Measure() + new Vector2(padding.Left + padding.Right, padding.Top + padding.Bottom);

    /// <summary>Number of the active children that the group arranges.</summary>
    protected int Count => known.Count;

    protected override void OnEnable() => mustArrange = true;

    protected override void OnStart() => Update();

    protected override void OnLateFrame() => Update();

    /// <summary>Size of the arranged children without padding.</summary>
    protected abstract Vector2 Measure();

    /// <summary>Places all children, beginning at the upper left corner of a rectangle that is as large as all of them.</summary>
    protected abstract void Arrange(Rect area);

    /// <summary>Size of the n-th child.</summary>
    protected Vector2 SizeAt(int index) => known[index].Size;

    /// <summary>Puts the n-th child into place by its upper left corner.</summary>
    protected void Place(int index, float left, float top)
    {
        var (item, size) = known[index];
        item.LocalPosition = new Vector2(left + item.Pivot.X * size.X, top - (1 - item.Pivot.Y) * size.Y);
    }

    /// <summary>Gives the n-th child a size.</summary>
    protected void Resize(int index, Vector2 size)
    {
        var item = known[index].GameObject;
        item.Size = size;
        known[index] = new Item(item, size);
    }

    /// <summary>Changes a setting and has everything arranged anew.</summary>
    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        mustArrange = true;
    }

    private static bool Rebuild(GameObject gameObject)
    {
        var changed = false;
        for (var i = 0; i < gameObject.Children.Count; i++)
        {
            if (gameObject.Children[i].ActiveSelf) changed |= Rebuild(gameObject.Children[i]);
        }
        var group = gameObject.Get<LayoutGroup>();
        if (group != null) group.Look();
        if (gameObject.Get<SizeFitter>() is { Enabled: true } fitter) changed |= fitter.Fit();
        if (group is { Enabled: true }) changed |= group.ArrangeIfNeeded();
        return changed;
    }

    /// <summary>Arranges what has changed, from the outermost group on, so that sizes that depend on each other agree in this frame.</summary>
    internal void Update()
    {
        if (!HasChanged()) return;
        var top = GameObject;
        while (top.Parent?.Get<LayoutGroup>() is { Enabled: true }) top = top.Parent;
        for (var pass = 0; pass < MostPasses && Rebuild(top); pass++) { }
    }

    private bool HasChanged()
    {
        if (mustArrange || knownSize != GameObject.Size) return true;
        var at = 0;
        for (var i = 0; i < GameObject.Children.Count; i++)
        {
            var child = GameObject.Children[i];
            if (!child.ActiveSelf) continue;
            if (at == known.Count || !ReferenceEquals(known[at].GameObject, child) || known[at].Size != child.Size) return true;
            at++;
        }
        return at != known.Count;
    }

    private void Look()
    {
        if (!HasChanged()) return;
        mustArrange = true;
        known.Clear();
        for (var i = 0; i < GameObject.Children.Count; i++)
        {
            var child = GameObject.Children[i];
            if (child.ActiveSelf) known.Add(new Item(child, child.Size));
        }
    }

    private bool ArrangeIfNeeded()
    {
        if (!mustArrange && knownSize == GameObject.Size) return false;
        mustArrange = false;
        knownSize = GameObject.Size;
        var rect = GameObject.Rect;
        var room = new Rect(rect.X + padding.Left, rect.Y + padding.Bottom, rect.Width - padding.Left - padding.Right, rect.Height - padding.Bottom - padding.Top);
        var size = Measure();
        Arrange(new Rect(room.X + (room.Width - size.X) * alignment.X, room.Y + (room.Height - size.Y) * alignment.Y, size.X, size.Y));
        return true;
    }
}

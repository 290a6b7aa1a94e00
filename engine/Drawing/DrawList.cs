namespace Talmoria.Engine;

/// <summary>All running graphics from back to front, with what they inherit from the objects above them.</summary>
internal static class DrawList
{
    internal readonly record struct Item(Graphic Graphic, float Alpha, bool TakesTaps, Rect? Clip);

    private readonly record struct Inherited(float Alpha, bool TakesTaps, Rect? Clip, ulong Layer);

    private const int LayerShift = 56;
    private const int OrderShift = 32;
    private const int MiddleOrder = 1 << 23;

    private static Item[] items = new Item[1024];
    private static ulong[] keys = new ulong[1024];
    private static int count;
    private static bool isSorted;

    /// <summary>Walks the tree again; the result holds until the next call.</summary>
    public static void Collect()
    {
        Array.Clear(items, 0, count);
        count = 0;
        isSorted = true;
        var start = new Inherited(1, true, null, Layer(0, 0));
        Collect(Scenes.Current.Roots, start);
        Collect(Scenes.Kept.Roots, start);
        if (!isSorted) Array.Sort(keys, 0, count);
    }

    public static int Count => count;

    /// <summary>The n-th graphic from the back.</summary>
    public static ref readonly Item At(int index) => ref items[(uint)keys[index]];

    private static void Collect(IReadOnlyList<GameObject> objects, in Inherited above)
    {
        for (var i = 0; i < objects.Count; i++) Collect(objects[i], above);
    }

    private static void Collect(GameObject gameObject, in Inherited above)
    {
        if (!gameObject.ActiveInHierarchy) return;
        var own = above;
        Rect? childClip = null;
        var components = gameObject.Components;
        var graphics = 0;
        for (var i = 0; i < components.Count; i++)
        {
            var component = components[i];
            if (!component.IsRunning) continue;
            switch (component)
            {
                case Graphic: graphics++; break;
                case CanvasGroup group: own = own with { Alpha = own.Alpha * group.Alpha, TakesTaps = own.TakesTaps && group.TakesTaps }; break;
                case Sorting sorting: own = own with { Layer = Layer(sorting.LayerNumber, sorting.Order) }; break;
                case Clip clip: childClip = clip.Area; break;
            }
        }
        for (var i = 0; graphics > 0; i++)
        {
            if (components[i] is not Graphic { IsRunning: true } graphic) continue;
            graphics--;
            Add(graphic, own);
        }
        if (childClip is { } area) own = own with { Clip = own.Clip?.Intersect(area) ?? area };
        Collect(gameObject.Children, own);
    }

    private static void Add(Graphic graphic, in Inherited from)
    {
        if (count == items.Length)
        {
            Array.Resize(ref items, count * 2);
            Array.Resize(ref keys, count * 2);
        }
        items[count] = new Item(graphic, from.Alpha, from.TakesTaps, from.Clip);
        keys[count] = from.Layer | (uint)count;
        if (count > 0 && keys[count] < keys[count - 1]) isSorted = false;
        count++;
    }

    // The number of the layer, then the order within it, then (in the lower half) the place in the tree.
    private static ulong Layer(int layer, int order) =>
        (ulong)layer << LayerShift | (ulong)Math.Clamp(order + MiddleOrder, 0, 2 * MiddleOrder - 1) << OrderShift;
}

namespace Talmoria.Engine;

/// <summary>Shows thousands of rows in a vertical scroll view with the few row objects that are in sight.</summary>
public sealed class RecyclingList : Component
{
    private const float Ahead = 60;

    private readonly record struct Row(int Index, string Template, GameObject GameObject);

    [NotCloned] private readonly List<Row> shown = [];
    [NotCloned] private readonly List<Row> spare = [];
    [NotCloned] private float[] heights = [];
    [NotCloned] private float[] tops = [0];
    [NotCloned] private Func<int, GameObject?>? rowAt;
    [NotCloned] private string takenTemplate = "";
    [NotCloned] private bool mustFill;
    [NotCloned] private Vector2 filledFor;

    /// <summary>The scroll view on the same object.</summary>
    public ScrollView View => GameObject.GetOrAdd<ScrollView>();

    /// <summary>Number of rows.</summary>
    public int Count { get; private set; }

    /// <summary>Room between two rows.</summary>
    public float Spacing { get; set; }

    /// <summary>Room above the first and below the last row.</summary>
    public float Padding { get; set; }

    /// <summary>Height that a row counts with until it has been seen.</summary>
    public float RowHeight { get; set; } = 100;

    /// <summary>Begins with a number of rows; the function gives the row of an index, made with <see cref="Take"/>, or null.</summary>
    public void Begin(int count, Func<int, GameObject?> row)
    {
        rowAt = row;
        SetCount(count, true);
        RefreshRows();
    }

    /// <summary>A used or new row object of a template, already active; only for the function that gives the rows.</summary>
    public GameObject? Take(string template)
    {
        takenTemplate = template;
        for (var i = spare.Count - 1; i >= 0; i--)
        {
            if (spare[i].Template != template) continue;
            var used = spare[i].GameObject;
            spare.RemoveAt(i);
            if (!Alive(used)) continue;
            used.SetActive(true);
            return used;
        }
        var made = Templates.Create(template, View.Content);
        made?.SetActive(true);
        return made;
    }

    /// <summary>Sets a new number of rows; the view keeps its place unless it is to begin at the top again.</summary>
    public void SetCount(int count, bool toTop = false)
    {
        Array.Resize(ref heights, count);
        for (var i = Count; i < count; i++) heights[i] = RowHeight;
        Count = count;
        if (toTop) Array.Fill(heights, RowHeight);
        Measure();
        if (toTop) View.ScrollToTop();
        else if (View.Offset.Y > View.Range.Y) View.JumpTo(View.Offset);
        mustFill = true;
    }

    /// <summary>Asks for all rows in sight anew.</summary>
    public void RefreshRows()
    {
        for (var i = shown.Count - 1; i >= 0; i--) spare.Add(shown[i]);
        shown.Clear();
        Fill();
    }

    /// <summary>Puts a row to the top of the view, moved down by some units; the end of the list stops it.</summary>
    public void MoveTo(int index, float offset = 0)
    {
        if (Count == 0) return;
        index = Math.Clamp(index, 0, Count - 1);
        // Rows on the way may turn out higher than assumed, so the place is looked up again once they are known.
        for (var pass = 0; pass < 3; pass++)
        {
            View.JumpTo(new Vector2(0, tops[index] - offset));
            Fill();
        }
    }

    /// <summary>The row object of an index while it is in sight.</summary>
    public GameObject? ShownAt(int index)
    {
        foreach (var row in shown)
        {
            if (row.Index == index) return row.GameObject;
        }
        return null;
    }

    protected override void OnWake() => _ = View;

    protected override void OnLateFrame()
    {
        if (mustFill || filledFor != new Vector2(View.Offset.Y, GameObject.Size.Y) || HasOtherHeight()) Fill();
    }

    private bool HasOtherHeight()
    {
        foreach (var row in shown)
        {
            if (Alive(row.GameObject) && row.GameObject.Size.Y != heights[row.Index]) return true;
        }
        return false;
    }

    private void Fill()
    {
        mustFill = false;
        if (rowAt == null) return;
        var view = View;
        KeepPlace(view);
        for (var pass = 0; pass < 8 && AddMissing(view); pass++) { }
        DropHidden(view);
        foreach (var row in spare)
        {
            if (Alive(row.GameObject)) row.GameObject.SetActive(false);
        }
        PlaceRows();
        filledFor = new Vector2(view.Offset.Y, GameObject.Size.Y);
    }

    // Takes over the real heights; what the player looks at stays where it is when rows above it turn out otherwise.
    private void KeepPlace(ScrollView view)
    {
        var offset = view.Offset.Y;
        var anchor = IndexAt(Math.Max(0, offset));
        var before = tops[Math.Min(anchor, Count)];
        var changed = false;
        foreach (var row in shown)
        {
            if (row.Index >= Count || !Alive(row.GameObject) || heights[row.Index] == row.GameObject.Size.Y) continue;
            heights[row.Index] = row.GameObject.Size.Y;
            changed = true;
        }
        if (!changed) return;
        Measure();
        var moved = tops[Math.Min(anchor, Count)] - before;
        if (moved != 0) view.Shift(new Vector2(0, moved));
    }

    private bool AddMissing(ScrollView view)
    {
        DropHidden(view);
        var top = view.Offset.Y - Ahead;
        var bottom = view.Offset.Y + GameObject.Size.Y + Ahead;
        var added = false;
        for (var index = IndexAt(top); index < Count && tops[index] < bottom; index++)
        {
            // The edge may lie in the room between two rows.
            if (IsShown(index) || tops[index] + heights[index] < top) continue;
            if (rowAt!(index) is { } made) shown.Add(new Row(index, takenTemplate, made));
            else shown.Add(new Row(index, "", new GameObject("Empty", view.Content) { Size = Vector2.Zero }));
            added = true;
        }
        if (added) KeepPlace(view);
        return added;
    }

    private void DropHidden(ScrollView view)
    {
        var top = view.Offset.Y - Ahead;
        var bottom = view.Offset.Y + GameObject.Size.Y + Ahead;
        for (var i = shown.Count - 1; i >= 0; i--)
        {
            var row = shown[i];
            if (row.Index < Count && Alive(row.GameObject) && tops[row.Index] + heights[row.Index] >= top && tops[row.Index] <= bottom) continue;
            shown.RemoveAt(i);
            if (row.Template.Length > 0) spare.Add(row);
            else row.GameObject.Destroy();
        }
    }

    // Only rows whose place has changed are moved, so that the game can move a row by hand.
    private void PlaceRows()
    {
        for (var i = 0; i < shown.Count; i++)
        {
            var (index, _, row) = shown[i];
            row.Anchor = new Vector2(0.5f, 1);
            var y = -tops[index] - (1 - row.Pivot.Y) * heights[index];
            if (row.AnchoredPosition.Y != y) row.AnchoredPosition = new Vector2(0, y);
        }
    }

    private bool IsShown(int index)
    {
        foreach (var row in shown)
        {
            if (row.Index == index) return true;
        }
        return false;
    }

    private void Measure()
    {
        if (tops.Length < Count + 1) Array.Resize(ref tops, Math.Max(Count + 1, tops.Length * 2));
        var top = Padding;
        for (var i = 0; i < Count; i++)
        {
            tops[i] = top;
            top += heights[i] + Spacing;
        }
        tops[Count] = top;
        View.Content.SizeDelta = new Vector2(View.Content.SizeDelta.X, Count == 0 ? 0 : top - Spacing + Padding);
    }

    private int IndexAt(float offset)
    {
        var found = Array.BinarySearch(tops, 0, Count, offset);
        return Math.Max(0, found >= 0 ? found : ~found - 1);
    }
}

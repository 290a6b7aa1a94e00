namespace Talmoria;

/// <summary>All tiers of a pass side by side, with the gate behind the last open one and the great gift at the end.</summary>
internal sealed class PassStrip : Component
{
    private const float EndOfFill = 60;
    private const float MoveTime = 0.5f;
    private const float BetweenLocks = 0.1f;
    private const float ReturnTime = 0.6f;

    public static readonly Look OfSeason = new(138, 92, 196, 334, 84, -97, -13, -180, 158, 76, 124);
    public static readonly Look OfBonus = new(173, 0, 94, 267, 88, -90, -177, -4, 147, 62, 130);

    private readonly List<PassRow> rows = [];
    private PassGift gift = null!;
    private ScrollView view = null!;
    private GameObject content = null!;
    private PassGate gate = null!;
    private GameObject line = null!;
    private GameObject fill = null!;
    private Look look = null!;
    private int shown;

    public IReadOnlyList<PassRow> Rows => rows;

    /// <summary>The last open tier.</summary>
    public PassRow Last => rows[Math.Min(shown, rows.Count - 1)];

    public GameObject Gate => gate.GameObject;

    private float GiftPlace => look.First + rows.Count * look.Distance + look.GateRoom + look.GiftRoom - look.Distance / 2;

    /// <summary>An empty strip; its middle is the place from which the heights of its look count.</summary>
    public static PassStrip Create(GameObject parent, Look look, float width, float height)
    {
        var view = parent.Scroll(0, look.LineY, width, height, true);
        return view.GameObject.Add<PassStrip>(strip =>
        {
            (strip.view, strip.look) = (view, look);
            strip.content = view.Content.Area("Tiers", 0, -look.LineY, 1, 1);
            strip.content.Anchor = new Vector2(0, 0.5f);
            strip.content.AnchoredPosition = new Vector2(0, -look.LineY);
            strip.line = strip.content.Fill("ui/panel/bar_m", 0, look.LineY, 100, 30).GameObject;
            strip.fill = strip.content.Fill("ui/panel/bar_m_fill_gold", 0, look.LineY, 100, 16).GameObject;
        });
    }

    public void Fill(Func<GameObject, IEnumerable<PassRow>> makeRows, Func<GameObject, PassGift> makeGift)
    {
        rows.AddRange(makeRows(content));
        gift = makeGift(content);
        gift.GameObject.AnchoredPosition = new Vector2(GiftPlace, look.LineY);
        gate = PassGate.Create(content, look.ChainHeight, look.ChainLength, look.LockSize);
        Measure();
    }

    /// <summary>Shows the strip between these distances from the middle.</summary>
    public void Span(float left, float right)
    {
        view.GameObject.Size = view.GameObject.Size with { X = right - left };
        view.GameObject.AnchoredPosition = view.GameObject.AnchoredPosition with { X = (left + right) / 2 };
        Measure();
    }

    /// <summary>Stands with the gate behind this tier; behind the last one it is gone.</summary>
    public void Stand(int open)
    {
        shown = open;
        Place(open, 1);
        gate.Rest();
        view.JumpTo(new Vector2(PlaceOf(open), 0));
        Refresh(open);
    }

    public void Refresh(int open)
    {
        foreach (var (number, row) in rows.Index()) row.Refresh(number, open);
        gift.Slot.Refresh();
    }

    /// <summary>The first reward in view that waits to be taken, or that of the last open tier.</summary>
    public GameObject FirstToTake(bool isPremium)
    {
        var slots = rows.Skip(shown - 1).Select(row => isPremium ? row.Buy : row.Free);
        return (slots.FirstOrDefault(static slot => slot.IsReady) ?? (isPremium ? Last.Buy : Last.Free)).GameObject;
    }

    public IEnumerator<Wait> OpenGate() => gate.Open();

    /// <summary>Rolls on to a tier, and closes the gate behind it.</summary>
    public IEnumerator<Wait> MoveOn(int open)
    {
        var (from, to) = (view.Offset.X, PlaceOf(open));
        GameObject.TweenFloat(0, 1, MoveTime, part =>
        {
            Place(open, part);
            view.JumpTo(new Vector2(from + (to - from) * part, 0));
        });
        yield return Wait.Seconds(MoveTime);
        shown = open;
        Place(open, 1);
        Refresh(open);
        yield return Wait.For(StartRoutine(gate.Close()));
    }

    public void ScrollTo(int tier) => view.GlideTo(new Vector2(PlaceOf(tier), 0));

    /// <summary>Runs along all tiers while their locks spring open, and comes back.</summary>
    public IEnumerator<Wait> OpenLocks(int open)
    {
        view.JumpTo(Vector2.Zero);
        var length = rows.Count * BetweenLocks;
        GameObject.TweenFloat(0, view.Range.X, length, x => view.JumpTo(new Vector2(x, 0))).Ease(Ease.InSine);
        foreach (var row in rows)
        {
            row.Buy.OpenLock();
            yield return Wait.Seconds(BetweenLocks);
        }
        gift.Slot.OpenLock();
        yield return Wait.Seconds(1);
        GameObject.TweenFloat(view.Offset.X, PlaceOf(open), ReturnTime, x => view.JumpTo(new Vector2(x, 0))).Ease(Ease.InSine);
        yield return Wait.Seconds(ReturnTime);
        Refresh(open);
    }

    // Behind the gift there is enough room for the last tier to come to rest at its place.
    private void Measure() => view.Content.SizeDelta = new Vector2(Math.Max(GiftPlace + look.GiftRoom, PlaceOf(rows.Count) + view.GameObject.Size.X), 0);

    private float PlaceOf(int tier) => Math.Max(0, look.First + Math.Min(tier, rows.Count - 1) * look.Distance - look.Anchor);

    // While the gate moves on, the tiers behind its old place close up and those behind the new one make room.
    private void Place(int open, float part)
    {
        var isGateShown = open < rows.Count;
        foreach (var (number, row) in rows.Index())
        {
            var room = (number > shown ? 1 - part : 0) + (number > open ? part : 0);
            row.GameObject.AnchoredPosition = new Vector2(look.First + number * look.Distance + room * look.GateRoom, 0);
        }
        gate.GameObject.SetActive(isGateShown);
        gate.GameObject.AnchoredPosition = new Vector2(look.First + open * look.Distance + (look.Distance + look.GateRoom) / 2, look.LineY);
        var end = GiftPlace - look.GiftRoom / 2;
        Lay(line, look.First - look.Distance / 2, end, 30);
        Lay(fill, look.First - look.Distance / 2 + 7, isGateShown ? look.First + open * look.Distance + EndOfFill : end - 7, 16);
    }

    private void Lay(GameObject bar, float left, float right, float height)
    {
        bar.AnchoredPosition = new Vector2((left + right) / 2, look.LineY);
        bar.Size = new Vector2(right - left, height);
    }

    /// <summary>Where things stand in the strip: distances along it from the left end, heights from the middle of its screen.</summary>
    /// <param name="Distance">From one tier to the next.</param>
    /// <param name="GateRoom">What the gate adds to that.</param>
    /// <param name="First">The first tier.</param>
    /// <param name="Anchor">Where the last open tier comes to rest in the shown part.</param>
    /// <param name="ChainHeight">How far the chains hang from the middle.</param>
    /// <param name="LineY">The line with the numbers.</param>
    /// <param name="PremiumY">The premium rewards.</param>
    /// <param name="FreeY">The free rewards.</param>
    /// <param name="GiftRoom">From the last tier to the gift.</param>
    /// <param name="LockSize">How wide the lock of the gate is.</param>
    /// <param name="ChainLength">How long a chain is.</param>
    public sealed record Look(
        float Distance, float GateRoom, float First, float Anchor, float ChainHeight, float LineY, float PremiumY, float FreeY, float GiftRoom, float LockSize,
        float ChainLength);
}

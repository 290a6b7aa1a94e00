namespace Talmoria;

// The dark sheet with a light place in it, the ring around that place and the hand that points there.
public sealed partial class TutorialManage
{
    private const float Darkness = 0.72f;
    private const float FadeTime = 0.3f;

    /// <summary>Between two steps the room stays dark for so long.</summary>
    private const float Patience = 0.7f;

    /// <summary>The part of its way that the light place goes in a second.</summary>
    private const float LightSpeed = 14;

    /// <summary>So much larger the light place is for a moment when a tap has missed it.</summary>
    private const float MissedLight = 2.2f;
    private const float FocusMargin = 14;
    private const float SmallestFocus = 46;
    private const float FigureFocus = 62;
    private const float LargestCircle = 80;
    private const float LargestCorner = 48;
    private const float HandSize = 92;

    /// <summary>Where it is in the hand's picture, from its middle.</summary>
    private static readonly Vector2 Fingertip = new(-19, 31);

    /// <summary>So many times wider than high is what has words on it.</summary>
    private const float LongThing = 1.8f;

    private Cover cover = null!;
    private Image ring = null!;
    private GameObject hand = null!;
    private GameObject? lit;
    private GameObject? alsoLit;
    private GameObject? ringed;
    private Hole goal;
    private bool wasMoving;
    private PressArea catcher = null!;
    private Action? focusTapped;

    /// <summary>All but what a lesson shows lies in the dark.</summary>
    internal bool IsDark => cover.GameObject.ActiveSelf;

    /// <summary>Here a lesson lays what it shows.</summary>
    internal GameObject Table { get; private set; } = null!;

    /// <summary>The thing at which the hand points.</summary>
    public GameObject? Pointed => hand.ActiveSelf && Alive(lit) ? lit : null;

    /// <summary>Lights up one thing and darkens the rest, or darkens everything.</summary>
    public void ShowFocus(GameObject? thing)
    {
        lit = thing;
        Tweens.KillAll(cover.GameObject);
        if (thing == null || !cover.GameObject.ActiveSelf) cover.Holes.Clear();
        if (thing != null)
        {
            goal = HoleAround(thing);
            if (cover.Holes.Count == 0) cover.Holes.Add(goal);
        }
        if (!cover.GameObject.ActiveSelf) cover.Alpha = 0;
        cover.GameObject.SetActive(true);
        cover.TweenAlpha(Darkness, FadeTime).RealTime();
    }

    /// <summary>Lights up a thing that waits for a tap.</summary>
    public TutorialManage SetTarget(GameObject thing, Action? tapped, bool points)
    {
        ShowFocus(thing);
        focusTapped = tapped;
        catcher.GameObject.SetActive(tapped != null);
        hand.SetActive(points);
        if (points) panelBlock.Click ??= ShowWhere;
        PlaceAt(goal);
        return this;
    }

    /// <summary>Lights up a second thing beside the first.</summary>
    public void LightUpToo(GameObject? thing)
    {
        alsoLit = thing;
        if (thing != null) cover.Holes.Add(HoleAround(thing));
    }

    /// <summary>Draws a ring around a thing without darkening the rest.</summary>
    public TutorialManage SetRing(GameObject thing)
    {
        ringed = thing;
        ring.GameObject.SetActive(true);
        PlaceRing(thing);
        Tweens.KillAll(ring.GameObject);
        ring.GameObject.LocalScale = Vector2.One;
        ring.GameObject.TweenScale(1.08f, 0.5f).Forever(true).RealTime();
        return this;
    }

    // Whoever taps beside the thing that waits for a tap sees the light close in on it, and a ring that stays.
    private void ShowWhere()
    {
        if (!Alive(lit) || cover.Holes.Count == 0) return;
        AudioManage.instance.PlayShowBubble();
        cover.Holes[0] = goal with { HalfSize = goal.HalfSize * MissedLight };
        SetRing(lit);
    }

    // A thing may still move or grow while its popup opens. From step to step the light place glides.
    protected override void OnLateFrame()
    {
        var isMoving = false;
        if (Alive(lit) && HoleAround(lit) is var hole && hole != goal)
        {
            isMoving = true;
            goal = hole;
            PlaceAt(hole);
        }
        // Before its window grows, everything on it lies in one point.
        if (Alive(spokenOf) && spokenOf.Position is var place && (place != spokenAt || spokenOf.WorldScale == Vector2.Zero))
        {
            isMoving = true;
            spokenAt = place;
        }
        if (Alive(ringed)) PlaceRing(ringed);
        if (bubble.ActiveSelf) KeepClear(isMoving);
        wasMoving = isMoving;
        if (cover.Holes.Count > 0 && cover.Holes[0] != goal) cover.Holes[0] = cover.Holes[0].Toward(goal, LightSpeed * Clock.UnscaledDelta);
        if (cover.Holes.Count > 1 && Alive(alsoLit)) cover.Holes[1] = HoleAround(alsoLit);
    }

    // What has come to rest may lie behind the bubble now, and in another window the bubble itself may lie outside.
    private void KeepClear(bool isMoving)
    {
        if (isSilent)
        {
            if (!isMoving || Clock.UnscaledTime >= speaksAtLatest) BeginToSpeak();
        }
        else if (laidOutFor != Screen.Size || wasMoving && !isMoving && Alive(spokenOf) && form.Hides(bubble.AnchoredPosition, HoleAround(spokenOf).Area) > 0)
        {
            PlaceBubble(bubble.AnchoredPosition);
        }
    }

    private void PlaceRing(GameObject thing)
    {
        var hole = HoleAround(thing);
        ring.GameObject.AnchoredPosition = hole.Center;
        ring.GameObject.Size = 2 * hole.HalfSize + new Vector2(0.5f * Math.Min(hole.HalfSize.X, hole.HalfSize.Y));
    }

    private void BuildFocus(GameObject root)
    {
        var sheet = new GameObject("Cover", root);
        sheet.Stretch(-10);
        cover = sheet.Add<Cover>(cover => (cover.Color, cover.TakesTaps) = (Theme.Dark, false));
        sheet.SetActive(false);
        Table = root.Area("Table", 0, 0, 0, 0);
        // Its ends are as round as there is room for.
        ring = root.Fill("ui/button/tap_ring", 0, 0, 100, 100, 100);
        var area = root.Area("Catcher", 0, 0, 100, 100);
        area.Add<Image>(image => image.Color = Color.Clear);
        catcher = area.Add<PressArea>(press => press.Click = () => focusTapped?.Invoke());
        hand = root.Area("Hand", 0, 0, 0, 0);
        hand.Picture("ui/button/tap_hand", 0, 0, HandSize).GameObject.TweenAnchoredPosition(new Vector2(14, -16), 0.4f).Forever(true).RealTime();
    }

    private void ClearFocus()
    {
        focusTapped = null;
        lit = alsoLit = ringed = null;
        if (cover.Holes.Count > 1) cover.Holes.RemoveAt(1);
        // What lay in the light may be gone before the next step begins.
        if (lesson != null) goal = goal with { HalfSize = Vector2.Zero };
        LightUp(lesson == null ? 0 : Patience);
        ring.GameObject.SetActive(false);
        hand.SetActive(false);
        catcher.GameObject.SetActive(false);
    }

    /// <summary>Lets the dark sheet fade away.</summary>
    internal void LightUp(float delay = 0)
    {
        Tweens.KillAll(cover.GameObject);
        if (cover.GameObject.ActiveSelf) cover.TweenAlpha(0, FadeTime).Delay(delay).RealTime().OnDone(() => cover.GameObject.SetActive(false));
    }

    // What has no size is a figure that stands on its place. Small things get a circle, larger ones keep their corners.
    private Hole HoleAround(GameObject thing)
    {
        var (middle, scale) = (cover.GameObject.ToLocal(thing.ToCanvas(thing.Rect.Center)), Vector2.Abs(thing.WorldScale));
        if (thing.Size == Vector2.Zero) return new Hole(middle + new Vector2(0, FigureFocus / 2), new Vector2(FigureFocus));
        var half = Vector2.Max(thing.Size * scale / 2 + new Vector2(FocusMargin), new Vector2(SmallestFocus));
        var side = Math.Min(half.X, half.Y);
        return new Hole(middle, half, side < LargestCircle && half.X / half.Y is > 0.7f and < 1.4f ? side : Math.Min(side * 0.6f, LargestCorner));
    }

    // The fingertip touches what has words at its upper corner, so that the hand lies beside them and not below, where pictures have their names. Of long
    // things it is the outer end, since another button may lie beside the inner one; in the middle of the screen the left one, where buttons have their
    // picture. The hand stays on the screen, and at the end of a row it leaves the other buttons free.
    private void PlaceAt(Hole hole)
    {
        catcher.GameObject.AnchoredPosition = hole.Center;
        catcher.GameObject.Size = hole.HalfSize * 2;
        var isLong = hole.HalfSize.X > LongThing * hole.HalfSize.Y;
        var half = hole.HalfSize - new Vector2(FocusMargin);
        var tip = lit?.GetInChildren<Label>() == null ? new Vector2(isLong ? half.X - 36 : 13, -6)
            : new Vector2(isLong ? half.X - 20 : 0.7f * half.X, 0.7f * half.Y);
        var side = isLong && hole.Center.X < 1 ? -1 : 1;
        var isAtEdge = side * hole.Center.X + tip.X + HandSize > Screen.Size.X / 2;
        if (isAtEdge || HasNeighbour(side) && !HasNeighbour(-side)) side = -side;
        // Between its neighbour and the edge there is only room below.
        if (isAtEdge && HasNeighbour(side)) tip = new Vector2(-0.2f * half.X, -0.6f * half.Y);
        hand.LocalScale = new Vector2(side, 1);
        var height = Math.Max(hole.Center.Y + tip.Y - Fingertip.Y, HandSize * 0.65f - Screen.Height / 2);
        hand.AnchoredPosition = new Vector2(hole.Center.X + side * (tip.X - Fingertip.X), height);
    }

    private bool HasNeighbour(int side)
    {
        return lit?.Parent?.Children.Any(other => other.ActiveSelf && other.Get<Button>() != null && IsBeside(other.AnchoredPosition - lit.AnchoredPosition)) == true;

        bool IsBeside(Vector2 way) => way.X * side > 0 && way.Length() < lit.Size.X / 2 + HandSize;
    }
}

namespace Talmoria;

/// <summary>
/// The buttons beside the map, on calm ground. The first ones are in view; an arrow below them opens and folds all others, which fill a second column. Each
/// keeps its place while the player looks at it, those of the first column as long as the map is open.
/// </summary>
internal sealed class MapButtonList
{
    /// <summary>So many find room in a column; if there are more, an arrow folds a half of them.</summary>
    private const int Most = 5;

    private const float RowHeight = 102;
    private const float FirstRow = 47;
    private const float Margin = 15;
    private const float RoomBelowName = 9;
    private const float BeyondEdge = 40;
    private const float ArrowRoom = 62;
    private const float ArrowSize = 46;
    private const float MarkSize = 24;

    private readonly float columnStep;
    private readonly MapButtonView[] buttons;

    /// <summary>A button that has gone leaves its place to one that comes.</summary>
    private readonly List<MapButtonView?> places = [];

    private readonly GameObject ground;
    private readonly Button more;
    private readonly GameObject mark;
    private int shown;
    private bool isOpen;
    private bool isOpenForLesson;
    private bool isTurned;

    /// <summary>The second column stands beside the first one, towards the middle of the map.</summary>
    public MapButtonList(GameObject group, float columnStep, MapButtonView[] buttons)
    {
        (this.columnStep, this.buttons) = (columnStep, buttons);
        ground = ButtonMap.Ground(group);
        ground.Index = 0;
        more = group.RoundButton("ui/button/arrow_down", 0, 0, ArrowSize, Turn);
        mark = more.GameObject.Picture("ui/button/notice", ArrowSize * 0.36f, ArrowSize * 0.36f, MarkSize).GameObject;
        more.GameObject.SetActive(false);
    }

    /// <summary>What it covers of the canvas.</summary>
    public Rect Area
    {
        get
        {
            var (low, high) = (ground.ToCanvas(ground.Rect.At(Vector2.Zero)), ground.ToCanvas(ground.Rect.At(Vector2.One)));
            return new Rect(low.X, low.Y, high.X - low.X, high.Y - low.Y);
        }
    }

    private int Folded => places.Count - shown;

    /// <summary>Shows a button that a lesson speaks of, also if it was folded away.</summary>
    public void BringForward(GameObject wanted)
    {
        if (!IsFolded(wanted)) return;
        isOpen = isOpenForLesson = true;
        Arrange();
    }

    /// <summary>The button itself, or the arrow behind which it waits.</summary>
    public GameObject InView(GameObject button) => IsFolded(button) ? more.GameObject : button;

    /// <summary>
    /// Fills the places that others have left, while the buttons are out of view. Those of running events may only be known by now: until the player has used
    /// one, all take their places anew.
    /// </summary>
    public void ComeBack()
    {
        FindPlaces();
        CloseGaps();
        if (!isTurned && !Array.Exists(buttons, static button => button.IsUsed))
        {
            places.Sort((one, other) => Array.IndexOf(buttons, one) - Array.IndexOf(buttons, other));
            shown = 0;
        }
        Balance();
        Arrange();
    }

    /// <summary>Shows every second what is there now. What a lesson has unfolded folds again after it.</summary>
    public void Refresh()
    {
        if (isOpenForLesson && TutorialManage.Instance is not { isTutorial: true }) isOpen = isOpenForLesson = false;
        Arrange();
    }

    private void Arrange()
    {
        FindPlaces();
        if (shown == 0) Balance();
        // One that comes needs no arrow, unless the column is full.
        if (Folded == 1 && !more.GameObject.ActiveSelf && shown < Most) shown++;
        var isFolding = Folded > 0;
        for (var place = 0; place < places.Count; place++)
        {
            if (places[place] is not { } button) continue;
            button.Button.GameObject.AnchoredPosition = PlaceOf(place);
            button.Show(isOpen || place < shown);
        }
        more.GameObject.SetActive(isFolding);
        more.GameObject.AnchoredPosition = PlaceOf(shown, 0);
        more.Image!.PictureName = isOpen ? "ui/button/arrow_up" : "ui/button/arrow_down";
        mark.SetActive(!isOpen && places.Skip(shown).Any(static button => button is { HasNews: true }));
        FitGround(isFolding);
    }

    private bool IsFolded(GameObject button) => !isOpen && places.FindIndex(place => place?.Button.GameObject == button) >= shown;

    // No button in view moves for it, unless it is the last one and nothing is folded.
    private void CloseGaps()
    {
        for (var gap = places.IndexOf(null); gap >= 0 && gap < shown; gap = places.IndexOf(null, gap + 1))
        {
            var next = places.FindIndex(shown, static button => button != null);
            if (next < 0) next = places.FindLastIndex(static button => button != null);
            if (next < gap) break;
            (places[gap], places[next]) = (places[next], null);
        }
        places.RemoveAll(static button => button == null);
        shown = Math.Min(shown, places.Count);
    }

    // Both columns are about as long; as long as they are, everything stays.
    private void Balance()
    {
        if (Math.Abs(Folded - shown) <= 1) return;
        shown = places.Count <= Most ? places.Count : places.Count / 2;
    }

    // The calm ground reaches past the edge of the screen; what the road shows ends there.
    private void FitGround(bool isFolding)
    {
        ground.SetActive(places.Exists(static button => button != null));
        var columns = isOpen && isFolding ? 2 : 1;
        var height = Math.Max(shown * RowHeight + (isFolding ? ArrowRoom : RoomBelowName), isOpen ? Folded * RowHeight + RoomBelowName : 0);
        ground.Size = new Vector2(columns * Math.Abs(columnStep) + Margin + BeyondEdge, height + Margin);
        ground.AnchoredPosition = new Vector2(((columns - 1) * Math.Abs(columnStep) + Margin - BeyondEdge) / 2 * Math.Sign(columnStep), -(height + Margin) / 2);
    }

    private void FindPlaces()
    {
        foreach (var button in buttons)
        {
            button.Refresh();
            var place = places.IndexOf(button);
            if (button.IsOn == place >= 0) continue;
            if (!button.IsOn)
            {
                places[place] = null;
                button.Show(false);
            }
            else if (places.IndexOf(null) is >= 0 and var free) places[free] = button;
            else places.Add(button);
        }
    }

    // A second column that is shorter stands in the middle beside the first one.
    private Vector2 PlaceOf(int place) => place < shown ? PlaceOf(place, 0) : PlaceOf(place - shown + Math.Max(0, shown - Folded) / 2f, 1);

    private Vector2 PlaceOf(float row, int column) => new(column * columnStep, -row * RowHeight - FirstRow);

    private void Turn()
    {
        AudioManage.instance.PlayButtonNormalClick();
        isOpen = !isOpen;
        isOpenForLesson = false;
        isTurned = true;
        CloseGaps();
        Balance();
        Arrange();
    }
}

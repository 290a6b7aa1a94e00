namespace Talmoria;

/// <summary>
/// The buttons beside the map, on calm ground. The first ones are in view; an arrow below them opens and folds all others. Each keeps its place while the
/// player looks at it, the first ones as long as the map is open.
/// </summary>
internal sealed class MapButtonList
{
    private const int Shown = 3;
    private const int Rows = 4;
    private const float RowHeight = 124;
    private const float Margin = 8;
    private const float BeyondEdge = 40;
    private const float RoomForNames = 24;
    private const float ArrowSize = 52;
    private const float MarkSize = 26;

    private readonly float columnStep;
    private readonly MapButtonView[] buttons;

    /// <summary>A button that has gone leaves its place to one that comes.</summary>
    private readonly List<MapButtonView?> places = [];

    private readonly GameObject ground;
    private readonly Button more;
    private readonly GameObject mark;
    private bool isOpen;

    /// <summary>Further columns stand beside the first one, towards the middle of the map.</summary>
    public MapButtonList(GameObject group, float columnStep, MapButtonView[] buttons)
    {
        (this.columnStep, this.buttons) = (columnStep, buttons);
        ground = ButtonMap.Ground(group);
        ground.Index = 0;
        more = group.RoundButton("ui/button/arrow_down", 0, 0, ArrowSize, Turn);
        more.GameObject.AnchoredPosition = new Vector2(0, -Shown * RowHeight - RoomForNames - ArrowSize / 2);
        mark = more.GameObject.Picture("ui/button/notice", ArrowSize * 0.36f, ArrowSize * 0.36f, MarkSize).GameObject;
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

    /// <summary>Shows a button that is there, also if it was folded away.</summary>
    public void BringForward(GameObject wanted)
    {
        if (!IsFolded(wanted)) return;
        isOpen = true;
        Arrange();
    }

    /// <summary>The button itself, or the arrow behind which it waits.</summary>
    public GameObject InView(GameObject button) => IsFolded(button) ? more.GameObject : button;

    /// <summary>Lets the folded ones move up to where others have gone, while nobody is about to tap them.</summary>
    public void CloseGaps()
    {
        for (var place = places.Count - 1; place >= Shown; place--)
        {
            if (places[place] == null) places.RemoveAt(place);
        }
        Arrange();
    }

    /// <summary>Shows what is there now.</summary>
    public void Arrange()
    {
        foreach (var button in buttons) Refresh(button);
        var canFold = places.Count > Shown;
        for (var place = 0; place < places.Count; place++)
        {
            if (places[place] is not { } button) continue;
            button.Button.GameObject.AnchoredPosition = PlaceOf(place);
            button.Show(isOpen || place < Shown);
        }
        more.GameObject.SetActive(canFold);
        more.Image!.PictureName = isOpen ? "ui/button/arrow_up" : "ui/button/arrow_down";
        mark.SetActive(!isOpen && places.Skip(Shown).Any(static button => button is { HasNews: true }));
        FitGround(canFold);
    }

    private bool IsFolded(GameObject button) => !isOpen && places.FindIndex(place => place?.Button.GameObject == button) >= Shown;

    // The calm ground reaches past the edge of the screen; what the road shows ends there.
    private void FitGround(bool canFold)
    {
        ground.SetActive(places.Exists(static button => button != null));
        var columns = isOpen ? 1 + (places.Count - Shown + Rows - 1) / Rows : 1;
        var height = isOpen ? Rows * RowHeight + RoomForNames : canFold ? Shown * RowHeight + RoomForNames + ArrowSize : places.Count * RowHeight;
        ground.Size = new Vector2(columns * Math.Abs(columnStep) + Margin + BeyondEdge, height + Margin);
        ground.AnchoredPosition = new Vector2(((columns - 1) * Math.Abs(columnStep) + Margin - BeyondEdge) / 2 * Math.Sign(columnStep), -(height + Margin) / 2);
    }

    private void Refresh(MapButtonView button)
    {
        button.Refresh();
        var place = places.IndexOf(button);
        if (button.IsOn == place >= 0) return;
        if (!button.IsOn)
        {
            places[place] = null;
            button.Show(false);
        }
        else if (places.IndexOf(null) is >= 0 and var free) places[free] = button;
        else places.Add(button);
    }

    // The arrow has the last place of the first column.
    private Vector2 PlaceOf(int place)
    {
        var (column, row) = place < Shown ? (0, place) : (1 + (place - Shown) / Rows, (place - Shown) % Rows);
        return new Vector2(column * columnStep, -(row + 0.5f) * RowHeight);
    }

    private void Turn()
    {
        AudioManage.instance.PlayButtonNormalClick();
        isOpen = !isOpen;
        CloseGaps();
    }
}

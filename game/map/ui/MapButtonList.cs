namespace Talmoria;

/// <summary>The buttons beside the map. Two of them are in view, first what can be had right now; an arrow opens and folds all others, with their names.</summary>
internal sealed class MapButtonList
{
    private const int MostWhenFolded = 2;
    private const int Rows = 5;
    private const float RowHeight = 102;
    private const float Margin = 6;
    private const float RoomBelow = 22;

    /// <summary>The arrow sits on the edge of the open list, clear of the names in it.</summary>
    private const float ArrowOutside = 10;
    private const float ArrowSize = 52;
    private const float MarkSize = 26;

    private readonly float columnStep;
    private readonly MapButtonView[] buttons;
    private readonly List<MapButtonView> kept = [];
    private readonly GameObject ground;
    private readonly Button more;
    private readonly GameObject mark;
    private MapButtonView? newcomer;
    private bool isOpen;
    private bool isFolded;

    /// <summary>Further columns stand beside the first one, towards the middle of the map.</summary>
    public MapButtonList(GameObject group, float columnStep, MapButtonView[] buttons)
    {
        (this.columnStep, this.buttons) = (columnStep, buttons);
        ground = group.Fill("ui/panel/dock", 0, 0, 0, 0).GameObject;
        ground.Index = 0;
        more = group.RoundButton("ui/button/arrow_down", 0, 0, ArrowSize, Turn);
        mark = more.GameObject.Picture("ui/button/notice", ArrowSize * 0.36f, ArrowSize * 0.36f, MarkSize).GameObject;
    }

    /// <summary>Keeps a button in view to which the player's eyes are led.</summary>
    public void Introduce(GameObject shown)
    {
        if (buttons.FirstOrDefault(button => button.Button.GameObject == shown) is not { } introduced) return;
        newcomer = introduced;
        kept.Clear();
    }

    /// <summary>Shows a button that is there, also if it was folded away.</summary>
    public void BringForward(GameObject wanted)
    {
        if (wanted.ActiveSelf || !buttons.Any(button => button.Button.GameObject == wanted)) return;
        Introduce(wanted);
        Arrange();
    }

    /// <summary>The button itself, or the arrow behind which it waits.</summary>
    public GameObject InView(GameObject button) => isFolded && buttons.Any(hidden => hidden.Button.GameObject == button && !kept.Contains(hidden)) ? more.GameObject : button;

    /// <summary>Folds the buttons and chooses anew what stays in view. Between two visits nothing changes its place under a finger.</summary>
    public void Fold()
    {
        isOpen = false;
        kept.Clear();
    }

    /// <summary>Shows what is there now, without gaps.</summary>
    public void Arrange()
    {
        foreach (var button in buttons) button.Refresh();
        var present = buttons.Where(static button => button.IsOn).ToArray();
        // An arrow in the place of a single button would win nothing.
        var canFold = present.Length > MostWhenFolded + 1;
        isFolded = canFold && !isOpen;
        if (kept.Count < Math.Min(MostWhenFolded, present.Length) || !kept.TrueForAll(static button => button.IsOn)) Choose(present);
        foreach (var gone in buttons.Except(present)) gone.Show(false);
        // The columns are filled evenly, so none stands alone. Those in view keep their places in the first one.
        var columns = Math.Max(2, (present.Length + Rows - 1) / Rows);
        var rows = Math.Max(MostWhenFolded, (present.Length + columns - 1) / columns);
        foreach (var (place, button) in kept.Concat(present.Except(kept)).Index())
        {
            button.Button.GameObject.AnchoredPosition = PlaceOf(place / rows, place % rows);
            button.Show(!isFolded || kept.Contains(button), canFold && isOpen);
        }
        more.GameObject.SetActive(canFold);
        more.GameObject.AnchoredPosition = PlaceOf(1, 0);
        ground.SetActive(canFold && isOpen);
        if (isOpen) Unfold(columns, rows);
        more.Image!.PictureName = isOpen ? "ui/button/arrow_up" : "ui/button/arrow_down";
        // One mark in each column leads to all that waits there: what is in view goes first.
        mark.SetActive(isFolded && !kept.Exists(static button => button.HasNews) && present.Any(static button => button.HasNews));
    }

    private void Unfold(int columns, int rows)
    {
        ground.Size = new Vector2(columns * Math.Abs(columnStep) + 2 * Margin, rows * RowHeight + Margin + RoomBelow);
        ground.AnchoredPosition = new Vector2((columns - 1) * columnStep / 2, (Margin - RoomBelow - rows * RowHeight) / 2);
        more.GameObject.AnchoredPosition = PlaceOf(columns - 0.5f, 0) + new Vector2(Math.Sign(columnStep) * (Margin + ArrowOutside), 0);
    }

    private Vector2 PlaceOf(float column, int row) => new(column * columnStep, -(row + 0.5f) * RowHeight);

    private void Choose(IEnumerable<MapButtonView> present)
    {
        kept.Clear();
        kept.AddRange(present.OrderByDescending(button => button == newcomer).ThenByDescending(static button => button.HasNews).ThenByDescending(static button => button.EndsSoon).Take(MostWhenFolded));
    }

    private void Turn()
    {
        AudioManage.instance.PlayButtonNormalClick();
        isOpen = !isOpen;
        Arrange();
    }
}

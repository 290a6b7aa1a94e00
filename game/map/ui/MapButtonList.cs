namespace Talmoria;

/// <summary>A column of buttons beside the map. It shows a few, those with news first, so that the road stays free; an arrow opens and folds it.</summary>
internal sealed class MapButtonList
{
    private const int MostWhenFolded = 3;
    private const int LastLevelOfNewWorld = 10;
    private const int MostPlaces = 6;
    private const float ArrowSize = 44;
    private const float MarkSize = 26;

    private readonly ScrollView view;
    private readonly float room;
    private readonly MapButtonView[] buttons;
    private readonly List<MapButtonView> kept = [];
    private readonly Button up;
    private readonly Button more;
    private readonly GameObject mark;
    private readonly float besideLast;
    private MapButtonView? newcomer;
    private bool isOpen;
    private bool isFolded;

    /// <summary>A column in which each button has the same room, so that none is cut. The arrow stands below the last one; in a full column there is only room beside that.</summary>
    public MapButtonList(GameObject group, ScrollView view, float room, MapButtonView[] buttons, float besideLast)
    {
        (this.view, this.room, this.buttons, this.besideLast) = (view, room, buttons, besideLast);
        foreach (var button in buttons) button.Button.GameObject.Anchor = new Vector2(0.5f, 1);
        up = group.RoundButton("ui/button/arrow_up", 0, 0, ArrowSize, () => Turn(-room));
        more = group.RoundButton("ui/button/arrow_down", 0, 0, ArrowSize, ShowMore);
        mark = more.GameObject.Picture("ui/button/notice", ArrowSize * 0.36f, ArrowSize * 0.36f, MarkSize).GameObject;
    }

    // Who has just come to a new world looks at the road.
    private static int PlacesWhenFolded => GameSetting.IDWorldMap > 1 && GameData.OnGetLevel(0) <= LastLevelOfNewWorld ? MostWhenFolded - 1 : MostWhenFolded;

    private bool IsAtEnd => view.Offset.Y >= view.Range.Y - 1;

    /// <summary>Keeps a button in view that the player hasn't seen yet.</summary>
    public void Introduce(GameObject shown)
    {
        if (buttons.FirstOrDefault(button => button.Button.GameObject == shown) is not { } introduced) return;
        newcomer = introduced;
        kept.Clear();
    }

    /// <summary>The button itself, or the arrow behind which it waits.</summary>
    public GameObject InView(GameObject button) => isFolded && buttons.Any(hidden => hidden.Button.GameObject == button && !kept.Contains(hidden)) ? more.GameObject : button;

    /// <summary>Chooses anew what stays in view. Between two visits nothing changes its place under a finger.</summary>
    public void Choose() => kept.Clear();

    /// <summary>Closes the gaps that buttons have left.</summary>
    public void Arrange()
    {
        var count = 0;
        foreach (var button in buttons)
        {
            button.Refresh();
            if (button.Button.GameObject.ActiveSelf) count++;
        }
        // An arrow in the place of a single button would win nothing.
        var canFold = count > PlacesWhenFolded + 1;
        isFolded = canFold && !isOpen;
        if (isFolded) Keep();
        var places = Math.Min(count, isFolded ? PlacesWhenFolded : MostPlaces);
        var (place, hidden, hasHiddenNews) = (0, places, false);
        foreach (var button in buttons)
        {
            var shown = button.Button.GameObject;
            if (!shown.ActiveSelf) continue;
            var isKept = !isFolded || kept.Contains(button);
            shown.AnchoredPosition = new Vector2(0, -(isKept ? place++ : hidden++) * room - shown.Size.Y / 2 - 6);
            hasHiddenNews |= !isKept && button.HasNews;
        }
        view.Content.SizeDelta = new Vector2(0, (isFolded ? places : count) * room);
        view.GameObject.Size = view.GameObject.Size with { Y = places * room };
        up.GameObject.SetActive(view.Offset.Y > 1);
        more.GameObject.SetActive(canFold);
        more.GameObject.AnchoredPosition = places < MostPlaces ? new Vector2(0, -places * room - ArrowSize / 2) : new Vector2(besideLast, ArrowSize / 2 - places * room);
        more.Image!.PictureName = isOpen && IsAtEnd ? "ui/button/arrow_up" : "ui/button/arrow_down";
        mark.SetActive(hasHiddenNews);
    }

    private void Keep()
    {
        if (kept.Count == PlacesWhenFolded && kept.TrueForAll(static button => button.Button.GameObject.ActiveSelf)) return;
        kept.Clear();
        kept.AddRange(buttons.Where(static button => button.Button.GameObject.ActiveSelf).OrderByDescending(button => button == newcomer).ThenByDescending(static button => button.HasNews).Take(PlacesWhenFolded));
    }

    private void ShowMore()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (isOpen && !IsAtEnd)
        {
            view.GlideTo(view.Offset + new Vector2(0, room));
            return;
        }
        isOpen = !isOpen;
        Choose();
        view.Offset = Vector2.Zero;
        Arrange();
    }

    private void Turn(float way)
    {
        AudioManage.instance.PlayButtonNormalClick();
        view.GlideTo(view.Offset + new Vector2(0, way));
    }
}

namespace Talmoria;

/// <summary>Pictures of which the player wears one. A second tap on the chosen one takes the choice back.</summary>
internal sealed class ProfilePicks
{
    private const int Columns = 4;
    private const float CellSize = 146;
    private const float Distance = 156;
    private const float Width = 640;
    private const float Height = 396;
    private const int FullPage = 8;

    private readonly Dictionary<int, (Image Back, Image Picture, GameObject Mark)> cells = [];
    private readonly Action changed;
    private readonly ScrollView list;
    private readonly GameObject hint;
    private int worn;
    private int chosen;

    public ProfilePicks(GameObject parent, float x, float y, string hintTerm, Action changed)
    {
        this.changed = changed;
        Page = parent.Area("Page", x, y, Width, Height);
        list = Page.Scroll(0, 0, Width, Height);
        hint = Page.Area("Hint", 0, 0, 1, 1);
        if (hintTerm.Length == 0) return;
        hint.Picture("feature/title/season_pass", 0, -50, 210);
        hint.Term(hintTerm, 0, -164, 560, 60, 24);
    }

    public GameObject Page { get; }

    /// <summary>What is chosen, else what the player wears.</summary>
    public int Chosen => chosen > 0 ? chosen : worn;

    /// <summary>Offers pictures of a family by their numbers. The one that is worn is marked; it may have been lost since.</summary>
    public void Fill(string family, IEnumerable<int> owned, int wornNow)
    {
        int[] ids = [.. owned];
        worn = ids.Contains(wornNow) ? wornNow : 1;
        foreach (var (place, id) in ids.Index()) Add(family, id, place);
        hint.SetActive(ids.Length < FullPage);
    }

    /// <summary>Shows a picture of the player's own in place of a drawn one that is offered.</summary>
    public void Show(int id, string url)
    {
        if (cells.TryGetValue(id, out var cell)) AvatarController.Load(url, own =>
        {
            if (Alive(cell.Picture)) cell.Picture.Picture = own;
        });
    }

    private void Add(string family, int id, int place)
    {
        var back = list.Content.Fill("ui/boost/slot", 0, 0, CellSize, CellSize, 1.3f);
        var cell = back.GameObject;
        cell.Anchor = new Vector2(0.5f, 1);
        cell.AnchoredPosition = new Vector2((place % Columns - (Columns - 1) / 2f) * Distance, -76 - place / Columns * Distance);
        var picture = cell.Icon($"{family}{id}", 0, 0, 122, 122);
        if (id == worn) cell.Picture("ui/button/check_on", -50, -48, 38);
        var mark = cell.Picture("ui/boost/chosen", 50, -48, 46).GameObject;
        mark.SetActive(false);
        back.MakeButton(() => Choose(id));
        cells[id] = (back, picture, mark);
    }

    private void Choose(int id)
    {
        AudioManage.instance.PlayButtonNormalClick();
        chosen = chosen == id ? 0 : id;
        foreach (var (known, (back, _, mark)) in cells)
        {
            back.PictureName = known == chosen ? "ui/boost/slot_chosen" : "ui/boost/slot";
            mark.SetActive(known == chosen);
        }
        changed();
    }
}

/*
 * Builds a hidden sheet over the parent with one grid page and one tab for each sticker set, and
 * sends the sticker that is tapped. Create makes everything once; after that Open and CloseSticker
 * only switch the sheet on and off. Each switch-on runs OnEnable, which goes back to the first tab
 * and checks anew which collected stickers the player owns.
 */
namespace Talmoria;

/// <summary>Offers the stickers of the chat in four sets.</summary>
public sealed class StickerController : Component
{
    private const float Width = 520;
    private const float Height = 250;

    private readonly List<GameObject> sets = [];
    private TabBar tabs = null!;

    public static StickerController Create(GameObject parent)
    {
        var sheet = parent.Area("Blind", 0, 0, 0, 0);
        // Switched off before the component is added, because OnEnable reads the tabs and sets
        // that the callback below has yet to fill.
        sheet.SetActive(false);
        var panel = sheet.Fill("ui/panel/popup", 60, -20, Width, Height).GameObject;
        return sheet.Add<StickerController>(stickers =>
        {
            // A tap beside the stickers closes them.
            var around = sheet.Area("Around", 0, 0, 1, 1);
            around.Index = 0;
            around.Add<Blocker>(blocker => blocker.Click = Kit.Closing(stickers.CloseSticker));
            stickers.tabs = panel.Area("Tabs", -170, 118, 0, 0).Add<TabBar>();
            stickers.tabs.GameObject.Index = 0;
            stickers.tabs.Chosen = static _ => AudioManage.instance.PlayButtonNormalClick();
            panel.CloseButton(Width / 2 - 10, 118, stickers.CloseSticker);
            for (var set = 1; set <= Stickers.Sets; set++) stickers.AddSet(panel, set);
        });
    }

    public void Open()
    {
        AudioManage.instance.PlayButtonNormalClick();
        GameObject.SetActive(true);
    }

    public void CloseSticker() => GameObject.SetActive(false);

    protected override void OnEnable()
    {
        tabs.Select(0);
        // Cells stand in the order AddSet made them, so cell i holds sticker i + 1.
        var cells = sets[Stickers.Collected - 1].Children;
        for (var i = 0; i < cells.Count; i++) cells[i].SetActive(Stickers.IsOwned(Stickers.Collected, i + 1));
        tabs.Offer(Stickers.Collected - 1, cells.Any(static cell => cell.ActiveSelf));
    }

    private void AddSet(GameObject panel, int set)
    {
        // Two rows hold every set.
        var columns = (Stickers.CountOf(set) + 1) / 2;
        // The tighter of height and width decides: 8 stickers make 4 columns of 101, limited by
        // the height, while 13 make 7 columns of about 67, limited by the width.
        var size = Math.Min(Height / 2 - 24, (Width - 50) / columns);
        var page = panel.Area("Set", 0, 0, columns * size, 2 * size);
        page.Add<GridGroup>(grid => (grid.CellSize, grid.Columns) = (new Vector2(size), columns));
        for (var sticker = 1; sticker <= Stickers.CountOf(set); sticker++)
        {
            // Each button needs its own copy, since the loop's variable is shared and would have
            // run past the last sticker by the time of a tap.
            var number = sticker;
            page.Icon(Stickers.PictureOf(set, sticker)!, 0, 0, size, size).MakeButton(() => Send(set, number));
        }
        tabs.Add("", 90, page);
        tabs.GameObject.Children[set - 1].Icon(Stickers.PictureOf(set, 1)!, 0, 4, 46, 46);
        sets.Add(page);
    }

    private void Send(int set, int sticker)
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (!ChatController.CanTellTeam()) return;
        GameSocketManager.Instance?.SendStickerMsg(sticker, set);
        GameObject.SetActive(false);
    }
}

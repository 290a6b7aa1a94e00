namespace Talmoria;

public sealed partial class DailyBonusController
{
    private const float ButtonGap = 16;
    private const float DoubleWidth = 340;
    private const float TileWidth = 100;
    private const float ButtonY = -212;
    private const float FirstColumn = -207;
    private const float ColumnStep = 138;
    private const float RowStep = 154;

    [Template("Prefabs/DailyBonus")]
    private static GameObject Build() => Popup.Window<DailyBonusController>("DailyBonus", 640, 418, static (window, popup) =>
    {
        var panel = window.Panel;
        panel.AnchoredPosition = new Vector2(0, -97);
        var rays = panel.Rays(0, 270, 900, 0.6f);
        rays.GameObject.Index = 0;
        popup.title = window.Title("DailyBonus/Title", Tone.Orange, 490);
        window.Head("feature/title/daily_bonus", 318);
        for (var day = 1; day <= Days; day++)
        {
            var (row, column) = ((day - 1) / 4, (day - 1) % 4);
            var x = FirstColumn + column * ColumnStep + (day == Days ? ColumnStep / 2 : 0);
            popup.itemDailyBonus.Add(ItemDailyBonus.Create(panel, day, x, 75 - row * RowStep));
        }
        popup.btnClaim = panel.WideButton("Clam", 0, ButtonY, 220, height: 84, click: popup.OnclickBtnClaim);
        popup.doubleOffer = panel.Area("Double", 0, ButtonY, 1, 1);
        popup.btnX2 = popup.doubleOffer.IconButton("ui/icon/video", "", 0, 0, DoubleWidth, Tone.Purple, 84, popup.WatchAds);
        var text = popup.btnX2.LabelOf();
        text.Bind("DailyBonus/Double");
        text.GameObject.SizeDelta -= new Vector2(TileWidth, 0);
        text.GameObject.AnchoredPosition -= new Vector2(TileWidth / 2, 0);
        (popup.imgAdded, popup.txtAdded) = AddedTile(popup.btnX2.GameObject);
        popup.btnOk = panel.WideButton("OK", 0, ButtonY, 250, height: 84, click: Kit.Closing(popup.Close));
        window.PopIn(popup.btnClaim, popup.btnX2, popup.btnOk);
        window.Close(popup.Close);
        popup.bag = new RewardBag(window.Root);
    });

    // What the video adds, on the button itself.
    private static (Image, Label) AddedTile(GameObject button)
    {
        var tile = button.Fill("ui/panel/tooltip", (DoubleWidth - TileWidth) / 2 - 12, 4, TileWidth, 58, 0.5f).GameObject;
        tile.Add<AnimationDailyBonus>();
        return (tile.Icon("", -24, 0, 40, 40), tile.Text("", 20, 1, 48, 36, 22, "Plum"));
    }
}

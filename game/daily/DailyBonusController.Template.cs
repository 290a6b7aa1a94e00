namespace Talmoria;

public sealed partial class DailyBonusController
{
    private const float ButtonDistance = 262;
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
        window.Title("DailyBonus/Title", Tone.Orange, 490);
        window.Head("feature/title/daily_bonus", 318);
        for (var day = 1; day <= Days; day++)
        {
            var (row, column) = ((day - 1) / 4, (day - 1) % 4);
            var x = FirstColumn + column * ColumnStep + (day == Days ? ColumnStep / 2 : 0);
            popup.itemDailyBonus.Add(ItemDailyBonus.Create(panel, day, x, 75 - row * RowStep));
        }
        popup.btnClaim = panel.WideButton("Clam", 0, ButtonY, 240, height: 84, click: popup.OnclickBtnClaim);
        popup.doubleOffer = panel.Area("Double", 0, ButtonY, 1, 1);
        popup.doubled = Bubble(popup.doubleOffer);
        popup.btnX2 = popup.doubleOffer.IconButton("ui/icon/video", "", 0, 0, 240, Tone.Purple, 84, popup.WatchAds);
        popup.btnX2.LabelOf().Bind("DailyBonus/Double");
        popup.btnOk = panel.WideButton("OK", 0, ButtonY, 250, height: 84, click: popup.Close);
        window.Entrance.OneByOne(0.1f, popup.itemDailyBonus);
        window.PopIn(popup.btnClaim, popup.btnX2, popup.btnOk);
        window.Close(popup.Close);
        popup.bag = new RewardBag(window.Root);
    });

    // Peeps out from behind the button now and then.
    private static GameObject Bubble(GameObject offer)
    {
        var bubble = offer.Area("Bubble", 150, 4, 64, 64);
        bubble.Fill("ui/panel/tooltip", 0, 0, 64, 64, 0.6f);
        bubble.Add<AnimationDailyBonus>();
        return bubble;
    }
}

/*
 * Fills the help box of the lose screen with either an upgrade to buy or a tip. BuildHelp creates
 * both variants, ShowHelp chooses between them, and ShowUpgrade fills in the upgrade. ShowHelp
 * runs at each opening and again after an upgrade, so whatever it switches on it must also be able
 * to switch off. It also places the retry button, so the whole board must be built before it runs.
 */
namespace Talmoria;

// What would help most the next time: something to upgrade, or else a tip.
public sealed partial class LevelFailed
{
    private const float GoalY = 71;
    private const float HelpY = -67;
    private const float HelpHeight = 86;
    private const float ThingSize = 72;

    private GameObject help = null!;
    private GameObject upgrade = null!;
    private GetUIItemFood thing = null!;
    private Label txtThing = null!;
    private (Image Icon, Label Text)[] gains = [];
    private Label txtTip = null!;

    private void BuildHelp()
    {
        var back = panel.Fill("ui/panel/inner", 0, 0, RowWidth, HelpHeight, 0.7f);
        help = back.GameObject;
        upgrade = help.Area("Upgrade", 0, 0, RowWidth, HelpHeight);
        // An image with alpha 0 spans the row, so that a tap anywhere on it opens the upgrades.
        upgrade.Area("Touch", 0, 0, RowWidth, HelpHeight).Add<Image>(static image => image.Alpha = 0).MakeButton(OnShowUpgradeRes);
        thing = upgrade.Area("Thing", -184, -1, 0, 0).Add<GetUIItemFood>(static thing =>
        {
            thing._typeUI = TYPEUI.SPRITE;
            thing.imageConfig = thing.GameObject.Picture("ui/gift", 0, 0);
        });
        upgrade.Picture("ui/button/arrow_up", -148, 22, 36);
        txtThing = upgrade.Text("", 50, 20, 340, 40, 28, align: HorizontalAlign.Left);
        gains = [Gain(-100), Gain(40)];
        txtTip = help.Text("", 36, 1, 364, 72, 26);
        txtTip.GameObject.Icon("ui/icon/cook", -218, 0, 62, 62);
    }

    private void ShowHelp()
    {
        btnUpgrade.GameObject.SetActive(LostLevel.CheckUpgrade());
        // Retry sits at 100 to leave room for the upgrade button, and moves to the middle when
        // that one is hidden.
        btnRetry.GameObject.AnchoredPosition = btnRetry.GameObject.AnchoredPosition with { X = btnUpgrade.GameObject.ActiveSelf ? 100 : 0 };
        // 0 stands for no item and brings up the tip; NeedsTip wins even if an upgrade is
        // affordable.
        var item = LostLevel.NeedsTip ? 0 : LostLevel.Affordable;
        // Stays hidden until ShowUpgrade has filled it and switches it on as its last step.
        upgrade.SetActive(false);
        txtTip.GameObject.SetActive(item == 0);
        if (item == 0) txtTip.Bind(LostLevel.Tip);
        else ShowUpgrade(item);
    }

    private void ShowUpgrade(int item)
    {
        var restaurant = GameSetting.IDRestaurant;
        var rows = ConnectDB.GetUpgradeRes(restaurant)[item];
        var level = DataManager.GetInstance().GetItemUpgradeData(restaurant, item);
        // The longer side is scaled to ThingSize: a picture of 144 by 96 gets 72 / 144 = 0.5.
        var size = Pictures.Get(ItemUpgradeHandlde.PictureOf(restaurant, rows[0], level)).Size;
        (thing._preName, thing._lastName) = restaurant == 1 ? ("", rows[0].ImageName) : (rows[0].ImageName, "");
        (thing.idItem, thing.scale) = ((IDITEM)item, ThingSize / Math.Max(size.X, size.Y));
        txtThing.Text = Localization.Translate(ItemUpgradeHandlde.TermOf(restaurant, item));
        // Compares neighbouring rows: level 2 compares rows[1] with rows[2]. The level must
        // therefore be at least 1 and below the number of rows. Values that stay the same are
        // dropped.
        var better = InfoUpgrade.ValuesOf(rows[level - 1], rows[level]).FindAll(static value => value.From != value.To);
        for (var i = 0; i < gains.Length; i++)
        {
            // Gains beyond the two slots aren't shown, and spare slots are hidden. The format
            // keeps the sign: from 10 to 8 reads "-2".
            gains[i].Icon.GameObject.SetActive(i < better.Count);
            if (i < better.Count) (gains[i].Icon.PictureName, gains[i].Text.Text) = (better[i].Icon, $"{better[i].To - better[i].From:+0;-0}{better[i].Unit}");
        }
        upgrade.SetActive(true);
    }

    /// <summary>
    /// The label is a child of the icon, so hiding the icon hides both.
    /// </summary>
    private (Image, Label) Gain(float x)
    {
        var icon = upgrade.Icon("ui/clock", x, -18, 38, 38);
        return (icon, icon.GameObject.Text("", 68, 0, 84, 40, 28, "Green", HorizontalAlign.Left));
    }
}

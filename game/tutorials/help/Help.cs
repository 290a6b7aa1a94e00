namespace Talmoria;

/// <summary>Explains the game on six pages.</summary>
public sealed class Help : PopupBase
{
    private const float Width = 840;
    private const float Height = 570;
    private const float PageWidth = 776;
    private const float PageHeight = 400;
    private const float PageY = -60;
    private const float TabWidth = 122;
    private const float TabDepth = 14;

    private TabBar tabs = null!;

    /// <summary>One button for each page.</summary>
    public List<Button> btnTab { get; } = [];

    /// <summary>The pages in the order of their buttons.</summary>
    public List<GameObject> AllTab { get; } = [];

    public override NamePopups GetNamePopup() => NamePopups.Help;

    /// <summary>Turns to a page.</summary>
    public void ShowTab(int indextab)
    {
        AudioManage.instance.PlayButtonNormalClick();
        tabs.Select(indextab);
    }

    protected override void OnEnable() => ShowTab(0);

    [Template("Prefabs/Help")]
    private static GameObject Build() => Popup.Window<Help>("Help", Width, Height, static (window, help) =>
    {
        window.Title("Setting/Help");
        window.Close(help.Hide);
        help.tabs = window.Panel.Area("Tabs", -3 * TabWidth, PageY + PageHeight / 2 - TabDepth, 0, 0).Add<TabBar>();
        help.tabs.Chosen = help.ShowTab;
        var sheet = window.Panel.Fill("ui/panel/inner", 0, PageY, PageWidth, PageHeight).GameObject;
        help.AddPage(
            sheet, "ui/icon/cook", ("ui/level/no_burn", "Tips/Tip3"), ("ui/button/tap_hand", "Tips/Tip5"), ("ui/icon/quantity", "Tips/Tip12"),
            ("ui/icon/upgrades", "Tips/Tip10"));
        help.AddPage(
            sheet, "ui/level/limit_customers", ("ui/level/like", "Tips/Tip9"), ("ui/level/limit_time", "Tips/Tip6"), ("ui/level/goal_dishes", "Tips/Tip7"),
            (RewardPictures.Of((int)REWARD_TYPE.Coins), "Tips/Tip8"));
        help.AddPage(sheet, "ui/level/goal_combo", ("ui/level/goal_dishes", "Tips/Tip1"), (RewardPictures.Of((int)REWARD_TYPE.Coins), "Tips/Tip2")).AddCombos();
        help.AddPage(sheet, "ui/star", ("ui/star", "Tips/Tip13"), ("ui/reward/gem", "Tips/Tip14"), ("ui/reward/gift", "Tips/Tip15"), ("ui/reward/key", "Tips/Tip16"));
        help.AddPage(
            sheet, "ui/reward/heart", ("ui/reward/heart", "Tips/Tip18"), ("ui/star", "Tips/Tip19"),
            (RewardPictures.Of((int)REWARD_TYPE.Coins), "Tips/Tip20"), ("ui/icon/carrot", "Tips/Tip11"));
        help.AddPage(
            sheet, "ui/boost/boost_1", ("ui/boost/boost_1", "Tips/Tip22"), ("ui/boost/boost_11", "Tips/Tip24"), ("ui/boost/boost_10", "Tips/Tip25"),
            ("ui/boost/boost_26", "Tips/Tip23"));
    });

    private HelpTab AddPage(GameObject sheet, string icon, params (string Icon, string Term)[] lines)
    {
        var page = HelpTab.Create(sheet, lines);
        var button = tabs.Add("", TabWidth, page.GameObject);
        button.GameObject.Icon(icon, 0, -1, 42, 42);
        btnTab.Add(button);
        AllTab.Add(page.GameObject);
        return page;
    }
}

namespace Talmoria;

public sealed partial class UpgradeController
{
    private const float Width = 920;
    private const float Height = 540;
    private const float TabWidth = 112;
    private const float ShopWidth = 872;
    private const float ShopHeight = 492;
    private const float CookSize = 0.31f;
    private const float CookFeet = 210;
    private const float CookHeight = 150;
    private const float CookSpeed = 14;

    private static readonly Vector2 BesideCook = new(28, 272);

    [Template("Prefabs/UIUpgrade")]
    private static GameObject Build() => Popup.Window<UpgradeController>("UIUpgrade", Width, Height, (window, screen) =>
    {
        window.Panel.AnchoredPosition = new Vector2(0, -48);
        screen.panel = window.Panel;
        screen.BuildShop();
        screen.sign = window.Title("Result/Upgrade", Tone.Blue, 420).GameObject.Parent!;
        screen.btnClose = window.Close(screen.OnClickCloseButton);
        screen.itemManager = UpgradeItemManager.Create(window.Panel, 0, -18, Width - 48, Height - 96);
        screen.tabs = window.Tabs(-Width / 2 + 24);
        screen.tabs.Chosen = screen.SelectTab;
        (screen.tabCook, _) = screen.AddTab("ui/icon/cook", screen.itemManager.GroupCook);
        (screen.tabCarrot, screen.dish) = screen.AddTab(GoalLine.Dishes, screen.itemManager.GroupCarrot);
        screen.tabMarks = [.. new[] { screen.tabCook, screen.tabCarrot }.Select(static tab => tab.GameObject.Picture("ui/button/arrow_up", TabWidth / 2 - 10, 26, 34).GameObject)];
        screen._AudioUpgrade = window.Root.Add<SoundSource>(music => (music.Group, music.Clip, music.Loop) = (Mixer.Music, Sounds.Get("Music_menu"), true));
        screen.Info = InfoUpgrade.Create(window.Root, screen.OnClickCloseInfo);
    });

    // The cook looks over the awning of her shop.
    private void BuildShop()
    {
        cook = panel.Area("Cook", 316, CookFeet, 1, 1).Add<Rig>(static rig => (rig.DataName, rig.StartingAnimation, rig.TakesTaps) = ("characters/cook", "idle", false));
        cook.GameObject.LocalScale = new Vector2(CookSize);
        cook.GameObject.Index = 0;
        cook.Completed = _ => cook.SetAnimation("idle");
        panel.Fill("ui/upgrade/wall", 0, -1, ShopWidth, ShopHeight);
        panel.Picture("ui/upgrade/awning", 0, ShopHeight / 2 - 38, ShopWidth);
    }

    private (Button, Image) AddTab(string icon, GameObject page)
    {
        var tab = tabs.Add("", TabWidth, page);
        return (tab, tab.GameObject.Icon(icon, 0, 4, 46, 46));
    }
}

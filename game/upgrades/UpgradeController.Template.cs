namespace Talmoria;

public sealed partial class UpgradeController
{
    private const float Width = 920;
    private const float Height = 540;
    private const float TabWidth = 112;

    [Template("Prefabs/UIUpgrade")]
    private static GameObject Build() => Popup.Window<UpgradeController>("UIUpgrade", Width, Height, (window, screen) =>
    {
        window.Panel.AnchoredPosition = new Vector2(0, -48);
        window.Title("Result/Upgrade", Tone.Blue, 420);
        screen.btnClose = window.Close(screen.OnClickCloseButton);
        screen.itemManager = UpgradeItemManager.Create(window.Panel, 0, -20, Width - 48, Height - 92);
        screen.tabs = window.Tabs(-Width / 2 + 24);
        screen.tabs.Chosen = screen.SelectTab;
        (screen.tabCook, _) = screen.AddTab("ui/icon/cook", screen.itemManager.GroupCook);
        (screen.tabCarrot, screen.dish) = screen.AddTab(GoalLine.Dishes, screen.itemManager.GroupCarrot);
        screen._AudioUpgrade = window.Root.Add<SoundSource>(music => (music.Group, music.Clip, music.Loop) = (Mixer.Music, Sounds.Get("Music_menu"), true));
        screen.Info = InfoUpgrade.Create(window.Root, screen.OnClickCloseInfo);
    });

    private (Button, Image) AddTab(string icon, GameObject page)
    {
        var tab = tabs.Add("", TabWidth, page);
        return (tab, tab.GameObject.Icon(icon, 0, 4, 46, 46));
    }
}

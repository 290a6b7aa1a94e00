namespace Talmoria;

/// <summary>A window that takes the place of the social hub's pages until it is closed.</summary>
internal static class SocialPanel
{
    private const float SideRoom = 20;

    /// <summary>Builds a panel, still hidden, for <see cref="UISocialHandle.Open"/>.</summary>
    public static GameObject Create(GameObject hub, float width, float height, Action<PopupWindow> build)
    {
        var root = hub.Area("Panel", 0, 0, 0, 0);
        root.SetActive(false);
        root.Add<NarrowFit>(fit => fit.Width = width + 2 * SideRoom);
        var window = new PopupWindow(root, hub.Find("Backdrop")!.Get<Image>()!, root.Area("Window", 0, -30, width, height), "ui/panel/popup");
        build(window);
        window.Close(static () => UISocialHandle.instance?.Back());
        return root;
    }

    /// <summary>Closes the panel in front with a click.</summary>
    public static void Leave()
    {
        AudioManage.instance.PlayButtonNormalClick();
        UISocialHandle.instance?.Back();
    }
}

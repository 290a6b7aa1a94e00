namespace Talmoria;

/// <summary>Builds the templates of popups.</summary>
public static class Popup
{
    /// <summary>The name of what carries the panel.</summary>
    public const string Stand = "Middle";

    private const float SideRoom = 60;

    /// <summary>A popup with a panel in the middle of the darkened screen.</summary>
    public static GameObject Window<T>(string name, float width, float height, Action<PopupWindow, T> build, string panel = "ui/panel/popup")
        where T : Component, new()
    {
        var root = new GameObject(name);
        root.Stretch();
        var popup = root.Add<T>();
        var imageBlack = Backdrop(root);
        imageBlack.GameObject.Add<Dimmer>();
        var middle = root.Area(Stand, 0, 0, 0, 0);
        middle.Add<NarrowFit>(fit => fit.Width = width + 2 * SideRoom);
        var window = new PopupWindow(root, imageBlack, middle.Area("Panel", 0, 0, width, height), panel);
        if (popup is UIPopup growing) LetGrow(growing, window);
        build(window, popup);
        return root;
    }

    // Such a popup opens its panel and darkens the screen itself.
    private static void LetGrow(UIPopup popup, PopupWindow window)
    {
        popup.imgBlack = window.Backdrop;
        popup.BG = window.Panel;
        window.Dimmer.Enabled = false;
        window.Entrance.ScaleWhenShowPopup = window.Entrance.AcceptScalePopup = false;
    }

    /// <summary>A dark sheet over the whole screen that keeps taps from what lies below it.</summary>
    public static Image Backdrop(this GameObject root)
    {
        var sheet = new GameObject("Backdrop", root);
        sheet.Stretch(-10);
        sheet.Add<CanvasGroup>(group => group.Alpha = Theme.DarkStrength);
        return sheet.Add<Image>(image => image.Color = Theme.Dark);
    }
}

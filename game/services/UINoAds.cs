namespace Talmoria;

/// <summary>Says that there is no video to watch now.</summary>
public sealed class UINoAds : PopupBase
{
    private Image imgBlack = null!;

    /// <summary>Opens it above the screen that asked for a video.</summary>
    public static void Open()
    {
        if (UIController.Instance?._parent is { } parent) Templates.Create("Prefabs/UI/UINoAds", parent)!.SetActive(true);
    }

    protected override void OnEnable() => GameSetting.setAlphaBlack(imgBlack.GameObject, 0);

    public override void Hide()
    {
        AudioManage.instance.PlayButtonClose();
        base.Hide();
    }

    [Template("Prefabs/UI/UINoAds")]
    private static GameObject Build() => Popup.Window<UINoAds>("UINoAds", 560, 330, static (window, popup) =>
    {
        popup.imgBlack = window.Backdrop;
        FillNotice(window, popup.Hide);
    });

    /// <summary>The same words for every way in which an ad can fail.</summary>
    internal static void FillNotice(PopupWindow window, Action hide)
    {
        window.Head("feature/popup/error", 260);
        window.Title("Error/Title");
        window.Close(hide);
        window.Panel.Term("UINoAds/Text", 0, 30, 470, 110, 28);
        window.PopIn(window.Panel.WideButton("OK", 0, -92, 220, click: hide));
    }
}

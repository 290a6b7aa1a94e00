namespace Talmoria;

/// <summary>Tells that the network is missing.</summary>
public sealed class UINoInternetHandle : PopupBase
{
    private Image imgBlack = null!;

    public void OnClickCloseButton()
    {
        AudioManage.instance.PlayButtonClose();
        Hide();
    }

    protected override void OnEnable() => GameSetting.setAlphaBlack(imgBlack.GameObject, 0);

    [Template("Prefab/UINoInternet")]
    private static GameObject Build() => Popup.Window<UINoInternetHandle>("UINoInternet", 560, 330, (window, popup) =>
    {
        popup.imgBlack = window.Backdrop;
        window.Title("NoInternet/Title", Tone.Blue);
        window.Close(popup.OnClickCloseButton);
        window.Panel.Term("EventNoInternet", 0, 30, 470, 130, 28);
        window.PopIn(window.Panel.WideButton("OK", 0, -92, 230, click: popup.OnClickCloseButton));
    });
}

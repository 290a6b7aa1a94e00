namespace Talmoria;

/// <summary>Tells that the network is missing, and lets what waits for it try again.</summary>
public sealed class UINoInternetHandle : PopupBase
{
    private static Instance<UINoInternetHandle> instance;

    private Image imgBlack = null!;
    private Label txtOK = null!;

    public static UINoInternetHandle? Instance => instance.Value;

    public void OnClickCloseButton()
    {
        AudioManage.instance.PlayButtonClose();
        LoadingController.Instance?.Reload();
        Hide();
    }

    protected override void OnEnable()
    {
        instance.Set(this);
        GameSetting.setAlphaBlack(imgBlack.GameObject, 0);
        txtOK.Text = Localization.Translate(LoadingController.Instance != null ? "Reload" : "OK");
    }

    protected override void OnDestroy() => instance.Clear(this);

    [Template("Prefab/UINoInternet")]
    private static GameObject Build() => Popup.Window<UINoInternetHandle>("UINoInternet", 560, 330, (window, popup) =>
    {
        popup.imgBlack = window.Backdrop;
        window.Title("NoInternet/Title", Tone.Blue);
        window.Close(popup.OnClickCloseButton);
        window.Panel.Term("EventNoInternet", 0, 30, 470, 130, 28);
        var ok = window.Panel.WideButton("OK", 0, -92, 230, click: popup.OnClickCloseButton);
        popup.txtOK = ok.LabelOf();
        window.PopIn(ok);
    });
}

namespace Talmoria;

/// <summary>Tells that the network is missing. Above a download its button tries again.</summary>
public sealed class UINoInternetHandle : PopupBase
{
    private Button btnOK = null!;

    private DownloadHandle? Download => GameObject.Parent?.Get<DownloadHandle>();

    /// <summary>Asks for the network anew, and lets the download that waits for it go on.</summary>
    public void OnClickCloseButton() => Leave(static download => download.Reload());

    public void Close() => Leave(static download => download.CloseDownload());

    protected override void OnEnable()
    {
        if (Download != null) btnOK.LabelOf().Bind("Reload");
    }

    private void Leave(Action<DownloadHandle> goOn)
    {
        SkeletonIRVExample.Ask();
        var waiting = Download;
        Hide();
        if (waiting != null) goOn(waiting);
    }

    [Template("Prefab/UINoInternet")]
    private static GameObject Build() => Popup.Window<UINoInternetHandle>("UINoInternet", 560, 330, (window, popup) =>
    {
        window.Face("no_internet");
        window.Title("NoInternet/Title", Tone.Blue);
        window.Close(popup.Close);
        window.Panel.Term("EventNoInternet", 0, 30, 470, 130, 28);
        popup.btnOK = window.Panel.WideButton("OK", 0, -92, 230, click: Kit.Closing(popup.OnClickCloseButton));
        window.PopIn(popup.btnOK);
    });
}

namespace Talmoria;

/// <summary>A popup on the map that fetches content: a picture of it, a bar that fills, and a button to try again when the connection is lost.</summary>
public abstract class DownloadPopup : DownloadHandle
{
    private Image picture = null!;
    private Label txtName = null!;
    private ProgressView progress = null!;
    private Label txtError = null!;
    private Button btnReload = null!;
    private GameObject dots = null!;
    private ContentPack? pack;
    private string place = "";

    public override void Reload()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (pack != null && UIController.RequireInternet()) Begin();
    }

    /// <summary>Closes the popup. What has arrived is kept for the next time.</summary>
    public override void CloseDownload()
    {
        MyFirebaseTracking.TrackCloseDownload(currentLocation, "CloseDownload");
        Hide();
    }

    /// <summary>Fetches something; a restaurant stands for it.</summary>
    protected void Start(ContentPack wanted, string location, int restaurant, string name)
    {
        (pack, place) = (wanted, location);
        picture.PictureName = $"feature/map/imageInfoRes{restaurant}";
        txtName.Text = name;
        Begin();
    }

    protected override void OnProgress(WebCall call)
    {
        progress.Bar.Value = call.Progress;
        progress.Text.Text = $"{(int)(call.Progress * 100)}%";
    }

    protected override void OnSavedToDisk() => Hide();

    protected override void OnDownloadError() => ShowError(true);

    private void Begin()
    {
        ShowError(false);
        (progress.Bar.Value, progress.Text.Text) = (0, "0%");
        DownloadFile(pack!, place);
    }

    private void ShowError(bool isShown)
    {
        progress.Bar.GameObject.SetActive(!isShown);
        dots.SetActive(!isShown);
        txtError.GameObject.SetActive(isShown);
        btnReload.GameObject.SetActive(isShown);
    }

    protected static GameObject Build<T>(string name) where T : DownloadPopup, new() => Popup.Window<T>(name, 560, 480, (window, popup) =>
    {
        window.Title("Downloading", Tone.Blue);
        window.Close(popup.CloseDownload);
        window.Panel.Fill("ui/panel/inner", 0, 66, 460, 230);
        popup.picture = window.Panel.Icon("feature/map/imageInfoRes5", 0, 84, 360, 184);
        popup.picture.GameObject.Add<FadeImage>();
        popup.txtName = window.Panel.Text("", 0, -26, 440, 40, 28, "Plum");
        popup.progress = window.Panel.Progress(0, -156, 440, Tone.Green, 0, "0%");
        popup.dots = window.Panel.Area("Dots", 0, -100, 1, 1);
        popup.dots.Add<PlayPoin2>(dots => (dots.poin1, dots.poin2, dots.poin3) = (Dot(popup.dots, -1), Dot(popup.dots, 0), Dot(popup.dots, 1)));
        popup.txtError = window.Panel.Term("EventNoInternet", 0, -94, 470, 62, 23);
        popup.btnReload = window.Panel.WideButton("Reload", 0, -168, 230, click: popup.Reload);
        popup.ShowError(false);
    });

    private static GameObject Dot(GameObject dots, int place) => dots.Picture("food/donut_choco", place * 46, 0, 34).GameObject;
}

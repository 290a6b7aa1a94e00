namespace Talmoria;

/// <summary>Fetches the world in which the player was, while the title is shown. Who can't or won't wait goes on in the first world.</summary>
public sealed class DownloadAnyThing : DownloadHandle
{
    private const string Place = "SceneDownload";

    private static Instance<DownloadAnyThing> instance;

    private LoadingLook look = null!;
    private ContentPack pack = null!;

    public static DownloadAnyThing? Instance => instance.Value;

    /// <summary>What can be fetched, as the tables tell.</summary>
    public static Dictionary<int, ItemDownload> dicDbDownload { get; set; } = null!;

    /// <summary>Begins on the title, whose bar it uses meanwhile.</summary>
    public static void Begin(ProcessLoading title, ContentPack world)
    {
        title.Enabled = false;
        title.GameObject.Add<DownloadAnyThing>(download => (download.look, download.pack) = (title.Look, world)).Reload();
    }

    public override void Reload()
    {
        ShowProgress(null);
        look.OfferWayOut(CloseDownload);
        DownloadFile(pack, Place);
    }

    public override void CloseDownload()
    {
        GameSetting.GoTo(1);
        GoOn();
    }

    protected override void OnWake() => instance.Set(this);

    protected override void OnProgress(WebCall call) => ShowProgress(call);

    protected override void OnSavedToDisk() => GoOn();

    protected override void OnDownloadError() => ShowNoInternet();

    private void ShowProgress(WebCall? call) => (look.Text.Text, look.Bar.Value) = (SizeOf(call), call?.Progress ?? 0);

    private void GoOn()
    {
        look.OfferWayOut(null);
        Get<ProcessLoading>()!.Enabled = true;
        Destroy();
        DataController.Instance?.StartGame();
    }

    [OnGameStart]
    private static void Reset() => dicDbDownload = [];
}

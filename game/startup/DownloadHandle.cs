using System.Globalization;

namespace Talmoria;

/// <summary>Something on the screen that fetches content which the game lacks, and shows how far it is.</summary>
public abstract class DownloadHandle : PopupBase
{
    private const float FrozenAfter = 10;
    private const float Patience = 30;
    private const float Megabyte = 1 << 20;

    private WebCall? uwr;
    private bool isTrackDownloading;
    private long received;

    /// <summary>What names this download in the reports.</summary>
    protected string currentLocation { get; private set; } = "";

    /// <summary>Whether a download is under way; until it ends no other one begins.</summary>
    protected bool IsDownloading => uwr != null;

    /// <summary>Tells the player that the connection is gone, with a button that tries again.</summary>
    public void CheckDisconnect()
    {
        if (IsDownloading) Fail("No Internet");
    }

    /// <summary>Tries again.</summary>
    public abstract void Reload();

    /// <summary>Goes on without the content.</summary>
    public abstract void CloseDownload();

    /// <summary>Fetches content. The place names it in the reports.</summary>
    protected void DownloadFile(ContentPack pack, string location)
    {
        if (IsDownloading) return;
        (currentLocation, isTrackDownloading, received) = (location, false, 0);
        Delay(TrackTreoDown, FrozenAfter);
        Delay(GiveUp, Patience);
        MyFirebaseTracking.TrackClickDownload(location);
        uwr = Services.Web.Send(new WebRequest(pack.Address) { SaveTo = pack.Archive }, reply =>
        {
            if (reply.IsSuccess) GameLoop.Work(pack.Unpack, isWhole => End(pack, isWhole));
            else Fail("Connect Error");
        });
    }

    /// <summary>Puts the notice about a missing network above this screen; its buttons answer to this download.</summary>
    protected void ShowNoInternet()
    {
        if (GameObject.GetInChildren<UINoInternetHandle>() == null) Templates.Create<UINoInternetHandle>(GameObject).GameObject.SetActive(true);
    }

    /// <summary>How much of all has arrived.</summary>
    protected static string SizeOf(WebCall? call)
    {
        var text = $"{Localization.Translate("Downloading")}...";
        return call is { Length: > 0 } ? string.Create(CultureInfo.InvariantCulture, $"{text} {call.Received / Megabyte:0.0#}/{call.Length / Megabyte:0.0#}MB") : text;
    }

    /// <summary>Shows how much has arrived.</summary>
    protected abstract void OnProgress(WebCall call);

    /// <summary>The content is in its place.</summary>
    protected abstract void OnSavedToDisk();

    protected abstract void OnDownloadError();

    protected override void OnFrame()
    {
        if (uwr is not { IsDone: false, Received: > 0 } call || call.Received == received) return;
        received = call.Received;
        if (!isTrackDownloading) MyFirebaseTracking.TrackDownloading(currentLocation);
        isTrackDownloading = true;
        Cancel(TrackTreoDown);
        Cancel(GiveUp);
        Delay(GiveUp, Patience);
        OnProgress(call);
    }

    // What has arrived stays for the next try.
    protected override void OnDestroy() => uwr?.Cancel();

    private void End(ContentPack pack, bool isWhole)
    {
        if (isWhole) pack.Keep();
        if (!Alive(this) || !IsDownloading) return;
        if (!isWhole)
        {
            Fail("Connect Error");
            return;
        }
        Stop();
        MyFirebaseTracking.TrackDownloadDone(currentLocation);
        OnSavedToDisk();
    }

    private void Fail(string reason)
    {
        Stop();
        MyFirebaseTracking.TrackDownloadFail(currentLocation, reason);
        OnDownloadError();
    }

    /// <summary>Ends the download. What has arrived stays for the next try.</summary>
    protected void Stop()
    {
        uwr?.Cancel();
        uwr = null;
        Cancel(TrackTreoDown);
        Cancel(GiveUp);
    }

    // Nothing has arrived yet; the download goes on all the same.
    private void TrackTreoDown() => MyFirebaseTracking.TrackFreezeDownload(currentLocation, "0%");

    private void GiveUp() => Fail("Connect Error");
}

namespace Talmoria;

/// <summary>Something on the screen that fetches an archive of content into the data folder and shows how far it is.</summary>
public abstract class DownloadHandle : PopupBase
{
    private const float FrozenAfter = 10;

    private WebCall? uwr;
    private string currentLocation = "";
    private bool isTrackDownloading;

    /// <summary>Whether a download is under way; until it ends no other one begins.</summary>
    protected bool IsDownloading => uwr != null;

    /// <summary>Fetches a file. The place names it in the reports.</summary>
    protected void DownloadFile(string address, string fileName, string location)
    {
        if (IsDownloading) return;
        (currentLocation, isTrackDownloading) = (location, false);
        Delay(TrackTreoDown, FrozenAfter);
        MyFirebaseTracking.TrackClickDownload(location);
        uwr = Services.Web.Send(new WebRequest(address) { SaveTo = DataFolder.File(fileName) }, reply =>
        {
            uwr = null;
            if (!Alive(this)) return;
            Cancel(TrackTreoDown);
            if (reply.IsSuccess)
            {
                MyFirebaseTracking.TrackDownloadDone(currentLocation);
                OnSavedToDisk();
            }
            else
            {
                MyFirebaseTracking.TrackDownloadFail(currentLocation, "Connect Error");
                OnDownloadError();
            }
        });
    }

    /// <summary>Tells the player when there is no connection.</summary>
    protected static bool CheckInterNet()
    {
        if (GameConstan.HasInternet()) return true;
        UIController.Instance?.InitNoInternet();
        return false;
    }

    /// <summary>Shows how much has arrived, from 0 to 1.</summary>
    protected abstract void OnProgress(float progress);

    /// <summary>The file is there.</summary>
    protected abstract void OnSavedToDisk();

    protected abstract void OnDownloadError();

    protected override void OnFrame()
    {
        if (uwr is not { Progress: > 0 and var progress }) return;
        if (!isTrackDownloading) MyFirebaseTracking.TrackDownloading(currentLocation);
        isTrackDownloading = true;
        Cancel(TrackTreoDown);
        OnProgress(progress);
    }

    // Nothing has arrived yet; the download goes on all the same.
    private void TrackTreoDown() => MyFirebaseTracking.TrackFreezeDownload(currentLocation, "0%");
}

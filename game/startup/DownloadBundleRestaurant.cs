namespace Talmoria;

/// <summary>Fetches the kitchen of a restaurant while the player is on the map.</summary>
public sealed class DownloadBundleRestaurant : DownloadPopup
{
    private static Instance<DownloadBundleRestaurant> instance;

    private int IndexDownload;

    public static DownloadBundleRestaurant? Instance => instance.Value;

    public override NamePopups GetNamePopup() => NamePopups.DownloadBundleRestaurant;

    public void StartDownloadRes(int id)
    {
        IndexDownload = id;
        Start(ContentPack.OfRestaurant(id), $"res{id}", id, ResMap.dicRestaurant.GetValueOrDefault(id)?.Name ?? "");
    }

    protected override void OnWake() => instance.Set(this);

    protected override void OnSavedToDisk()
    {
        EventDispatcher.Instance.Dispatch(EventName.ActiveButtonDownLoad, (IndexDownload, false));
        base.OnSavedToDisk();
    }

    [Template("Prefabs/DownloadBundleRest")]
    private static GameObject Build() => Build<DownloadBundleRestaurant>("DownloadBundleRest");
}

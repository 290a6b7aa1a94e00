namespace Talmoria;

/// <summary>Fetches a world while the player is on the map of another one.</summary>
public sealed class DownloadBundleMap : DownloadPopup
{
    private static Instance<DownloadBundleMap> instance;

    public static DownloadBundleMap? Instance => instance.Value;

    public override NamePopups GetNamePopup() => NamePopups.DownLoadBundleMap;

    public void StartDownloadMap(string location, int idWorld)
    {
        if (ContentPack.OfWorld(idWorld) is { } world) Start(world, location, MapData.map[idWorld].ResStart, Localization.Translate(WorldMap.TermOf(idWorld)));
    }

    protected override void OnWake() => instance.Set(this);

    [Template("Prefabs/DownloadBundle")]
    private static GameObject Build() => Build<DownloadBundleMap>("DownloadBundle");
}

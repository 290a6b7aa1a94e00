namespace Talmoria;

/// <summary>Tells how far the download of a world is.</summary>
public sealed partial class DownloadBundleMap : PopupBase
{
    private static Instance<DownloadBundleMap> instance;

    public static DownloadBundleMap? Instance => instance.Value;

    public override NamePopups GetNamePopup() => NamePopups.DownLoadBundleMap;

    protected override void OnWake() => instance.Set(this);
}

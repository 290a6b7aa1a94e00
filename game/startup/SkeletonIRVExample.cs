namespace Talmoria;

/// <summary>Watches the way into the network through all scenes.</summary>
public sealed class SkeletonIRVExample : Component
{
    private const float AskAgain = 20;

    private static Instance<SkeletonIRVExample> instance;

    public static SkeletonIRVExample? Instance => instance.Value;

    /// <summary>Whether the way into the network is known to be open.</summary>
    public static bool isNetVerified() => Services.Reachability.Status == ReachabilityStatus.Verified;

    /// <summary>Whether the player is online: any connected network is good enough until it is known better.</summary>
    public static bool HasInternet() => isNetVerified() || Services.Reachability.HasNetwork || HomeServer.Address.Length > 0;

    /// <summary>Makes the one of this game, unless it is there.</summary>
    public static void Ensure()
    {
        if (Instance == null) Scenes.Kept.Add("Network").Add<SkeletonIRVExample>();
    }

    /// <summary>Asks whether the network can be reached: an address of the settings, else the server that the player has named. Without either a connected network counts.</summary>
    public static void Ask() =>
        Services.Reachability.Verify(StoredSettings.GetText("PROBE_ADDRESS") is { Length: > 0 } address ? address : GameSetting.NamedServer is { Length: > 0 } server ? $"{server}/probe" : "");

    protected override void OnWake()
    {
        instance.Set(this);
        Services.Reachability.Changed += netStatusChanged;
        Repeat(Ask, 0, AskAgain);
    }

    protected override void OnDestroy() => Services.Reachability.Changed -= netStatusChanged;

    protected override void OnPause(bool paused)
    {
        if (!paused) Ask();
    }

    // Without a network downloads stop and can be tried again.
    private static void netStatusChanged(ReachabilityStatus newStatus)
    {
        if (HasInternet()) return;
        foreach (var download in GameLoop.All<DownloadHandle>().ToArray()) download.CheckDisconnect();
    }
}

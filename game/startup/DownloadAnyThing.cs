namespace Talmoria;

/// <summary>Fetches content from the server.</summary>
public sealed partial class DownloadAnyThing : Component
{
    /// <summary>What can be fetched.</summary>
    public static Dictionary<int, ItemDownload> dicDbDownload { get; set; } = null!;

    [OnGameStart]
    private static void Reset() => dicDbDownload = [];
}

namespace Talmoria;

/// <summary>A world as the table "Map" describes it.</summary>
public sealed class MapData
{
    private static Dictionary<int, MapData>? worlds;

    /// <summary>The worlds by their number.</summary>
    public static Dictionary<int, MapData> map => worlds ??= ConnectDB.Read<Dictionary<int, MapData>>("Map");

    public int id { get; set; }

    public int ResStart { get; set; }

    public string keyDown { get; set; } = "";

    public string UrlDownload { get; set; } = "";

    /// <summary>How many levels it has.</summary>
    public int maxLevelMap { get; set; }

    public int ResEnd { get; set; }

    public int versionDown { get; set; }

    [OnGameStart]
    private static void Reset() => worlds = null;
}

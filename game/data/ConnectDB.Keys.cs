namespace Talmoria;

// The stages at which levels give their key and their card.
public static partial class ConnectDB
{
    private const int LastWorldWithKeys = 3;

    private static readonly Dictionary<int, Dictionary<int, TableControlKey>> _tableControKey = [];

    public static int GetKeyLevel(int levelId, int mapId) => LoadIndexRankKey(mapId)?.GetValueOrDefault(levelId)?.Key ?? 1;

    public static int GetCardLevel(int levelId, int mapId) => LoadIndexRankKey(mapId)?.GetValueOrDefault(levelId)?.Card ?? 1;

    /// <summary>The table of a world; null when it has none.</summary>
    public static Dictionary<int, TableControlKey>? LoadIndexRankKey(int mapId)
    {
        if (mapId is < 1 or > LastWorldWithKeys) return null;
        if (_tableControKey.TryGetValue(mapId, out var known)) return known;
        return _tableControKey[mapId] = Read<Dictionary<int, TableControlKey>>($"ControlKey_{mapId}");
    }

    [OnGameStart]
    private static void ResetKeys() => _tableControKey.Clear();
}

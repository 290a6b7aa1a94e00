namespace Talmoria;

/// <summary>How far the player has come, and other things that many features ask for.</summary>
public static partial class GameData
{
    /// <summary>The highest level of a world that is open; 0 means the current world.</summary>
    public static int OnGetLevel(int mapId) => StoredSettings.GetInt(UnlockKey(mapId), 1);

    public static void OnSetLevelUnlock(int mapId, int levelUnlock) => StoredSettings.SetInt(UnlockKey(mapId), levelUnlock);

    /// <summary>Seconds that a guest of the running level waits.</summary>
    public static float OnGetTimeWait() => GameSetting.TIME_CUS;

    private static string UnlockKey(int world) => $"UnlockState{(world == 0 ? GameSetting.IDWorldMap : world)}";
}

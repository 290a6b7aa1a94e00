namespace Talmoria;

/// <summary>How far the player has come, and other things that many features ask for.</summary>
public static partial class GameData
{
    /// <summary>The highest level of a world that is open; 0 means the current world.</summary>
    public static int OnGetLevel(int mapId) => StoredSettings.GetInt($"UnlockState{(mapId == 0 ? GameSetting.IDWorldMap : mapId)}", 1);
}

namespace Talmoria;

/// <summary>How the game server knows this player.</summary>
public static partial class DataLoginUtils
{
    /// <summary>The player's number on the server; 0 before the first login.</summary>
    public static int SyncUserId
    {
        get => StoredSettings.GetInt("SyncUserId");
        set => StoredSettings.SetInt("SyncUserId", value);
    }

    public static string SyncUserName
    {
        get => StoredSettings.GetText("SyncUserName");
        set => StoredSettings.SetText("SyncUserName", value);
    }

    /// <summary>How the player has signed in: -1 never, 0 with this device, 1 with the social network.</summary>
    public static int SyncLoginType
    {
        get => StoredSettings.GetInt("SyncLoginType", -1);
        set => StoredSettings.SetInt("SyncLoginType", value);
    }

    /// <summary>The name that other players see.</summary>
    public static string SyncFullName
    {
        get => StoredSettings.GetText("SyncFullName");
        set => StoredSettings.SetText("SyncFullName", value);
    }
}

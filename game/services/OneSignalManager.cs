namespace Talmoria;

/// <summary>Keeps the player reachable for messages from outside. The game itself plans none.</summary>
public static class OneSignalManager
{
    private static bool doInit;

    /// <summary>Starts the service, once in each run.</summary>
    public static void DoInit()
    {
        if (doInit) return;
        doInit = true;
        Services.Push.Start(static id =>
        {
            if (id.Length > 0) GameSetting.SaveOneSignalUserID(id);
        });
    }

    public static void SendTag(string tag, string value) => Services.Push.SetTag(tag, value);

    [OnGameStart]
    private static void Reset() => doInit = false;
}

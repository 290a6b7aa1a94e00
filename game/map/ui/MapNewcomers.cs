namespace Talmoria;

/// <summary>Lets players get to know what is new on the map one thing after the other: beginners meet one at each level, later one comes a moment after the other.</summary>
internal static class MapNewcomers
{
    /// <summary>Until then a balloon is all that invites to a video on the map.</summary>
    public const int LevelOfMoreVideos = 12;

    private const int LastLevelOfBeginners = 13;
    private const int LastLevelInTurn = 17;
    private const double Turn = 4;
    private const string Known = "MapButton_";
    private const string Unread = "MapButtonNew_";
    private const string LevelOfLast = "MapButtonLevel";

    private static double nextTurn;

    /// <summary>Whether something has been there before.</summary>
    public static bool IsKnown(string name) => StoredSettings.Has(Known + name);

    /// <summary>Whether something has come that still has to say what it is.</summary>
    public static bool IsUnread(string name) => StoredSettings.Has(Unread + name);

    /// <summary>Whether something that is due may be there now; what belongs to the map from the first level on never waits.</summary>
    public static bool Admits(string name, bool canWait = true)
    {
        if (IsKnown(name)) return true;
        var level = GameData.OnGetLevel(1);
        if (canWait && (level <= LastLevelOfBeginners ? StoredSettings.GetInt(LevelOfLast) >= level : level <= LastLevelInTurn && Clock.RealTime < nextTurn)) return false;
        Enter(name);
        return true;
    }

    /// <summary>What stands beside the way into the next level is there at once, and is the news of its level.</summary>
    public static void Introduce(string name)
    {
        if (!IsKnown(name)) Enter(name);
    }

    /// <summary>The player has read it.</summary>
    public static void Read(string name) => StoredSettings.Delete(Unread + name);

    private static void Enter(string name)
    {
        // Whoever comes back with an old save finds a lot at once, and knows it.
        if (GameData.OnGetLevel(1) <= LastLevelInTurn || Clock.RealTime >= nextTurn) StoredSettings.SetInt(Unread + name, 1);
        StoredSettings.SetInt(Known + name, 1);
        StoredSettings.SetInt(LevelOfLast, GameData.OnGetLevel(1));
        nextTurn = Clock.RealTime + Turn;
    }

    [OnGameStart]
    private static void Reset() => nextTurn = 0;
}

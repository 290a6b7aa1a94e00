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
    private const string Met = "MapButtonMet_";
    private const string LevelOfLast = "MapButtonLevel";

    private static double nextTurn;

    /// <summary>Whether something has been there before.</summary>
    public static bool IsKnown(string name) => StoredSettings.Has(Known + name);

    /// <summary>Whether the player has read what it is.</summary>
    public static bool IsMet(string name) => StoredSettings.Has(Met + name);

    /// <summary>Whether something that is due may be there now.</summary>
    public static bool Admits(string name)
    {
        if (IsKnown(name)) return true;
        var level = GameData.OnGetLevel(1);
        if (level <= LastLevelOfBeginners ? StoredSettings.GetInt(LevelOfLast) >= level : level <= LastLevelInTurn && Clock.RealTime < nextTurn) return false;
        Enter(name);
        return true;
    }

    /// <summary>What has a lesson of its own is there at once, and is the news of its level.</summary>
    public static void Introduce(string name)
    {
        if (IsKnown(name)) return;
        Enter(name);
        Meet(name);
    }

    public static void Meet(string name) => StoredSettings.SetInt(Met + name, 1);

    private static void Enter(string name)
    {
        StoredSettings.SetInt(Known + name, 1);
        StoredSettings.SetInt(LevelOfLast, GameData.OnGetLevel(1));
        nextTurn = Clock.RealTime + Turn;
    }

    [OnGameStart]
    private static void Reset() => nextTurn = 0;
}

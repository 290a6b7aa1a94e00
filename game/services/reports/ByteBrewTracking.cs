using System.Globalization;

namespace Talmoria;

/// <summary>The second catalogue of what is noted about the game. All its values are texts; one file for each family.</summary>
public static partial class ByteBrewTracking
{
    private static double timeStart;

    /// <summary>The game was started and has shown neither a map nor a level yet.</summary>
    public static bool isStartGame { get; set; }

    /// <summary>The steps that the player has done of the running lesson.</summary>
    public static int stepTus { get; set; }

    private static (string, string) Level => ("Level", Text(GameSetting.Num_Levels != 0 ? GameSetting.Num_Levels : GameData.OnGetLevel(0)));

    private static (string, string)[] Place => [Level, ("Restaurant", Text(GameSetting.IDRestaurant)), ("WorldMap", Text(GameSetting.IDWorldMap))];

    private static (string, string) Internet => ("Internet", GameConstan.HasInternet() ? "True" : "False");

    private static string TimeSinceStart => (Clock.Time - timeStart).ToString("0.###", CultureInfo.InvariantCulture);

    /// <summary>The title is on the screen.</summary>
    public static void BeginStart()
    {
        (isStartGame, timeStart) = (true, Clock.Time);
        Send("StartVersion_" + Services.Device.AppVersion, null);
    }

    /// <summary>The title has done its work.</summary>
    public static void TrackCompleteScene() => Send("CompleteScene", null, ("SceneName", Scenes.Current.Name), ("TimeLoadScene", TimeSinceStart));

    /// <summary>Notes how long it took to the first map, if no level came before it.</summary>
    public static void TrackTimeOpenGameToMap() => SendStart("TimeOpenGameToMap");

    /// <summary>Notes how long it took to the first level, if no map came before it.</summary>
    public static void TrackTimeOpenGameToGP() => SendStart("TimeOpenGameToGP");

    /// <summary>Notes a step of a lesson in the first restaurant.</summary>
    public static void TrackTutorial()
    {
        if (GameSetting.IDRestaurant != 1) return;
        stepTus++;
        Send($"TutorialLevel_{GameSetting.Num_Levels}", null, ("step", Text(stepTus)), ("level", Level.Item2), ("Restaurant", Text(GameSetting.IDRestaurant)));
    }

    public static void TrackLevelStart() => SendLevel([], "Started");

    public static void TrackLevelComplete(Dictionary<string, string> param) => SendLevel(param, "Completed");

    public static void TrackLevelFail(Dictionary<string, string> param) => SendLevel(param, "Failed");

    private static void SendStart(string name)
    {
        if (!isStartGame) return;
        isStartGame = false;
        Send(name, null, Internet, ("Time", TimeSinceStart));
    }

    private static void SendLevel(Dictionary<string, string> param, string state)
    {
        var (restaurant, level) = (Text(GameSetting.IDRestaurant), $"Level{GameSetting.Num_Levels}");
        Send("Progression", null, ("Kind", state), ("Environment", "Restaurant" + restaurant), ("Stage", level));
        Send(level, param,
            ("Level", Text(GameSetting.Num_Levels)),
            ("Tier", Text(GameSetting.Tier_Level + 1)),
            ("Restaurant", restaurant),
            ("WorldMap", Text(GameSetting.IDWorldMap)),
            ("ModeLevel", GameSetting.HasClock ? "ModeTimes" : "ModeCus"),
            ("Upgrade", StoredSettings.GetText("upgr_res" + restaurant)),
            ("UsingBoostNofire", YesNo(GameSetting.isNofire)),
            ("UsingBoostDoubleCoin", YesNo(GameSetting.isDoubleCoin)),
            ("UsingBoostFaskcook", YesNo(GameSetting.isUsingFaskcook)),
            ("UsingBoostBoost11", YesNo(GameSetting.useBoost11)),
            ("UsingBoostBoost26", YesNo(GameSetting.useBoost26)),
            ("StateLevel", state));
    }

    // The event's own values replace those of the caller.
    private static void Send(string name, Dictionary<string, string>? param, params IEnumerable<(string Name, string Value)> own)
    {
        var all = new Dictionary<string, string>(param ?? []);
        foreach (var (key, value) in own) all[key] = value;
        Services.Analytics.Send(name, [.. all.Select(static value => (value.Key, (object)value.Value))]);
    }

    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);

    private static string YesNo(bool value) => value ? "Yes" : "No";

    [OnGameStart]
    private static void Reset() => (isStartGame, stepTus, timeStart) = (false, 0, 0);
}

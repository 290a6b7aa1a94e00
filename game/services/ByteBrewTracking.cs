namespace Talmoria;

/// <summary>Notes how levels begin and end, and which ads were watched.</summary>
public static partial class ByteBrewTracking
{
    public static void TrackLevelStart() => SendLevel([], "Started");

    public static void TrackLevelComplete(Dictionary<string, string> param) => SendLevel(param, "Completed");

    public static void TrackLevelFail(Dictionary<string, string> param) => SendLevel(param, "Failed");

    /// <summary>An ad was seen to its end.</summary>
    public static void TrackAdsRewardComplete(Dictionary<string, string>? param, string location) =>
        Services.Analytics.Send("CompleteAdsReward", ("Level", GameSetting.Num_Levels), ("Restaurant", GameSetting.IDRestaurant), ("WorldMap", GameSetting.IDWorldMap), ("Location", location));

    private static void SendLevel(Dictionary<string, string> param, string state) =>
        Services.Analytics.Send($"Level{GameSetting.Num_Levels}", [("StateLevel", state), .. param.Select(static value => (value.Key, (object)value.Value))]);
}

namespace Talmoria;

// How levels go.
public static partial class MyFirebaseTracking
{
    public static void TrackingGamewin() => SendEnd("GameWin");

    public static void TrackingGamewinExtra() => SendEnd("GameWinExtra");

    /// <summary>Notes a lost level and why: 1 the goal, 2 burnt food, 3 food in the bin, 4 a hungry guest.</summary>
    public static void TrackingGamelose(int typelose) => SendEnd("GameLose", ("typelose", typelose));

    public static void TrackingGameloseExtra(int typelose) => SendEnd("GameLoseExtra", ("typelose", typelose));

    /// <summary>Notes a guest who has got everything.</summary>
    public static void TrackServerCus(int map, int level, int orderIndex, string cus_order) => Services.Analytics.Send("ServerCus",
        ("level", $"{GameSetting.IDRestaurant}_{GameSetting.Tier_Level + 1}_{GameSetting.GetLevelTrackingFormat(level)}"),
        ("orderIndex", orderIndex),
        ("cus_order", cus_order));

    private static void SendEnd(string name, params IEnumerable<(string, object)> more) => Services.Analytics.Send(name,
    [
        ("level", GameSetting.GetLevelTrackingFormat(GameSetting.Num_Levels)),
        ("restaurant", GameSetting.IDRestaurant),
        ("dishes", GameSetting.Current_Dishes),
        ("likes", GameSetting.Current_Likes),
        ("coins", GameSetting.Current_Coins),
        .. more,
    ]);
}

namespace Talmoria;

/// <summary>The points of the current season.</summary>
public static partial class PointSeasonPass
{
    /// <summary>What winning a level brings at least.</summary>
    public const int PointGoc = 2;

    // What the marker of the shown tier holds behind the last one: on the way to the last gift, and half-way there.
    private const int OnWayToGift = 31;
    private const int NearGift = 32;

    public static int Point
    {
        get => Season.SSP_POINT;
        private set => Season.SSP_POINT = value;
    }

    private static DataSeasonPass Season => DataManager.GetInstance().GetCurrentSeasonPass();

    /// <summary>What was announced last is a gate that opens, and not just the way to the last gift.</summary>
    internal static bool IsTierAnnounced => Announced != OnWayToGift;

    // The tier that the player has been told of.
    private static int Announced
    {
        get => StoredSettings.GetInt(PlayerPrefKey.SSP_LEVEL_WHEN_STARTGAME);
        set => StoredSettings.SetInt(PlayerPrefKey.SSP_LEVEL_WHEN_STARTGAME, value);
    }

    private static LastGiftSSPData? Gift => ConnectDB.LasGiftSSPData.FirstOrDefault();

    /// <summary>Adds points; a tier that they reach is shown the next time that the season pass opens.</summary>
    public static void PlusPoint(int _PointPlus)
    {
        Point += _PointPlus;
        var (tier, announced) = (GetCurrentLevel(), Announced);
        var isNearGift = Gift is { } gift && GetCurrentPoint(tier + 1) >= gift.Point;
        if (tier > announced) Announced = tier;
        else if (tier == announced && Gift?.ID == tier + 1) Announced = isNearGift ? NearGift : OnWayToGift;
        else if (announced == OnWayToGift && isNearGift) Announced = NearGift;
        else return;
        SeasonPassControl.isUnlockNextLevel = true;
    }

    /// <summary>The tier that the points reach.</summary>
    public static int GetCurrentLevel() => ConnectDB.Season.TierAt(Point);

    /// <summary>The points that are left when all tiers before this one are paid.</summary>
    public static int GetCurrentPoint(int _Level) => Point - Enumerable.Range(0, Math.Max(0, _Level)).Sum(GetPoinLevel);

    /// <summary>The cost of a tier; what lies behind the last one costs as much as the last gift.</summary>
    private static int GetPoinLevel(int _level) => ConnectDB.SeasonPassData.TryGetValue(_level, out var tier) ? tier.Point : Gift?.Point ?? 0;
}

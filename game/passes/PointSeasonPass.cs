namespace Talmoria;

/// <summary>The points of the current season.</summary>
public static partial class PointSeasonPass
{
    /// <summary>What winning a level brings at least.</summary>
    public const int PointGoc = 2;

    private static DataSeasonPass Season => DataManager.GetInstance().GetCurrentSeasonPass();

    public static int Point
    {
        get => Season.GetInt(PlayerPrefKey.SSP_POINT);
        private set => Season.SetInt(PlayerPrefKey.SSP_POINT, value);
    }

    public static void PlusPoint(int _PointPlus) => Point += _PointPlus;

    /// <summary>The tier that the points reach; the first row costs nothing.</summary>
    public static int GetCurrentLevel()
    {
        var (tiers, left, tier) = (ConnectDB.SeasonPassData, Point, 0);
        while (tiers.TryGetValue(tier + 1, out var next) && left >= next.Point)
        {
            left -= next.Point;
            tier++;
        }
        return tier;
    }
}

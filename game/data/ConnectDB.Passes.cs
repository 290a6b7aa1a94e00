namespace Talmoria;

// The tiers of the season pass.
public static partial class ConnectDB
{
    public static Dictionary<int, SeasonPassItemData> SeasonPassData { get; private set; } = null!;

    public static List<LastGiftSSPData> LasGiftSSPData { get; private set; } = null!;

    public static void LoadSeasonPass(int id)
    {
        SeasonPassData = Json.Read<Dictionary<int, SeasonPassItemData>>(LoadFileJson($"SeasonPass{id}"), $"SeasonPass{id}");
        LasGiftSSPData = Json.Read<List<LastGiftSSPData>>(LoadFileJson($"SeasonPass_LastGift{id}"), $"SeasonPass_LastGift{id}");
    }

    [OnGameStart]
    private static void ResetPasses() => (SeasonPassData, LasGiftSSPData) = ([], []);
}

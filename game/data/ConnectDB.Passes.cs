namespace Talmoria;

// The tiers of a season pass, and what was left untaken when its season ended.
public static partial class ConnectDB
{
    private const string Taken = "CLAIMED";

    public static Dictionary<int, SeasonPassItemData> SeasonPassData { get; private set; } = null!;

    /// <summary>For each tier the kinds and amounts of its rewards: first the paid ones, then the free ones.</summary>
    public static Dictionary<int, List<Dictionary<int, int>>> SeasonPassRewardData { get; private set; } = null!;

    public static List<LastGiftSSPData> LasGiftSSPData { get; private set; } = null!;

    /// <summary>The kinds and amounts of all last gifts.</summary>
    public static Dictionary<int, int> LastGiftSSPReward { get; private set; } = null!;

    public static void LoadSeasonPass(int id)
    {
        SeasonPassData = Read<Dictionary<int, SeasonPassItemData>>($"SeasonPass{id}");
        SeasonPassRewardData = SeasonPassData.ToDictionary(static tier => tier.Key, static tier =>
            new List<Dictionary<int, int>> { Rewards(tier.Value.TypeRewardBuy, tier.Value.CountRewardBuy), Rewards(tier.Value.TypeRewardFree, tier.Value.CountRewardFree) });
        LasGiftSSPData = Read<List<LastGiftSSPData>>($"SeasonPass_LastGift{id}");
        LastGiftSSPReward = [];
        foreach (var gift in LasGiftSSPData)
        {
            foreach (var (kind, amount) in Rewards(gift.TypeReward, gift.CountReward)) LastGiftSSPReward.TryAdd(kind, amount);
        }
        SetLevelSSPFirstPlay();
    }

    /// <summary>Stores the tier that is reached now.</summary>
    public static void SetLevelSSPFirstPlay() => StoredSettings.SetInt(PlayerPrefKey.SSP_LEVEL_WHEN_STARTGAME, PointSeasonPass.GetCurrentLevel());

    /// <summary>Gives once what the player has earned but not taken in the season that is over.</summary>
    public static void AutoAddDataRewardSSPOutDate()
    {
        LoadSeasonPass(1);
        var data = DataManager.GetInstance();
        var season = data.GetDataSeasonPass(1);
        if (season.SSP_TIME_START.Length == 0 || season.SSP_CLAIMED_OUTTIME == "OK") return;
        if (season.IsRunning) return;
        var reached = PointSeasonPass.GetCurrentLevel();
        foreach (var (key, tier) in SeasonPassData.Where(tier => tier.Value.ID <= reached).OrderBy(static tier => tier.Key))
        {
            DataKey.DataSeasonPassKey.change_key = $"_{tier.ID}";
            if (season.SSP_PURCHASE == "OK" && season.SSP_CLAIM_BUY != Taken) Give(SeasonPassRewardData[key][0]);
            if (season.SSP_CLAIM_FREE != Taken) Give(SeasonPassRewardData[key][1]);
        }
        season.SSP_CLAIMED_OUTTIME = "OK";
    }

    private static void Give(Dictionary<int, int> rewards)
    {
        foreach (var (kind, amount) in rewards) Reward(kind, amount);
    }

    private static Dictionary<int, int> Rewards(string kinds, string amounts)
    {
        var rewards = new Dictionary<int, int>();
        foreach (var (kind, amount) in Numbers(kinds).Zip(Numbers(amounts))) rewards.TryAdd(kind, amount);
        return rewards;
    }

    [OnGameStart]
    private static void ResetPasses() => (SeasonPassData, SeasonPassRewardData, LasGiftSSPData, LastGiftSSPReward) = ([], [], [], []);
}

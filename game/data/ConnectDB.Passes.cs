namespace Talmoria;

// The tiers of the season that runs, and what was left untaken in those that are over.
public static partial class ConnectDB
{
    private const string Settled = "OK";
    private const string Untold = "Untold";

    private static SeasonTables? season;

    /// <summary>The tables of the season that runs now or ran last.</summary>
    public static SeasonTables Season =>
        DataManager.GetInstance().GetCurrentSeasonPass().ID_BUNDLE is var content && season?.Content == content ? season : season = SeasonTables.Of(content);

    public static Dictionary<int, SeasonPassItemData> SeasonPassData => Season.Tiers;

    /// <summary>For each tier the kinds and amounts of its rewards: first the paid ones, then the free ones.</summary>
    public static Dictionary<int, List<Dictionary<int, int>>> SeasonPassRewardData => Season.Rewards;

    public static List<LastGiftSSPData> LasGiftSSPData => Season.Gifts;

    /// <summary>The kinds and amounts of all last gifts.</summary>
    public static Dictionary<int, int> LastGiftSSPReward => Season.GiftRewards;

    public static void LoadSeasonPass(int id)
    {
        season = SeasonTables.Of(id);
        SetLevelSSPFirstPlay();
    }

    /// <summary>Stores the tier that is reached now.</summary>
    public static void SetLevelSSPFirstPlay() => StoredSettings.SetInt(PlayerPrefKey.SSP_LEVEL_WHEN_STARTGAME, PointSeasonPass.GetCurrentLevel());

    /// <summary>Gives once what the player has earned but not taken in seasons that are over, each by its own points and tables.</summary>
    public static void AutoAddDataRewardSSPOutDate()
    {
        var data = DataManager.GetInstance();
        foreach (var past in data.StartedSeasons.Where(static past => past is { SSP_CLAIMED_OUTTIME: not Settled, IsRunning: false })) DataSyncUtils.ByItself(() => Settle(past));
        data.FoldPasses();
        LoadSeasonPass(data.GetCurrentSeasonPass().ID_BUNDLE);
    }

    /// <summary>
    /// Hands over, once, what was given after the end of seasons and the player hasn't heard of yet: amounts of the same kind together, keepsakes one by one.
    /// Coins of another world wait until the player is back there.
    /// </summary>
    public static List<(REWARD_TYPE Type, int Quantity)> TakeLeftInSeasons()
    {
        var isHere = LeftInSeasons.ToLookup(static reward => reward.World == 0 || reward.World == GameSetting.IDWorldMap);
        if (isHere[true].Any()) DataSyncUtils.ByItself(() => LeftInSeasons = isHere[false]);
        return [.. isHere[true].GroupBy(static reward => (reward.Type, Keepsake: reward.Type is REWARD_TYPE.FrameGame or REWARD_TYPE.Avatar or REWARD_TYPE.Emoji ? reward.Quantity : 0))
            .Select(static alike => (alike.Key.Type, alike.Key.Keepsake > 0 ? alike.Key.Keepsake : alike.Sum(static reward => reward.Quantity)))];
    }

    // It is a part of the save that has got the rewards. Only coins belong to a world.
    private static IEnumerable<(REWARD_TYPE Type, int Quantity, int World)> LeftInSeasons
    {
        get => from reward in Json.Read<List<int[]>>(DataManager.GetDataModel().settledPasses.GetString(Untold) is { Length: > 0 } stored ? stored : "[]", Untold)
               where reward is [_, > 0, _]
               select ((REWARD_TYPE)reward[0], reward[1], reward[2]);
        set => DataManager.GetDataModel().settledPasses.SetString(Untold, Json.Write(value.Select(static reward => new[] { (int)reward.Type, reward.Quantity, reward.World }).ToList()));
    }

    // Each reward is marked as taken too: a clock that was wrong can bring a season back.
    private static void Settle(DataSeasonPass past)
    {
        var tables = SeasonTables.Of(past.ID_BUNDLE);
        if (!tables.IsComplete) return;
        var book = new SeasonBook(past, tables);
        List<(REWARD_TYPE Type, int Quantity)> given = [];
        for (var tier = 0; tier <= book.Tier; tier++)
        {
            if (book.HasPremium) given.AddRange(book.Take(tier, true, tables.RewardsOf(tier, true)));
            given.AddRange(book.Take(tier, false, tables.RewardsOf(tier, false)));
        }
        if (given.Count > 0) LeftInSeasons = LeftInSeasons.Concat(given.Select(static reward => (reward.Type, reward.Quantity, reward.Type == REWARD_TYPE.Coins ? GameSetting.IDWorldMap : 0)));
        past.SSP_CLAIMED_OUTTIME = Settled;
    }

    [OnGameStart]
    private static void ResetPasses() => season = null;
}

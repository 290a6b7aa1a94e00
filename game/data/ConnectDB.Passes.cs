namespace Talmoria;

// The tiers of the season that runs, and what was left untaken in those that are over.
public static partial class ConnectDB
{
    private const string Settled = "OK";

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
        ManagerHeart.Instance?.SetDefaultMaxHeart();
    }

    /// <summary>Stores the tier that is reached now.</summary>
    public static void SetLevelSSPFirstPlay() => StoredSettings.SetInt(PlayerPrefKey.SSP_LEVEL_WHEN_STARTGAME, PointSeasonPass.GetCurrentLevel());

    /// <summary>Gives once what the player has earned but not taken in seasons that are over, each by its own points and tables.</summary>
    public static void AutoAddDataRewardSSPOutDate()
    {
        var data = DataManager.GetInstance();
        // The current one may have gone on after a wrong clock had ended it.
        var current = data.GetCurrentSeasonPass();
        foreach (var past in data.StartedSeasons.Where(past => !past.IsRunning && (past.SSP_CLAIMED_OUTTIME != Settled || past == current))) DataSyncUtils.ByItself(() => Settle(past));
        data.FoldPasses();
        LoadSeasonPass(current.ID_BUNDLE);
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
        UntoldGifts.Note(given);
        past.SSP_CLAIMED_OUTTIME = Settled;
    }

    [OnGameStart]
    private static void ResetPasses() => season = null;
}

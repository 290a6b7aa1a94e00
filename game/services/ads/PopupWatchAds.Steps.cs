namespace Talmoria;

// The steps of a day. Its rewards are fixed when the player first looks at them; after every fifth video there is a rest.
public sealed partial class PopupWatchAds
{
    private const int StepsToRest = 5;
    private const int SegmentThatBeginsAnew = 4;

    /// <summary>The rewards by group of players.</summary>
    public static Dictionary<int, ItemRewardAdsMap> dicReward { get; set; } = null!;

    /// <summary>The tickets that were taken.</summary>
    public static int CountWatchAdsReward
    {
        get => StoredSettings.GetInt("CountWatchAdsReward");
        private set => StoredSettings.SetInt("CountWatchAdsReward", value);
    }

    /// <summary>When the last rest began.</summary>
    public static string TimeWatchAds
    {
        get => StoredSettings.GetText("TimeWatchAds");
        private set => StoredSettings.SetText("TimeWatchAds", value);
    }

    /// <summary>Whether a ticket is left for the player's group.</summary>
    public static bool HasNews => CountWatchAdsReward < (dicReward.GetValueOrDefault(GameSetting.LoadTypeAds())?.NumStep ?? 0);

    /// <summary>Whether a ticket can be had now.</summary>
    public static bool IsOpen
    {
        get
        {
            BeginDay();
            return CanWatch;
        }
    }

    /// <summary>One group of players sees no button while it rests after the last ticket.</summary>
    public static bool IsOn => GameSetting.LoadTypeAds() != SegmentThatBeginsAnew || HasNews || Rest <= TimeSpan.Zero;

    private static string DayLogin
    {
        get => StoredSettings.GetText("DayLogin");
        set => StoredSettings.SetText("DayLogin", value);
    }

    private static string Data
    {
        get => StoredSettings.GetText("Data");
        set => StoredSettings.SetText("Data", value);
    }

    private static ItemRewardAdsMap Row => Data.Length > 0 ? Json.Read<ItemRewardAdsMap>(Data, "the tickets of the day") : new ItemRewardAdsMap();

    private static List<(REWARD_TYPE Type, int Quantity)> Rewards
    {
        get
        {
            var row = Row;
            if (row.NumStep == 0) return [];
            return [.. RewardList.Read(row.LstIDReward, row.LstNumReward, "a list of tickets").Take(row.NumStep).Select(RewardList.Usable)];
        }
    }

    private static bool CanWatch => CountWatchAdsReward < Rewards.Count && Rest <= TimeSpan.Zero;

    private static TimeSpan Rest => Moments.Left(TimeWatchAds, TimeSpan.FromMinutes(Row.TimeRest), TimeUtils.StableServerTime);

    private static TimeSpan DayLeft => Moments.Read(DayLogin, TimeUtils.StableServerTime)?.Date.AddDays(1) - TimeUtils.StableServerTime ?? TimeSpan.Zero;

    /// <summary>Forgets the day and its tickets.</summary>
    public static void ResetData()
    {
        DayLogin = Data = TimeWatchAds = "";
        CountWatchAdsReward = 0;
    }

    /// <summary>Lets the group that may do so begin again after the rest.</summary>
    public static void BeginAnew()
    {
        if (GameSetting.LoadTypeAds() == SegmentThatBeginsAnew && !HasNews && TimeWatchAds.Length > 0 && Rest <= TimeSpan.Zero) ResetData();
    }

    private static void BeginDay()
    {
        if (Moments.Read(DayLogin, TimeUtils.StableServerTime)?.Date != TimeUtils.StableServerTime.Date) ResetData();
        if (DayLogin.Length == 0) DayLogin = GameSetting.ConvertTimeToString(TimeUtils.StableServerTime);
        if (dicReward.Count == 0) ConnectDB.LoadRewardAdsMap();
        if (Data.Length == 0 && dicReward.TryGetValue(GameSetting.LoadTypeAds(), out var row)) Data = Json.Write(row);
    }

    private static (REWARD_TYPE Type, int Quantity) TakeStep()
    {
        var reward = Rewards[CountWatchAdsReward];
        CountWatchAdsReward++;
        if (CountWatchAdsReward % StepsToRest == 0) TimeWatchAds = GameSetting.ConvertTimeToString(TimeUtils.StableServerTime);
        return reward;
    }

    [OnGameStart]
    private static void Reset() => dicReward = [];
}

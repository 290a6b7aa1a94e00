using System.Globalization;

namespace Talmoria;

// The days go by the server's clock. Whoever misses one begins again with the first.
public sealed partial class DailyBonusController
{
    private const int Days = 7;
    private const int DoubleOffer = 10;
    private const string Broken = "DailyBonusBroken";

    /// <summary>The server's time is told anew now and then, and may fall behind a little.</summary>
    private static readonly TimeSpan UsualDrift = TimeSpan.FromMinutes(1);

    private static DateTime greeted;

    /// <summary>What each of the seven days brings.</summary>
    public static int[] CoinDaily { get; set; } = null!;

    public static int[] GemDaily { get; set; } = null!;

    public static int[] intHeartDaily { get; set; } = null!;

    public static int[] BoostDaily { get; set; } = null!;

    /// <summary>Whether a bonus waits for the player.</summary>
    public static bool IsDue => GameData.OnGetLevel(1) >= GameSetting.LEVEL_UNLOCK_DAILYBONUS && !IsClaimedToday;

    // Once a day; then its button waits.
    [MapPopup(MapMoment.Greeting, 30)]
    private static bool Greet()
    {
        var today = TimeUtils.StableServerTime.Date;
        if (!IsDue || greeted == today) return false;
        greeted = today;
        UIController.Instance?.InitDailyBonus();
        return true;
    }

    [OnGameStart(OfPlayer = true)]
    private static void ResetDays() => greeted = default;

    private static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    // A damaged time bars nobody from the bonus.
    private static bool IsClaimedToday => LastClaim != null && CheckTimeLogin() < 1;

    private static DateTime? LastClaim => MetAt(Row.LastClaim);

    // What a wrong clock has dated ahead still counts from there when its day has come: that day has a bonus of its own.
    private static DateTime? MetAt(string claim)
    {
        var now = TimeUtils.StableServerTime;
        return now - Moments.Since(claim, now);
    }

    /// <summary>When the last bonus was claimed, and the day that comes next. A row that was broken off while the clock was a day ahead goes on.</summary>
    private static (string LastClaim, int Day) Row => BrokenRow ?? (Wallet.TimeLoginGame, StoredSettings.GetInt(PlayerPrefKey.DAILY_BONUS, 1));

    private static (string LastClaim, int Day)? BrokenRow =>
        StoredSettings.GetText(Broken) is { Length: > 0 } stored && stored.Split('|') is [var at, var last, var next]
            && at == Wallet.TimeLoginGame && int.TryParse(next, CultureInfo.InvariantCulture, out var day)
            && GameSetting.TryParseExactFormat(at, out var moment) && MetAt(at) is { } met && moment.Date > met.Date && moment > met + UsualDrift
            ? (last, day) : null;

    /// <summary>The days since the last bonus was claimed; in a new year the days of that year.</summary>
    public static int CheckTimeLogin()
    {
        if (LastClaim is not { } last) return 0;
        var now = TimeUtils.StableServerTime;
        return now.Year > last.Year ? now.DayOfYear : now.DayOfYear - last.DayOfYear;
    }

    /// <summary>What a day brings, times the given number.</summary>
    public static List<(REWARD_TYPE Type, int Quantity)> RewardsOf(int day, int times = 1)
    {
        var index = day - 1;
        List<(REWARD_TYPE Type, int Quantity)> rewards =
        [
            (REWARD_TYPE.Coins, CoinDaily[index]), (REWARD_TYPE.Gems, GemDaily[index]), (REWARD_TYPE.HeartIntiny, intHeartDaily[index]),
            ((REWARD_TYPE)BoostDaily[index], Math.Min(1, BoostDaily[index])),
        ];
        return [.. rewards.Where(static reward => reward.Quantity > 0).Select(reward => (reward.Type, reward.Quantity * times))];
    }

    private static bool HasMissedDays => CheckTimeLogin() > 1;

    private static int NextDay => HasMissedDays ? 1 : Math.Clamp(Row.Day, 1, Days);

    private static List<(REWARD_TYPE Type, int Quantity)> Claim(int day, int times)
    {
        const string Source = "DAILY_BONUS_CLAIM";
        var grant = new RewardGrant(Source, boosterSource: Source).Give(RewardsOf(day, times));
        var now = GameSetting.ConvertTimeToString(TimeUtils.StableServerTime);
        if (HasMissedDays) StoredSettings.SetText(Broken, $"{now}|{Row.LastClaim}|{Row.Day}");
        Wallet.TimeLoginGame = now;
        StoredSettings.SetInt(PlayerPrefKey.DAILY_BONUS, day % Days + 1);
        StoredSettings.Flush();
        return grant.Given;
    }

    [OnGameStart]
    private static void Reset() => (CoinDaily, GemDaily, intHeartDaily, BoostDaily) = (new int[Days], new int[Days], new int[Days], new int[Days]);
}

namespace Talmoria;

// The tasks of a day: one of each group, drawn at midnight, and three chests for those whose reward was taken.
public sealed partial class DailyTaskController
{
    public const int Tasks = 8;

    private const string DayEnd = PlayerPrefKey.COUNT_TIME_DAILYTASK;
    private const string Drawn = PlayerPrefKey.RANDOM_DAILY;
    private const string GiftSet = PlayerPrefKey.DAILY_TASK_GIFT;

    /// <summary>How many rewards open each chest.</summary>
    private static readonly int[] Thresholds = [2, 4, Tasks];

    /// <summary>The time until there are new tasks.</summary>
    public static TimeSpan Left => Moments.Until(StoredSettings.GetText(DayEnd), Clock.Now);

    /// <summary>Whether the tasks are those of a day that is over.</summary>
    public static bool IsOver => StoredSettings.Has(DayEnd) && Left <= TimeSpan.Zero;

    /// <summary>Whether a reward or a chest can be taken.</summary>
    public static bool HasNews => GameSetting.LstDailyObj.Exists(static task => task.perDone >= 1) || Enumerable.Range(0, Thresholds.Length).Any(CanClaimGift);

    private static int Claimed => GameSetting.LstDailyObj.Count(static task => task.perDone < 0);

    /// <summary>Ends the day when it is over, and draws the tasks of the new one.</summary>
    public static void CheckDay()
    {
        if (IsOver) ResetData();
        CheckRandomDaily();
    }

    /// <summary>Gives a group another task than the present one; false when it has none.</summary>
    public static bool Replace(int group)
    {
        var tasks = ConnectDB._tableDailyTask[group];
        var present = GameSetting.PlaceOfDailyTask(group, tasks);
        if (tasks.Count < 2) return false;
        var next = (present + 1) % tasks.Count;
        foreach (var task in new[] { present, next }) StoredSettings.Delete(PlayerPrefKey.SCORE_TASK + tasks[task].IdTask);
        StoredSettings.SetInt(PlayerPrefKey.SHOW_DAILY_TASK + group, next + 1);
        GameSetting.OnSetdataDailyTask();
        return true;
    }

    private static string ClaimOf(int chest) => $"{PlayerPrefKey.CLAIM_GIFT_DAILYTASK}{chest}";

    private static bool CanClaimGift(int chest) => Claimed >= Thresholds[chest] && !StoredSettings.Has(ClaimOf(chest));

    /// <summary>What is in a chest.</summary>
    private static List<(REWARD_TYPE Type, int Quantity)> LoadDataGift(int chest)
    {
        if (ConnectDB._tableGiftDailyTask.GetValueOrDefault(StoredSettings.GetInt(GiftSet))?.ElementAtOrDefault(chest) is not { } gift) return [];
        return [.. RewardList.Of([gift.Type1, gift.TypeBoost1, gift.TypeBoost2], [gift.Num1, gift.Numboost1, gift.Numboost2]).Where(static reward => reward.Type >= 0)];
    }

    private static void ResetData()
    {
        foreach (var key in new[] { Drawn, GiftSet, PlayerPrefKey.DAILYTASK_NUM_WATCHED_F5 }) StoredSettings.Delete(key);
        foreach (var (group, tasks) in ConnectDB._tableDailyTask)
        {
            StoredSettings.Delete(PlayerPrefKey.SHOW_DAILY_TASK + group);
            foreach (var task in tasks)
            {
                StoredSettings.Delete(PlayerPrefKey.SCORE_TASK + task.IdTask);
                StoredSettings.Delete(PlayerPrefKey.DONE_DAILY_TASK + task.IdTask);
            }
        }
        for (var chest = 0; chest < Thresholds.Length; chest++) StoredSettings.Delete(ClaimOf(chest));
    }

    private static void CheckRandomDaily()
    {
        if (!StoredSettings.Has(Drawn))
        {
            StoredSettings.SetInt(GiftSet, Chance.Range(1, ConnectDB._tableGiftDailyTask.Count + 1));
            foreach (var (group, tasks) in ConnectDB._tableDailyTask)
            {
                if (!StoredSettings.Has(PlayerPrefKey.SHOW_DAILY_TASK + group)) StoredSettings.SetInt(PlayerPrefKey.SHOW_DAILY_TASK + group, Chance.Range(1, tasks.Count + 1));
            }
            StoredSettings.SetText(DayEnd, Moments.End(DateTimeUtils.GetTomorrowTimeStamp(), Clock.Now));
            StoredSettings.SetText(Drawn, "Ok");
        }
        GameSetting.OnSetdataDailyTask();
    }
}

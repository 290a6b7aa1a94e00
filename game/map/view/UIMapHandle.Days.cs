namespace Talmoria;

// What begins anew with a day, even when nobody opens it.
public sealed partial class UIMapHandle
{
    private const string TaskDayEnd = PlayerPrefKey.COUNT_TIME_DAILYTASK;
    private const string TasksDrawn = PlayerPrefKey.RANDOM_DAILY;
    private const string TaskGift = PlayerPrefKey.DAILY_TASK_GIFT;
    private const string PlayDay = PlayerPrefKey.TIME_PLAY;
    private const int TaskGifts = 3;

    /// <summary>Ends the day of the daily tasks when it is over, and draws the tasks of the new one.</summary>
    public void CheckTimeDailyTask()
    {
        if (GameSetting.TryParseExactFormat(StoredSettings.GetText(TaskDayEnd), out var end) && end <= Clock.Now) ResetDataDaily();
        CheckRandomDaily();
    }

    /// <summary>Counts the days on which the player came here.</summary>
    public void OnCheckTimePlay()
    {
        var stored = StoredSettings.GetText(PlayDay);
        if (stored.Length > 0 && (!GameSetting.TryParseExactFormat(stored, out var start) || Clock.Now - start < TimeSpan.FromDays(1))) return;
        StoredSettings.SetText(PlayDay, GameSetting.ConvertTimeToString(Clock.Now));
        DataManager.GetInstance().GetDataAchievement().AddScoreAchiment(1, 1);
    }

    private static void ResetDataDaily()
    {
        StoredSettings.Delete(TasksDrawn);
        StoredSettings.Delete(PlayerPrefKey.DAILYTASK_NUM_WATCHED_F5);
        foreach (var (group, tasks) in GameSetting.lstTaskAllGroup)
        {
            StoredSettings.Delete(PlayerPrefKey.SHOW_DAILY_TASK + group);
            foreach (var task in tasks)
            {
                StoredSettings.Delete(PlayerPrefKey.SCORE_TASK + task.idTask);
                StoredSettings.Delete(PlayerPrefKey.DONE_DAILY_TASK + task.idTask);
            }
        }
        StoredSettings.Delete(TaskGift);
        for (var gift = 0; gift < TaskGifts; gift++) StoredSettings.Delete($"CLAIM_GIFT_DAILYTASK{gift}");
    }

    private static void CheckRandomDaily()
    {
        if (!StoredSettings.Has(TasksDrawn))
        {
            StoredSettings.SetInt(TaskGift, Chance.Range(1, ConnectDB._tableGiftDailyTask.Count + 1));
            foreach (var (group, tasks) in GameSetting.lstTaskAllGroup)
            {
                if (!StoredSettings.Has(PlayerPrefKey.SHOW_DAILY_TASK + group)) StoredSettings.SetInt(PlayerPrefKey.SHOW_DAILY_TASK + group, Chance.Range(1, tasks.Count + 1));
            }
            StoredSettings.SetText(TaskDayEnd, GameSetting.ConvertTimeToString(DateTimeUtils.GetTomorrowTimeStamp()));
            StoredSettings.SetText(TasksDrawn, "Ok");
        }
        GameSetting.OnSetdataDailyTask();
    }
}

namespace Talmoria;

// The tasks of the day.
public static partial class GameSetting
{
    /// <summary>The tasks of today, the most advanced first and those whose reward was taken last.</summary>
    public static List<DailyTaskObj> LstDailyObj { get; set; } = null!;

    /// <summary>The player's country pays another price for a new task.</summary>
    public static bool CountryAds { get; set; }

    /// <summary>Lists the tasks of today with what is done of them.</summary>
    public static void OnSetdataDailyTask() =>
        LstDailyObj = [.. ConnectDB._tableDailyTask.OrderBy(static group => group.Key).Select(static group => TaskOf(group.Key, group.Value)).OfType<DailyTaskObj>().OrderByDescending(static task => task.perDone)];

    public static int GetScoreDailyTask(int idTask) => StoredSettings.GetInt(PlayerPrefKey.SCORE_TASK + idTask);

    /// <summary>Counts something for a daily task, once the player has daily tasks.</summary>
    public static void AddScoreDailyTask(int idTask, int number)
    {
        if (GameData.OnGetLevel(1) < LevelUnlockDailyTask) return;
        // Midnight may have passed since the map was opened. The window of the tasks notices that by itself, and shows the new ones.
        if (DailyTaskController.intance == null && DailyTaskController.IsOver) DailyTaskController.CheckDay();
        // What is taken back may have counted for yesterday.
        StoredSettings.SetInt(PlayerPrefKey.SCORE_TASK + idTask, Math.Max(0, GetScoreDailyTask(idTask) + number));
        OnSetdataDailyTask();
        ButtonMap.Instance?.CheckShowNoticeDailyTask();
    }

    /// <summary>The place of a group's task; -1 while none is drawn. The stored number counts from 1, and the group may have had more tasks when it was drawn.</summary>
    public static int PlaceOfDailyTask(int group, List<TableDailyTask> tasks) => Math.Min(StoredSettings.GetInt(PlayerPrefKey.SHOW_DAILY_TASK + group), tasks.Count) - 1;

    private static DailyTaskObj? TaskOf(int group, List<TableDailyTask> tasks)
    {
        var chosen = PlaceOfDailyTask(group, tasks);
        if (chosen < 0) return null;
        var task = tasks[chosen];
        var score = GetScoreDailyTask(task.IdTask);
        return new DailyTaskObj
        {
            group = group,
            idTask = task.IdTask,
            Goal = task.Goal,
            Metal = task.RewardMedal,
            rewardType = task.RewardType,
            numReward = task.RewardNum,
            scoreCurrent = score,
            perDone = StoredSettings.Has(PlayerPrefKey.DONE_DAILY_TASK + task.IdTask) ? -1 : (float)score / Math.Max(1, task.Goal),
        };
    }

    [OnGameStart]
    private static void ResetDailyTasks() => (LstDailyObj, CountryAds) = ([], false);
}

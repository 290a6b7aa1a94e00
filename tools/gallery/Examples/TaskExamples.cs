namespace Talmoria.Gallery;

/// <summary>The tasks of the day on their way.</summary>
internal static class TaskExamples
{
    [Example(typeof(DailyTaskController), "Half done")]
    private static void HalfDone(GameObject popup)
    {
        Begin(popup);
        for (var i = 0; i < GameSetting.LstDailyObj.Count; i++)
        {
            var task = GameSetting.LstDailyObj[i];
            StoredSettings.SetInt(PlayerPrefKey.SCORE_TASK + task.idTask, i < 5 ? task.Goal : task.Goal / 2);
            if (i < 4) StoredSettings.SetText(PlayerPrefKey.DONE_DAILY_TASK + task.idTask, "ok");
        }
        StoredSettings.SetText($"{PlayerPrefKey.CLAIM_GIFT_DAILYTASK}0", "Ok");
    }

    [Example(typeof(DailyTaskController), "New")]
    private static void Begin(GameObject popup)
    {
        ConnectDB.LoadDataGame();
        GameSetting.SetTutorial(PlayerPrefKey.TUTORIAL_DAILYTASK, 1);
        DailyTaskController.CheckDay();
    }
}

namespace Talmoria;

public static partial class GameSetting
{
    /// <summary>Counts something for a daily task.</summary>
    public static void AddScoreDailyTask(int id, int score) => StoredSettings.SetInt($"DailyTask{id}", StoredSettings.GetInt($"DailyTask{id}") + score);
}

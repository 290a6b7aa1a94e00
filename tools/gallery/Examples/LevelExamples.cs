namespace Talmoria.Gallery;

/// <summary>What levels can ask for.</summary>
internal static class LevelExamples
{
    [Example(typeof(GoalController), "Coins")]
    private static void Coins(GameObject _) => Ask(1, 0, 0, 240, 8);

    [Example(typeof(GoalController), "Dishes in time, nothing burnt")]
    private static void Dishes(GameObject _) => Ask(2, 1, 2, 30, 90);

    private static void Ask(int type, int mode, int condition, int goal, int limit)
    {
        GameSetting.GoTo(1, 2);
        GameSetting.Num_Levels = 24;
        (GameSetting.Type_Level, GameSetting.Mode_Level, GameSetting.Condition_Level) = (type, mode, condition);
        (GameSetting.GOAL, GameSetting.CacheTarget) = (goal, limit);
    }
}

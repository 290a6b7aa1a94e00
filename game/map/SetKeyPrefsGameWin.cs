namespace Talmoria;

/// <summary>Writes down what a won level brings besides coins and gems.</summary>
public static partial class SetKeyPrefsGameWin
{
    /// <summary>Gives the star, the key and the card of a stage, and opens the next level.</summary>
    public static void SetKeyPrefs(int _levelStage, int _maxLevelWorld)
    {
        var (world, level, data) = (GameSetting.IDWorldMap, GameSetting.Num_Levels, DataManager.GetInstance());
        if (!GameSetting.isPlayLevelExtra)
        {
            if (_levelStage == ConnectDB.GetKeyLevel(level, world))
            {
                GameSetting.isShowKey = true;
                data.AddWorldmapKeys(world, 1);
                GameSetting.AddScoreDailyTask(18, 1);
            }
            if (_levelStage == ConnectDB.GetCardLevel(level, world))
            {
                GameSetting.isShowCard = true;
                GameSetting.AddScoreDailyTask(17, 1);
                GameSetting.AddScoreDailyTask(16, 1);
                data.m_DataCurrency.TotalCard++;
            }
            data.m_DataCurrency.TotalStars++;
        }
        data.SetLevelStage(world, level, _levelStage);
        var next = Math.Min(level + 1, LastLevelOf(world) ?? _maxLevelWorld);
        if (GameData.OnGetLevel(0) < next) GameData.OnSetLevelUnlock(0, next);
    }

    private static int? LastLevelOf(int world) => world switch
    {
        1 => 90,
        2 => 130,
        _ => null,
    };
}

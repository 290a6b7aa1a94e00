namespace Talmoria;

public sealed partial class PauseGameControll
{
    private const string Done = "OK";
    private const int StageOfExtraJobs = 4;

    /// <summary>Asks before the level is left.</summary>
    public void ClickBackMap()
    {
        GameObject.SetActive(false);
        UIGameplayManager.Instance?.onShowWarningPause();
    }

    /// <summary>Leaves the running level, which costs a heart.</summary>
    public static void BackWorldMap()
    {
        GameSetting.UnPauseGame();
        GameSetting.isNofire = GameSetting.isDoubleCoin = GameSetting.isUsingFaskcook = GameSetting.useBoost11 = GameSetting.useBoost26 = false;
        GameSetting.ResetAddScoreBoost();
        GameSetting.Num_LevelsTmp = GameSetting.Num_Levels;
        var data = DataManager.GetInstance();
        var stage = GameSetting.isPlayLevelExtra ? StageOfExtraJobs : data.GetLevelStage(GameSetting.IDWorldMap, GameSetting.Num_Levels);
        data.GetCurrentBonusPass().BONUSPASS_SET_POINT_LEVEL(GameSetting.Num_Levels, stage + 1);
        AddScoreFoodFest.FallBack();
        if (!GameSetting.CheckImmortalHeart())
        {
            if (data.m_DataCurrency.TimeHeart.Length == 0) data.m_DataCurrency.TimeHeart = GameSetting.ConvertTimeToString(Clock.UtcNow);
            GameConstan.AddHeart(-1, false);
        }
        SetKeySeasonPass(data.GetCurrentSeasonPass());
        GameSetting.Num_Levels = GameData.OnGetLevel(0);
        UIGameplayManager.Instance?.CheckBackMap();
    }

    // For the season pass a level that was left counts as lost.
    private static void SetKeySeasonPass(DataSeasonPass season)
    {
        GameManage.UseLevelKey();
        if (season.SSP_FIRST_PLAY_LEVEL == Done && season.SSP_WIN_FIRST != Done && season.SSP_LOSE_FIRST != Done)
        {
            season.SSP_LOSE_FIRST = Done;
            GameManage.ResultLoseFirst();
        }
        if (season.SSP_SECOND_PLAYER_LEVEL == Done && season.SSP_WIN_SECOND != Done && season.SSP_LOSE_SECOND != Done)
        {
            season.SSP_LOSE_SECOND = Done;
            GameManage.ResultLoseSecond();
        }
    }
}

namespace Talmoria;

public sealed partial class PauseGameControll
{
    /// <summary>Asks before the level is left.</summary>
    public void ClickBackMap()
    {
        AudioManage.instance.PlayButtonClick();
        HidePause();
        UIGameplayManager.Instance?.onShowWarningPause();
        ForgetSteps();
    }

    /// <summary>Begins the level anew. What was chosen for it doesn't count again; only what costs nothing now is there at once.</summary>
    public void ResetGame()
    {
        AudioManage.instance.PlayButtonClick();
        GameManage.Instance?.StopCountTimes();
        GameSetting.DestroyAllCus();
        ForgetSteps();
        GameSetting.PlayAllAudio();
        GameSetting.EnterLevelState(LevelState.Left);
        PlayBooster.ChooseNone();
        LevelStart.Begin();
    }

    /// <summary>Leaves the running level, which costs a heart.</summary>
    public static void BackWorldMap()
    {
        GameSetting.EnterLevelState(LevelState.Left);
        GameSetting.Num_LevelsTmp = GameSetting.Num_Levels;
        GameManage.LowerBonusBudget();
        AddScoreFoodFest.FallBack();
        if (!GameSetting.CheckImmortalHeart()) GameConstan.AddHeart(-1, false);
        SetKeySeasonPass(GameManage.PlayedInSeason);
        if (GameData.OnGetLevel(0) < 1) GameData.OnSetLevelUnlock(0, 1);
        GameSetting.Num_Levels = GameData.OnGetLevel(0);
        UIGameplayManager.Instance?.CheckBackMap();
    }

    // For the season pass a level that was left counts as lost.
    private static void SetKeySeasonPass(SeasonLevel level)
    {
        if (level is { SSP_FIRST_PLAY_LEVEL: true, SSP_WIN_FIRST: false, SSP_LOSE_FIRST: false })
        {
            level.SSP_LOSE_FIRST = true;
            GameManage.ResultLoseFirst();
        }
        if (level is { SSP_SECOND_PLAYER_LEVEL: true, HasSecondResult: false })
        {
            level.SSP_LOSE_SECOND = true;
            GameManage.ResultLoseSecond();
        }
    }
}

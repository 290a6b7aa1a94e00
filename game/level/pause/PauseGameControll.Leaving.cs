namespace Talmoria;

public sealed partial class PauseGameControll
{
    private const string Done = "OK";

    /// <summary>Asks before the level is left; one that is won is finished instead.</summary>
    public void ClickBackMap()
    {
        AudioManage.instance.PlayButtonClick();
        HidePause();
        if (GameManage.Instance is { CanFinish: true }) UIGameplayManager.Instance?.onShowFinish();
        else UIGameplayManager.Instance?.onShowWarningPause();
        ForgetSteps();
    }

    /// <summary>Begins the level anew. What was chosen for it doesn't count again; only what costs nothing now is there at once.</summary>
    public void ResetGame()
    {
        AudioManage.instance.PlayButtonClick();
        GameManage.EndFirstPlay();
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
        if (GameSetting.CostsHeart) GameConstan.AddHeart(-1, false);
        GameSetting.EnterLevelState(LevelState.Left);
        GameSetting.Num_LevelsTmp = GameSetting.Num_Levels;
        var data = DataManager.GetInstance();
        GameManage.LowerBonusBudget();
        AddScoreFoodFest.FallBack();
        SetKeySeasonPass(data.GetCurrentSeasonPass());
        if (GameData.OnGetLevel(0) < 1) GameData.OnSetLevelUnlock(0, 1);
        GameSetting.Num_Levels = GameData.OnGetLevel(0);
        UIGameplayManager.Instance?.CheckBackMap();
    }

    // For the season pass a level that was left counts as lost.
    private static void SetKeySeasonPass(DataSeasonPass season)
    {
        GameManage.UseLevelKey();
        GameManage.EndFirstPlay();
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

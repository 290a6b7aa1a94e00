namespace Talmoria;

// When the passes open by themselves.
public sealed partial class UIMapHandle
{
    private static bool hasGreetedWithSeason;
    private static bool hasGreetedWithBonusPass;
    private static bool hasMetPass;

    /// <summary>Shows the season to somebody who has just opened the game, once.</summary>
    [MapPopup(MapMoment.AfterAbsence, 30)]
    [MapPopup(MapMoment.DrawnEvent)]
    public static bool CheckShowSSPLogin() => !hasGreetedWithSeason && (hasGreetedWithSeason = ShowSeason());

    /// <summary>Shows a tier that the last level has reached.</summary>
    [MapPopup(MapMoment.EventAfterLevel, 100)]
    public static bool CheckShowSSP() => SeasonPassControl.isUnlockNextLevel && ShowSeason();

    /// <summary>Shows the bonus pass to somebody who has just opened the game, once.</summary>
    [MapPopup(MapMoment.AfterAbsence, 40)]
    [MapPopup(MapMoment.DrawnEvent)]
    public static bool CheckShowBonusPassLogin() => !hasGreetedWithBonusPass && (hasGreetedWithBonusPass = ShowBonusPass());

    /// <summary>Shows a new bonus pass, and tiers that the last level has reached.</summary>
    [MapPopup(MapMoment.EventAfterLevel, 110)]
    public static bool CheckShowBonusPass()
    {
        var pass = DataManager.GetInstance().GetCurrentBonusPass();
        return (pass.OPENBONUSPASS == 0 || BonusPassController.Level > pass.LevelUnlockBonusPass) && ShowBonusPass();
    }

    [MapPopup(MapMoment.News)]
    private static bool ShowRewardsOfLastSeason()
    {
        var given = ConnectDB.TakeLeftInSeasons();
        BoxReward2020.Present(given);
        return given.Count > 0;
    }

    private static bool ShowSeason()
    {
        if (GameData.OnGetLevel(1) < GameSetting.LEVEL_UNLOCK_SSP || !GameManage.CanEarnForSeason || !MayMeet(TypeMoreTutorial.TutorialSSP)) return false;
        UIController.Instance?.InitSSP();
        return true;
    }

    private static bool ShowBonusPass()
    {
        if (GameData.OnGetLevel(1) < GameSetting.LEVEL_UNLOCK_BONUSPASS || BonusPassController.Left <= TimeSpan.Zero || !MayMeet(TypeMoreTutorial.TutorialBNP)) return false;
        UIController.Instance?.InitBonusPass();
        return true;
    }

    // One pass that is new to the player is enough until the game is started again.
    private static bool MayMeet(TypeMoreTutorial lesson) => !MoreTutorialBase.CanBegin(lesson) || !hasMetPass && (hasMetPass = true);

    [OnGameStart]
    private static void ResetPasses() => hasGreetedWithSeason = hasGreetedWithBonusPass = hasMetPass = false;
}

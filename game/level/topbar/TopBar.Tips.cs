using System.Globalization;

namespace Talmoria;

// A sentence below the bar when something first matters. The level goes on, and a tap takes the sentence away.
public sealed partial class TopBar
{
    private const int LikesGoal = 3;
    private const float TipTime = 3;
    private const string HowToEarnLikes = "Tips/Tip9";

    private const float TipHeight = -84;

    /// <summary>The combo is so near to the screen's edge that its sentence begins a little beside it.</summary>
    private const float BesideCombo = 20;

    /// <summary>Why the player should care for likes, when that is the goal for the first time in this level.</summary>
    public void TellGoal()
    {
        if (GameSetting.Type_Level == LikesGoal && DataManager.GetInstance().GetLevelStage(GameSetting.IDWorldMap, GameSetting.Num_Levels) == 0) Tell(iconCoins.GameObject, Localization.Translate(HowToEarnLikes));
    }

    /// <summary>A like was lost. When too few are left for the goal, the player hears so at once.</summary>
    public void TellLostLike()
    {
        if (GameManage.Instance is not { } level || GameSetting.Mode_Level == 1) return;
        var possible = GameSetting.Current_Likes + level.CusNum_Level + level.lstBar.Count(static seat => seat.ObjCustomerCurrent is { isFlyLike: false } guest && Alive(guest) && guest.StatusObj.TimeLest.MaxLike > 0);
        if (possible == GameSetting.GOAL - 1) Tell(iconCoins.GameObject, $"{LikesWanted} {Localization.Translate(HowToEarnLikes)}");
    }

    private static string LikesWanted => string.Format(CultureInfo.InvariantCulture, Localization.Translate("Levscreen3"), GameSetting.GOAL);

    private void TellFirstCombo()
    {
        if (DataManager.GetInstance().GetDataAchievement().GetScoreAchiment(Achievements[0]) == 0) Tell(objCombo, Localization.Translate("Tips/Tip2"), BesideCombo);
    }

    private static void Tell(GameObject control, string text, float x = 0)
    {
        if (UIWarningHandle.Instance == null) UIController.Instance?.InitPopupWarning(2, control, text, new Vector2(x, TipHeight), TipTime);
    }
}

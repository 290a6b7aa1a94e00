using System.Globalization;

namespace Talmoria;

/// <summary>Knows what to tell when something first matters in a level.</summary>
public sealed class LevelAdvice : Component
{
    private const int FirstCombo = 4;
    private const int LongWait = 7;

    /// <summary>Before, one guest at a time comes, and later there are better ovens.</summary>
    private const int FirstLevelToCookAhead = 3;
    private const int LastLevelToCookAhead = 6;
    private const int FewDishes = 3;
    private const string LikesPicture = "ui/level/goal_likes";

    private bool hasToldCombo;

    /// <summary>Where it's told.</summary>
    public TipBubble Bubble { get; private set; } = null!;

    /// <summary>The sentence that is told now.</summary>
    public string? Tip => Bubble.Text;

    private static string LikesWanted => string.Format(CultureInfo.InvariantCulture, Localization.Translate("Levscreen3"), GameSetting.GOAL);

    public static LevelAdvice AddTo(GameObject place) => place.Add<LevelAdvice>(advice => advice.Bubble = TipBubble.AddTo(place));

    /// <summary>The rule of a level that is played for the first time, or how likes are earned where they are its goal. A lesson of the level comes first.</summary>
    public void TellGoal()
    {
        if (DataManager.GetInstance().GetLevelStage(GameSetting.IDWorldMap, GameSetting.Num_Levels) > 0) return;
        // Whoever meets a rule for the first time of all has a lesson about it.
        if (GoalLine.Rule is { } rule)
        {
            if (!MoreTutorialBase.TeachesRule && GoalLine.IsRuleAtRisk) Bubble.Tell(rule.Picture, GoalLine.HowToKeepRule, GameSetting.IsLevelHasTutorials());
        }
        else if (GameSetting.Type_Level == LevelGoal.Likes) Bubble.Tell(LikesPicture, GoalLine.HowToEarnLikes, GameSetting.IsLevelHasTutorials());
    }

    /// <summary>A like was lost. When too few are left for the goal, the player hears so at once.</summary>
    public void TellLostLike()
    {
        if (GameManage.Instance is not { } level || GameSetting.HasClock) return;
        var possible = GameSetting.Current_Likes + level.CusNum_Level + level.lstBar.Count(static seat => MayGiveLike(seat.ObjCustomerCurrent));
        if (possible == GameSetting.GOAL - 1) Bubble.Tell(LikesPicture, $"{LikesWanted} {GoalLine.HowToEarnLikes}");

        static bool MayGiveLike(CustomerObject? guest) => guest is { isFlyLike: false } && Alive(guest) && guest.StatusObj.TimeLest.MaxLike > 0;
    }

    /// <summary>The goal can't be reached any more.</summary>
    public void TellOutOfReach(float seconds)
    {
        GameSetting.StopAllAudio();
        AudioManage.instance.PlayShowError();
        Bubble.TellLoudly(GoalLine.PictureOf(GameSetting.Type_Level), Localization.Translate(GoalLine.OutOfReachTerm), seconds);
    }

    /// <summary>Says once why a dish went to one of several guests who want it.</summary>
    public void TellWhoIsFirst()
    {
        if (Tip == null) TellOnce(PlayerPrefKey.TUTORIAL_SHORTEST_BAR, "ui/level/bar_clock", "Gameplay/First_tip");
    }

    /// <summary>Says once why tips differ, to whoever is too busy for the lesson about them.</summary>
    public void TellTips()
    {
        if (Tip == null && MoreTutorialBase.IsAnybodyWaiting) TellOnce(PlayerPrefKey.TUTORIAL_TIPS, RewardPictures.CoinOf(GameSetting.IDWorldMap), "Tut/Tips_0");
    }

    /// <summary>Whoever has won long before the end needn't wait for it.</summary>
    public void TellWayToFinish()
    {
        if (!GameSetting.HasClock || GameSetting.CUS_NUM < LongWait || GameSetting.HasTutorial(FinishNow.Known) || GameManage.Instance is not { CanFinish: true }) return;
        Bubble.Tell("ui/level/tick", Localization.Translate("Gameplay/Finish_tip"));
    }

    /// <summary>A beginner has guests and can only wait for the ovens, since nothing was baked ahead.</summary>
    public void TellToCookAhead()
    {
        if (GameSetting.IDWorldMap > 1 || GameSetting.Num_Levels is < FirstLevelToCookAhead or > LastLevelToCookAhead) return;
        if (GameSetting.Current_Dishes < FewDishes || Tip != null || ManageRestarant.Plates.Exists(static plate => plate.isFull)) return;
        if (ClockBase.Active.Count < 2 || !ClockBase.Active.All(static station => station.IsCooking)) return;
        if (MoreTutorialBase.IsAnybodyWaiting) TellOnce(PlayerPrefKey.TUTORIAL_COOK_AHEAD, "ui/level/bar_clock", "Gameplay/Ahead_tip");
    }

    /// <summary>Tells about the first combo of all; true when it did.</summary>
    public bool TellCombo()
    {
        if (hasToldCombo || DataManager.GetInstance().GetDataAchievement().GetScoreAchiment(FirstCombo) > 0) return false;
        hasToldCombo = true;
        Bubble.Tell("ui/star", Localization.Translate("Gameplay/Combo_tip"), isAboutCombo: true);
        return true;
    }

    /// <summary>Explains the longest combo once, when its badge can be seen.</summary>
    public void ExplainLongestCombo()
    {
        if (!GameSetting.HasTutorial(MoreTutorialBase.MaxCombo)) Delay(TellLongestCombo, 0.5f);
    }

    private void TellLongestCombo()
    {
        // Whoever still has guests to serve reads it while the level goes on.
        if (!MoreTutorialBase.Begin(TypeMoreTutorial.TutorialMaxCombo)) TellOnce(MoreTutorialBase.MaxCombo, "ui/star", "Tut/MaxCombo_0");
    }

    private void TellOnce(string lesson, string picture, string term)
    {
        if (GameSetting.HasTutorial(lesson)) return;
        GameSetting.SetTutorial(lesson, 1);
        Bubble.Tell(picture, Localization.Translate(term));
    }
}

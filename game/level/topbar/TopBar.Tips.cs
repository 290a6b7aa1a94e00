using System.Globalization;

namespace Talmoria;

// A sentence beside the board when something first matters, where it covers nobody. The level goes on, and a tap takes the sentence away.
public sealed partial class TopBar
{
    private const int LikesGoal = 3;
    private const float TipTime = 4;
    private const float BeatTime = 1;
    private const float TipMargin = 12;
    private const float TipWidth = 330;
    private const float LeastTipWidth = 230;
    private const float TipHeight = 88;
    private const float TipIcon = 50;
    private const float LeastComboTipWidth = 150;
    private const int FirstLevelOfCoins = 4;
    private const int ComboBeats = 3;
    private const float BadNewsY = -150;
    private const float BadNewsSize = 1.35f;
    private const int LongWait = 15;

    /// <summary>Before, one guest at a time comes, and later there are better ovens.</summary>
    private const int FirstLevelToCookAhead = 3;
    private const int LastLevelToCookAhead = 6;
    private const int FewDishes = 3;
    private const string LikesPicture = "ui/level/goal_likes";

    private Image tipBack = null!;
    private Image tipIcon = null!;
    private Label tipText = null!;
    private Routine? telling;
    private float beat;
    private bool hasToldCombo;

    /// <summary>The sentence that is told now.</summary>
    public string? Tip => tipBack.GameObject.ActiveSelf ? tipText.Text : null;

    private static string LikesWanted => string.Format(CultureInfo.InvariantCulture, Localization.Translate("Levscreen3"), GameSetting.GOAL);

    /// <summary>The rule of a level that is played for the first time, or how likes are earned where they are its goal. A lesson of the level comes first.</summary>
    public void TellGoal()
    {
        if (DataManager.GetInstance().GetLevelStage(GameSetting.IDWorldMap, GameSetting.Num_Levels) > 0) return;
        // Whoever meets a rule for the first time of all has a lesson about it.
        if (GoalLine.Rule is { } rule)
        {
            if (!MoreTutorialBase.TeachesRule) Tell(rule.Picture, GoalLine.HowToKeepRule, GameSetting.IsLevelHasTutorials());
        }
        else if (GameSetting.Type_Level == LikesGoal) Tell(LikesPicture, GoalLine.HowToEarnLikes, GameSetting.IsLevelHasTutorials());
    }

    /// <summary>A like was lost. When too few are left for the goal, the player hears so at once.</summary>
    public void TellLostLike()
    {
        if (GameManage.Instance is not { } level || GameSetting.Mode_Level == 1) return;
        var possible = GameSetting.Current_Likes + level.CusNum_Level + level.lstBar.Count(static seat => seat.ObjCustomerCurrent is { isFlyLike: false } guest && Alive(guest) && guest.StatusObj.TimeLest.MaxLike > 0);
        if (possible == GameSetting.GOAL - 1) Tell(LikesPicture, $"{LikesWanted} {GoalLine.HowToEarnLikes}");
    }

    /// <summary>The goal can't be reached any more. The level stands still meanwhile, so this may lie above the guests.</summary>
    public void TellOutOfReach(float seconds)
    {
        GameSetting.StopAllAudio();
        AudioManage.instance.PlayShowError();
        telling?.Stop();
        (tipIcon.PictureName, tipText.Text) = (iconCoins.PictureName, Localization.Translate(GoalLine.OutOfReachTerm));
        LayTip(new Vector2(0, BadNewsY), TipWidth);
        tipBack.GameObject.SetActive(true);
        tipBack.GameObject.LocalScale = Vector2.Zero;
        tipBack.GameObject.TweenScale(BadNewsSize, 0.3f).Ease(Ease.OutBack);
        ShowLoss();
        telling = StartRoutine(HideAfter(seconds));
    }

    /// <summary>Says once why a dish went to one of several guests who want it.</summary>
    public void TellWhoIsFirst()
    {
        if (Tip != null || GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_SHORTEST_BAR)) return;
        GameSetting.SetTutorial(PlayerPrefKey.TUTORIAL_SHORTEST_BAR, 1);
        Tell("ui/level/bar_clock", Localization.Translate("Gameplay/First_tip"));
    }

    /// <summary>Says once why tips differ, to whoever is too busy for the lesson about them.</summary>
    public void TellTips()
    {
        if (Tip != null || GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_TIPS) || !MoreTutorialBase.IsAnybodyWaiting) return;
        GameSetting.SetTutorial(PlayerPrefKey.TUTORIAL_TIPS, 1);
        Tell("ui/reward/coin", Localization.Translate("Tut/Tips_0"));
    }

    // Whoever has won long before the end needn't wait for it.
    private void TellWayToFinish()
    {
        if (GameSetting.Mode_Level != 1 || GameSetting.CUS_NUM < LongWait || GameSetting.HasTutorial(FinishNow.Known) || GameManage.Instance is not { IsWinCertain: true }) return;
        Tell("ui/level/tick", Localization.Translate("Gameplay/Finish_tip"));
    }

    // A beginner has guests and can only wait for the ovens, since nothing was baked ahead.
    private void TellToCookAhead()
    {
        if (GameSetting.IDWorldMap > 1 || GameSetting.Num_Levels is < FirstLevelToCookAhead or > LastLevelToCookAhead || GameSetting.Current_Dishes < FewDishes || Tip != null) return;
        if (ClockBase.Active.Count < 2 || !ClockBase.Active.All(static station => station.IsCooking) || GameManage.Instance is not { } level || level.lstStorage.Exists(static plate => plate.isFull)) return;
        if (!MoreTutorialBase.IsAnybodyWaiting || GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_COOK_AHEAD)) return;
        GameSetting.SetTutorial(PlayerPrefKey.TUTORIAL_COOK_AHEAD, 1);
        Tell("ui/level/bar_clock", Localization.Translate("Gameplay/Ahead_tip"));
    }

    // The first combo of all, and the first one in the level in which coins decide for the first time.
    private void TellCombo()
    {
        if (hasToldCombo || DataManager.GetInstance().GetDataAchievement().GetScoreAchiment(Achievements[0]) > 0 && (levelType != LEVEL_TYPE.COIN || GameData.OnGetLevel(1) != FirstLevelOfCoins)) return;
        hasToldCombo = true;
        Tell("ui/star", Localization.Translate("Gameplay/Combo_tip"), isAboutCombo: true);
        for (var i = 0; i < ComboBeats; i++) Delay(BeatCombo, i * BeatTime + 0.3f);
    }

    private void BeatCombo() => objCombo.TweenScale(ComboScale * 1.12f, 0.6f).Ease(Ease.Punch);

    // The number of guests beats when nobody else will come and the goal needs every one of them.
    private void ShowWhoCounts()
    {
        beat -= Clock.Delta;
        if (beat > 0 || GameSetting.Mode_Level == 1 || GameManage.Instance is not { CusNum_Level: 0 }) return;
        beat = BeatTime;
        var waiting = GameSetting.LstCustomerCreate.Where(static guest => guest is { isServe: false, isLeave: false });
        var possible = levelType switch
        {
            LEVEL_TYPE.DISH => waiting.Sum(static guest => guest.ProductID.Count),
            LEVEL_TYPE.LIKE => waiting.Count(static guest => guest.StatusObj.TimeLest.MaxLike > 0),
            _ => 0,
        };
        if (possible > 0 && GameManage.Score + possible == GameSetting.GOAL) objLevelType.TweenScale(1.25f, 0.6f).Ease(Ease.Punch);
    }

    private void Tell(string picture, string text, bool isAfterLesson = false, bool isAboutCombo = false)
    {
        telling?.Stop();
        telling = StartRoutine(TellInQuiet(picture, text, isAfterLesson, isAboutCombo));
    }

    private IEnumerator<Wait> TellInQuiet(string picture, string text, bool isAfterLesson, bool isAboutCombo)
    {
        HideTip();
        if (isAfterLesson) yield return Wait.Until(static () => IsLesson);
        yield return Wait.Until(static () => !IsLesson);
        (tipIcon.PictureName, tipText.Text) = (picture, text);
        var isBesideCombo = isAboutCombo && PlaceBesideCombo();
        if (!isBesideCombo) PlaceTip();
        if (isBesideCombo)
        {
            tipIcon.GameObject.SetActive(false);
            tipText.Align = HorizontalAlign.Center;
        }
        var tip = tipBack.GameObject;
        tip.SetActive(true);
        PlaceSign();
        tip.LocalScale = Vector2.Zero;
        tip.TweenScale(1, 0.3f).Ease(Ease.OutBack);
        var end = Clock.Time + TipTime;
        yield return Wait.Until(() => IsLesson || Clock.Time > end);
        HideTip();
    }

    private IEnumerator<Wait> HideAfter(float seconds)
    {
        yield return Wait.Real(seconds);
        HideTip();
    }

    private void HideTip() => tipBack.GameObject.SetActive(false);

    // Between the board and the pause button; on narrow windows there is room for it above the guests.
    private void PlaceTip()
    {
        var (from, to) = (imgBg.GameObject.Size.X / 2 * board.LocalScale.X + TipMargin, Screen.Size.X / 2 + ButtonPause.GameObject.AnchoredPosition.X - ButtonPause.GameObject.Size.X / 2 - TipMargin);
        var isBeside = to - from >= LeastTipWidth;
        var width = isBeside ? Math.Min(TipWidth, to - from) : TipWidth;
        LayTip(isBeside ? new Vector2(from + width / 2, -TipHeight / 2 - 6) : new Vector2(0, -160), width);
    }

    private void LayTip(Vector2 place, float width)
    {
        tipIcon.GameObject.SetActive(true);
        tipText.Align = HorizontalAlign.Left;
        tipBack.GameObject.Size = new Vector2(width, TipHeight);
        tipBack.GameObject.AnchoredPosition = place;
        tipIcon.GameObject.AnchoredPosition = new Vector2(TipIcon / 2 + TipMargin - width / 2, 0);
        tipText.GameObject.AnchoredPosition = new Vector2(TipIcon / 2 + 2, 0);
        tipText.GameObject.Size = new Vector2(width - TipIcon - 3 * TipMargin, TipHeight - 2.5f * TipMargin);
    }

    // False where there is no room between the combo and the board.
    private bool PlaceBesideCombo()
    {
        if (isScoreBesideCombo && objEvents.ActiveSelf) return false;
        var bar = imgBGProgressbar.GameObject;
        var (from, to) = (bar.ToCanvas(new Vector2(bar.Rect.Right, 0)).X + TipMargin / 2, -imgBg.GameObject.Size.X / 2 * board.LocalScale.X - TipMargin / 2);
        if (to - from < LeastComboTipWidth) return false;
        var width = Math.Min(TipWidth, to - from);
        tipBack.GameObject.Size = new Vector2(width, TipHeight);
        tipBack.GameObject.AnchoredPosition = new Vector2(from + width / 2, -TipHeight / 2 - 4);
        tipText.GameObject.AnchoredPosition = Vector2.Zero;
        tipText.GameObject.Size = new Vector2(width - 2 * TipMargin, TipHeight - 2 * TipMargin);
        return true;
    }

    private void BuildTip(GameObject root)
    {
        var place = Tie(root, "TipPlace", 0.5f, 0, 0);
        place.Add<Sorting>(static sorting => (sorting.Layer, sorting.Order) = ("TableBottom", 3));
        tipBack = place.Fill("ui/panel/tooltip", 0, 0, TipWidth, TipHeight, 0.7f);
        tipBack.GameObject.Add<PressArea>(area => area.Down = HideTip);
        tipIcon = tipBack.GameObject.Icon("ui/star", 0, 0, TipIcon, TipIcon);
        tipText = tipBack.GameObject.Text("", 0, 0, TipWidth, TipHeight, 21, "Plain", HorizontalAlign.Left);
        HideTip();
    }
}

/*
 * Settles a lost level and shows the score against the goal, what the loss cost and the ways on.
 * OnEnable leads: it settles the loss, fills the labels, connects the buttons, and starts the
 * cook's animation and the help box. The figures come from shared state in GameSetting, GameManage
 * and LostLevel, so that has to describe the lost level before the screen opens. OnDisable takes
 * back the listeners and routines that OnEnable started.
 */
using System.Globalization;

namespace Talmoria;

/// <summary>Tells how near the goal was, and lets the player try again.</summary>
public sealed partial class LevelFailed : PopupBase
{
    /// <summary>
    /// Used for a score below the goal, and also for the counters that say why the level was lost.
    /// </summary>
    private static readonly Color Missed = Color.Parse("#FF9A7A");
    private static readonly Color Reached = Color.Parse("#8BE08A");

    private const float CountTime = 0.8f;

    public Button btnRetry = null!;

    /// <summary>Says how much longer the next try lasts than the lost one.</summary>
    private Label moreTime = null!;

    public Button btnUpgrade = null!;

    /// <summary>Leads to another try with boosters.</summary>
    public Button btnBoosters = null!;

    public Button btnClose = null!;
    public Image imgGoal1 = null!;
    public Image imgGoal2 = null!;
    public Image imgBG = null!;
    public Image imgCoin = null!;
    public Label txtCoin = null!;
    public Label txtLevel = null!;
    public Label txtCurrent = null!;
    public Label txtGoal1 = null!;

    /// <summary>Tells whether the rule of the level was kept.</summary>
    public Image objX = null!;

    /// <summary>The row of that rule.</summary>
    public GameObject objGoal3 = null!;

    public Rig AnimMC = null!;

    // Opening the screen again for the same loss takes and pays nothing more.
    private static bool Settle()
    {
        // A loss that is already settled returns false, so on reopening the broken heart and the
        // "-1" stay hidden too.
        if (GameSetting.isGameLose) return false;
        GameSetting.EnterLevelState(LevelState.Lost);
        // While hearts are immortal none is taken. The result also tells OnEnable whether to show
        // a lost heart.
        var takesHeart = !GameSetting.CheckImmortalHeart();
        if (takesHeart) GameConstan.AddHeart(-1, false);
        GameSetting.CountLose++;
        LossesInRow.Add();
        // Coins earned in the level are paid out even though it was lost.
        GameConstan.AddCoin("GAMELOSE", "earned", "GAMELOSE", GameSetting.Current_Coins, true);
        FlashSaleManager.isPlayGame = true;
        FlashSaleManager.TypeLose = Reason();
        UIMapHandle.CountGameLose++;
        GameWin.CaculaterAdsInter();
        return takesHeart;
    }

    /// <summary>
    /// A broken rule comes before the clock: a level with a clock and a burnt dish gives 5, not 1.
    /// Without one of these three rules the clock alone decides between 1 and 2.
    /// </summary>
    private static int Reason() => GameManage.BrokenRule switch
    {
        LEVEL_TYPE.NO_RECYLE => 4,
        LEVEL_TYPE.NO_BURN => 5,
        LEVEL_TYPE.NO_CUSTOMER_LEAVE => 3,
        _ => GameSetting.HasClock ? 1 : 2,
    };

    protected override void OnEnable()
    {
        GameSetting.ScorePlus = 0;
        Screen.Resized += Fit;
        // The event only reports later changes, so the first fit is made by hand.
        Fit();
        GameSetting.ChangeUICoin(imgCoin);
        StopSoundClock.StopSound();
        AudioManage.instance.PlayLoseSound();
        UIGameplayManager.PrepareWayBack();
        ResoureMapHandle.ChangeUIHardLevelPopup(imgBG, btnClose.Image, null);
        // Read before Settle, which changes the level state, the hearts and the loss counters; the
        // stakes are those of the loss not yet settled.
        var points = LossStakes.SeasonPointsLost;
        var isHeartLost = Settle();
        ShowLostPoints(points);
        heart.SetActive(isHeartLost);
        lostHeart.SetActive(isHeartLost);
        txtLevel.Text = LostLevel.Title;
        var seconds = LostLevel.MoreTime;
        // Switches the whole pill, not just its label; with no extra seconds the retry button
        // carries no note.
        moreTime.GameObject.Parent!.SetActive(seconds > 0);
        // The translation is a format string into which the seconds are put.
        moreTime.Text = string.Format(CultureInfo.InvariantCulture, Localization.Translate("Gameplay/nmt1"), seconds);
        GameSetting.NumLastLevelShow = GameSetting.Num_Levels;
        (btnUpgrade.Click, btnClose.Click, btnRetry.Click, btnBoosters.Click) = (OnShowUpgradeRes, Kit.Closing(BackMap), Retry, ChooseBoosters);
        btnBoosters.GameObject.SetActive(LostLevel.HasBoosters);
        SetUpdateUI();
        StartRoutine(Mourn());
        ShowHelp();
        EventDispatcher.Instance.AddListener(EventName.TriggerUpgrade, LookAgain);
        // Set back at each opening, or a reopened screen would start with a heart already at full
        // size.
        heart.LocalScale = new Vector2(0.4f);
        heart.TweenScale(1, 0.5f).Ease(Ease.OutElastic).RealTime();
    }

    protected override void OnStart()
    {
        // Can be null, in which case the three counts are reported as 0.
        var level = GameManage.Instance;
        ByteBrewTracking.TrackLevelFail(new Dictionary<string, string>
        {
            ["Goal"] = GameWin.GetGoal(),
            ["NoTrash"] = GameSetting.isItemRecebin ? "Fail" : "Pass",
            ["NoFire"] = GameSetting.isItemFire ? "Fail" : "Pass",
            ["NoCusLeave"] = GameSetting.isHungry ? "Fail" : "Pass",
            ["UsingNMC"] = $"{level?._countNeedMorCus ?? 0}",
            ["UsingNMT"] = $"{level?._countNeedMoreTimes ?? 0}",
            ["UsingUIChance"] = $"{level?._countBoostChance ?? 0}",
        });
    }

    /// <summary>
    /// Mirrors OnEnable. Without it a hidden screen would go on reacting to resizes and upgrades,
    /// and each reopening would add its handlers once more.
    /// </summary>
    protected override void OnDisable()
    {
        Screen.Resized -= Fit;
        EventDispatcher.Instance.RemoveListener(EventName.TriggerUpgrade, LookAgain);
        StopAllRoutines();
    }

    private void SetUpdateUI()
    {
        txtCoin.Text = $"+{GameSetting.Current_Coins}";
        // With no coins earned, both sign and number disappear instead of showing "+0".
        imgCoin.Enabled = txtCoin.Enabled = GameSetting.Current_Coins > 0;
        var value = GameManage.Score;
        // Must stay ahead of ShowReasons, which copies this picture to the counter of what is
        // lacking. Without a goal picture the present one remains.
        if (GoalLine.Goal is { } goal) imgGoal1.PictureName = goal.Picture;
        txtGoal1.Text = $"/{GameSetting.GOAL}";
        txtCurrent.Text = $"{value}";
        title.Bind(LostLevel.IsNear ? "Result/Lost" : "Result/Missed");
        txtCurrent.Color = value < GameSetting.GOAL ? Missed : Reached;
        goalBar.Value = 0;
        // Fills up to the share reached: 150 of 200 gives 0.75, and more than the goal stops at 1.
        // The lower limit of 1f prevents division by zero and keeps whole numbers from being cut
        // to 0.
        goalBar.MoveTo(Math.Min(1, value / Math.Max(1f, GameSetting.GOAL)), CountTime);
        Hurry.For(this, CountTime);
        var rule = GoalLine.Rule;
        objGoal3.SetActive(rule != null);
        // Called before the early return, since the layout has to be set for levels without a rule
        // as well.
        ShowReasons(rule != null);
        if (rule == null) return;
        (imgGoal2.PictureName, txtRule.Text) = rule;
        objX.PictureName = GameManage.BrokenRule != LEVEL_TYPE.NONE ? "ui/btn_close" : "ui/check";
    }

    // The next win brings so many fewer; a tap on their sign tells why.
    private void ShowLostPoints(int points)
    {
        lostPoints.SetActive(points > 0);
        txtLostPoints.Text = $"-{points}";
        // Alone the heart stands at 168. With lost points it moves to 206, which is 76 to the
        // right of their sign at 130.
        lostHeart.AnchoredPosition = lostHeart.AnchoredPosition with { X = points > 0 ? LossX + LossStep / 2 : LossX };
    }

    /// <summary>
    /// Plays the first animation once, waits for its length and then changes to the loop. OnDisable
    /// stops it if the screen closes earlier.
    /// </summary>
    private IEnumerator<Wait> Mourn()
    {
        AnimMC.SetAnimation("popup lose", false);
        yield return Wait.Seconds(AnimMC.Length("popup lose"));
        AnimMC.SetAnimation("popup lose loop");
    }

    private void BackMap()
    {
        LostLevel.Leave();
        Hide();
    }

    // What was chosen for the lost try doesn't count again; only what costs nothing now is there at once.
    private static void Retry()
    {
        // Clears the choice before the replay starts, so that the new try doesn't begin with the
        // old boosters.
        PlayBooster.ChooseNone();
        LostLevel.Replay();
    }

    private void ChooseBoosters()
    {
        AudioManage.instance.PlayButtonClick();
        UIGameplayManager.Instance?.onShowGameLose();
        Hide();
    }

    // The kitchen was upgraded: something else may help most now.
    private void LookAgain(EventName key, object? data) => ShowHelp();

    private static void OnShowUpgradeRes()
    {
        AudioManage.instance.PlayButtonNormalClick();
        // Taken before the upgrade screen opens, so that ShowNext leads to the item that could be
        // afforded at the tap.
        var helps = LostLevel.Affordable;
        UpgradeController.InitFromIconMap = false;
        UIController.Instance?.OnShowUpgrade();
        // Comes after OnShowUpgrade, and is skipped if there is no controller.
        UpgradeController.Instance?.ShowNext(helps);
        MyFirebaseTracking.SetCurrentRes(GameSetting.IDRestaurant);
    }
}

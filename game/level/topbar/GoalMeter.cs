namespace Talmoria;

/// <summary>The goal of the level on the bar: what counts, and how much of it has arrived.</summary>
public sealed class GoalMeter : Component
{
    private const float CoinPulse = 1.2f;
    private const float CountTime = 0.2f;

    /// <summary>What the level counts.</summary>
    public LEVEL_TYPE levelType;

    /// <summary>The coins that have reached the bar in a level that counts coins.</summary>
    public int totalValue;

    public Image iconCoins = null!;
    public Label txtCoins = null!;
    public ProgressBar progressBar = null!;

    /// <summary>Where coins arrive.</summary>
    public GameObject posEffect = null!;

    /// <summary>Shown when the goal is reached.</summary>
    public GameObject efFull = null!;

    public Button btnInfoGoal2 = null!;

    /// <summary>Hears that the goal is reached.</summary>
    public Action Reached = static () => { };

    /// <summary>Takes the place of the numbers for a moment when the goal is reached.</summary>
    private Label txtReached = null!;

    private int shownValue;
    private Tween counting;

    /// <summary>The goal is reached, and the player hasn't celebrated that yet.</summary>
    public bool IsCelebrating => levelType != LEVEL_TYPE.NONE && GameManage.Score >= GameSetting.GOAL && (!efFull.ActiveSelf || txtReached.GameObject.ActiveSelf);

    public static GoalMeter AddTo(GameObject board)
    {
        var root = board.Area("Goal", 0, 5, 244, 60);
        return root.Add<GoalMeter>(goal =>
        {
            var frame = root.Fill("ui/panel/bar_l", 9, 0, 226, 44).GameObject;
            var fill = frame.Fill("ui/panel/bar_l_fill_gold", 0, 0, 210, 28);
            fill.Fill = FillKind.Horizontal;
            goal.progressBar = frame.Add<ProgressBar>(bar => bar.Bar = fill);
            goal.txtCoins = frame.Text("", 10, 2, 142, 40, 27, "Plum");
            goal.txtReached = frame.Term("Gameplay/Goal_reached", 10, 2, 146, 40, 24, "Plum");
            goal.txtReached.GameObject.SetActive(false);
            goal.efFull = root.Icon("ui/level/tick", 112, 4, 40, 40).GameObject;
            goal.posEffect = root.Area("Arrival", -98, 0, 58, 58);
            goal.iconCoins = goal.posEffect.Icon("ui/level/goal_coins", 0, 0, 58, 58);
            goal.btnInfoGoal2 = root.InfoButton();
        });
    }

    /// <summary>Begins with the goal of the level.</summary>
    public void Show()
    {
        (levelType, var term) = GameSetting.Type_Level switch
        {
            LevelGoal.Coins => (LEVEL_TYPE.COIN, "InfoCOIN"),
            LevelGoal.Dishes => (LEVEL_TYPE.DISH, "InfoDISH"),
            LevelGoal.Likes => (LEVEL_TYPE.LIKE, "InfoLIKE"),
            LevelGoal.Combos => (LEVEL_TYPE.COMBO, "InfoCOMBO"),
            _ => (LEVEL_TYPE.NONE, ""),
        };
        ShowValue(0);
        efFull.SetActive(false);
        if (levelType == LEVEL_TYPE.NONE) return;
        iconCoins.PictureName = GoalLine.PictureOf(GameSetting.Type_Level);
        btnInfoGoal2.Click = () =>
        {
            // While the cook speaks a tap on the bar may only mean that she can go on.
            if (GameManage.Instance is { CanFinish: true } && TutorialManage.Instance is not { isTutorial: true }) UIGameplayManager.Instance?.onShowFinish();
            else SignInfo.Show(GameObject, Localization.Translate(term));
        };
    }

    /// <summary>A dish counts when it is served; who looks at the clock can't wait until it has landed.</summary>
    public void CountDish()
    {
        if (levelType == LEVEL_TYPE.DISH) updateProgress(0);
    }

    /// <summary>Counts what has come, and coins that have arrived.</summary>
    public void updateProgress(int value)
    {
        // What arrives after the final score was shown is in it already.
        totalValue = Math.Min(totalValue + value, GameSetting.Current_Coins);
        if (levelType == LEVEL_TYPE.NONE) return;
        var reached = Math.Max(0, levelType == LEVEL_TYPE.COIN ? totalValue : GameManage.Score);
        progressBar.MoveTo((float)reached / Math.Max(1, GameSetting.GOAL), CountTime);
        counting.Kill();
        counting = txtCoins.GameObject.TweenInt(shownValue, reached, CountTime, ShowValue);
        if (reached < GameSetting.GOAL || efFull.ActiveSelf) return;
        efFull.SetActive(true);
        ShowWords(true);
        Reached();
        txtReached.GameObject.TweenWait(PlayYummy.ShownTime).OnDone(() => ShowWords(false));
    }

    /// <summary>Shows at once what the level has brought, with what is still on its way to the bar.</summary>
    public void ShowFinalScore()
    {
        if (levelType == LEVEL_TYPE.NONE) return;
        totalValue = GameSetting.Current_Coins;
        counting.Kill();
        ShowValue(GameManage.Score);
        progressBar.Value = (float)GameManage.Score / Math.Max(1, GameSetting.GOAL);
    }

    protected override void OnEnable()
    {
        totalValue = 0;
        progressBar.Value = 0;
        EventDispatcher.Instance.AddListener(EventName.CompCoinFoodGamePlay, AnimationTarget);
    }

    protected override void OnDisable() => EventDispatcher.Instance.RemoveListener(EventName.CompCoinFoodGamePlay, AnimationTarget);

    // Something that counts for the goal has flown to the bar.
    private void AnimationTarget(EventName key, object? data)
    {
        posEffect.TweenSequence().Then(posEffect.TweenScale(CoinPulse, 0.1f)).Then(posEffect.TweenScale(1, 0.1f));
        updateProgress(data as int? ?? 0);
    }

    private void ShowWords(bool isReached)
    {
        txtCoins.GameObject.SetActive(!isReached);
        txtReached.GameObject.SetActive(isReached);
    }

    private void ShowValue(int value)
    {
        shownValue = value;
        txtCoins.Text = $"{value}/{GameSetting.GOAL}";
    }
}

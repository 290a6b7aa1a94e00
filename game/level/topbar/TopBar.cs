namespace Talmoria;

/// <summary>The strip above a running level: its guests or time, its goal and its rule, the combo, and the button that pauses.</summary>
public sealed partial class TopBar : Component
{
    private const float CoinPulse = 1.2f;
    private const float CountTime = 0.2f;
    private const float ShakeTime = 0.08f;
    private const float LossTime = 0.7f;

    private static readonly float[] Shake = [-12, 12, -10, 9, -6, 4, 0];

    private static Instance<TopBar> present;

    /// <summary>What the level counts.</summary>
    public LEVEL_TYPE levelType;

    /// <summary>The coins that have reached the bar in a level that counts coins.</summary>
    public int totalValue;

    /// <summary>The last seconds have been announced.</summary>
    public bool under5s;

    /// <summary>The counter shows seconds.</summary>
    public bool isTypeLevelTimes;

    private int shownValue;
    private Tween counting;
    private Tween mourning;

    public static TopBar? instance => present.Value;

    private static bool IsLesson => TutorialManage.Instance is { isTutorial: true };

    /// <summary>The goal is reached, and the player hasn't celebrated that yet.</summary>
    public bool IsCelebrating => levelType != LEVEL_TYPE.NONE && GameManage.Score >= GameSetting.GOAL && (!efFull.ActiveSelf || txtReached.GameObject.ActiveSelf);

    /// <summary>Opens the pause panel, unless a lesson wants to be heard first.</summary>
    public void PauseGame()
    {
        AudioManage.instance.PlayButtonClick();
        if (GameSetting.isOnPause || TutorialManage.Instance is { HoldsTaps: true } || !GameSetting.IsLevelPlayed) return;
        PauseGameControll.isSleepGame = false;
        UIGameplayManager.Instance?.onShowGamePause();
    }

    /// <summary>Hides the goal while a popup shows counters in its place.</summary>
    public void MakeRoom(bool isNeeded) => boardFade.Alpha = isNeeded ? 0 : 1;

    /// <summary>A guest was lost: the counter of guests shakes its head.</summary>
    public void ShowLoss()
    {
        mourning.Kill(true);
        var (rest, steps) = (objLevelType.LocalPosition.X, objLevelType.TweenSequence());
        foreach (var way in Shake) steps.Then(objLevelType.TweenLocalX(rest + way, ShakeTime));
        mourning = steps;
        objLevelType.LocalScale = Vector2.One;
        objLevelType.TweenScale(1.3f, LossTime).Ease(Ease.Punch);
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

    /// <summary>Tells in a small bubble what something on the bar means.</summary>
    public void ShowInfo(GameObject obj, string content) => UIGameplayManager.Instance?.initPopUpWarning(2, obj, content, new Vector2(0, -60));

    protected override void OnEnable()
    {
        present.Set(this);
        under5s = isTypeLevelTimes = false;
        totalValue = 0;
        progressBar.Value = 0;
        var bus = EventDispatcher.Instance;
        bus.AddListener(EventName.CompCoinFoodGamePlay, AnimationTarget);
        bus.AddListener(EventName.UsingBoost11, UpdateUIBoost11);
        ExplainBoosters();
        ShowEvent();
        Screen.Resized += Fit;
        Fit();
        UseBoost11();
        RefreshUI();
        bus.AddListener(EventName.ScaleIcontyleTopbar, ScaleIconTyleAfterGoal);
        bus.AddListener(EventName.ScaleIconModeTopbar, ScaleIconModeAfterGoal);
        bus.AddListener(EventName.ScaleIconConditionTopbar, scaleIconConditionAfterGoal);
    }

    protected override void OnFrame()
    {
        if (shownScore != ArrivedScore) ShowScore();
        MakeRoomForSign();
        if (IsLesson || GameSetting.isOnPause) return;
        if (GameSetting.useBoost26) EventDispatcher.Instance.Dispatch(EventName.AutoServe, null);
        RunCombo();
        ShowWhoCounts();
        TellToCookAhead();
    }

    protected override void OnDisable()
    {
        Screen.Resized -= Fit;
        present.Clear(this);
    }

    protected override void OnDestroy()
    {
        var bus = EventDispatcher.Instance;
        bus.RemoveListener(EventName.CompCoinFoodGamePlay, AnimationTarget);
        bus.RemoveListener(EventName.UsingBoost11, UpdateUIBoost11);
        bus.RemoveListener(EventName.ScaleIcontyleTopbar, ScaleIconTyleAfterGoal);
        bus.RemoveListener(EventName.ScaleIconModeTopbar, ScaleIconModeAfterGoal);
        bus.RemoveListener(EventName.ScaleIconConditionTopbar, scaleIconConditionAfterGoal);
    }

    // Whoever leaves a running level and doesn't come back has lost its heart. For whoever does, it doesn't count as used.
    protected override void OnPause(bool isPause)
    {
        if (isPause)
        {
            if (GameSetting.isTruHeart || !GameSetting.IsLevelPlayed || !GameSetting.CostsHeart || GameConstan.GetHeart() < 1) return;
            GameSetting.isTruHeart = true;
            GameConstan.AddHeart(-1, false);
        }
        else if (GameSetting.isTruHeart)
        {
            GameSetting.isTruHeart = false;
            GameConstan.AddHeart(1, false);
            if (GameSetting.GetScoreDailyTask(DailyTaskId.HeartsUsed) > 0) GameSetting.AddScoreDailyTask(DailyTaskId.HeartsUsed, -1);
        }
    }

    protected override void OnQuit()
    {
        GameManage.Instance?.DecideWin();
        OnPause(true);
    }

    // Something that counts for the goal has flown to the bar.
    private void AnimationTarget(EventName key, object? data)
    {
        posEffect.TweenSequence().Then(posEffect.TweenScale(CoinPulse, 0.1f)).Then(posEffect.TweenScale(1, 0.1f));
        updateProgress(data as int? ?? 0);
    }

    /// <summary>A dish counts when it is served; who looks at the clock can't wait until it has landed.</summary>
    public void CountDish()
    {
        if (levelType == LEVEL_TYPE.DISH) updateProgress(0);
    }

    private void updateProgress(int value)
    {
        // What arrives after the final score was shown is in it already.
        totalValue = Math.Min(totalValue + value, GameSetting.Current_Coins);
        if (levelType == LEVEL_TYPE.NONE) return;
        var reached = Math.Max(0, levelType switch
        {
            LEVEL_TYPE.DISH => GameSetting.Current_Dishes,
            LEVEL_TYPE.LIKE => GameSetting.Current_Likes,
            LEVEL_TYPE.COMBO => GameSetting.Coins_Combo,
            _ => totalValue,
        });
        progressBar.MoveTo((float)reached / Math.Max(1, GameSetting.GOAL), CountTime);
        counting.Kill();
        counting = txtCoins.GameObject.TweenInt(shownValue, reached, CountTime, ShowValue);
        if (reached < GameSetting.GOAL || efFull.ActiveSelf) return;
        efFull.SetActive(true);
        Praise();
    }

    private void ShowValue(int value)
    {
        shownValue = value;
        txtCoins.Text = $"{value}/{GameSetting.GOAL}";
    }

    private void ScaleIconTyleAfterGoal(EventName key, object? data)
    {
        IconTypeLevel.GameObject.SetActive(true);
        Pop(iconCoins);
    }

    private void ScaleIconModeAfterGoal(EventName key, object? data) => Pop(IconTypeLevel);

    private void scaleIconConditionAfterGoal(EventName key, object? data) => Pop(iconFinish);

    private static void Pop(Image icon)
    {
        var thing = icon.GameObject;
        thing.SetActive(true);
        var scale = thing.LocalScale;
        thing.TweenSequence().Then(thing.TweenScale(scale * 1.5f, 0.1f)).Then(thing.TweenScale(scale * 0.95f, 0.1f)).Then(thing.TweenScale(scale, 0.1f));
    }
}

/*
 * Builds the strip over a running level and ties its parts together: goal, counter, rule, combo,
 * tournament points, advice and boosters. AddTo creates the object and runs Build, which adds the
 * parts and then lets Connect wire their callbacks; OnEnable relies on them being there. RefreshUI
 * resets the parts for a level and picks the big or small board, and Fit shares out the width.
 * After that OnFrame drives the combo, the counter and the advice, while events from the
 * dispatcher make single icons pop.
 */
namespace Talmoria;

/// <summary>The strip above a running level. Each part knows its own business; here they hear of each other and share the room.</summary>
public sealed partial class TopBar : Component
{
    /// <summary>
    /// Gap kept between the right edge of a big board and the boosters.
    /// </summary>
    private const float BoardMargin = 26;

    /// <summary>
    /// Filled in OnEnable and given up in OnDisable, so whoever reads instance has to reckon with
    /// null.
    /// </summary>
    private static Instance<TopBar> present;

    public Image imgBg = null!;
    public GameObject BlackBG = null!;
    public Button ButtonPause = null!;
    public SoundSource soundStartLevel = null!;

    private GameObject board = null!;
    private GameObject corner = null!;
    private CanvasGroup boardFade = null!;
    private GoalCheer cheer = null!;
    private RuleSign rule = null!;
    private ClosingSign sign = null!;
    private BoosterSigns boosters = null!;
    private FeastDecoration decoration = null!;

    public static TopBar? instance => present.Value;

    public GoalMeter Goal { get; private set; } = null!;

    public LevelCounter Counter { get; private set; } = null!;

    public Combo Combo { get; private set; } = null!;

    public TournamentScore Tournament { get; private set; } = null!;

    public LevelAdvice Advice { get; private set; } = null!;

    private static bool IsLesson => TutorialManage.Instance is { isTutorial: true };

    /// <summary>
    /// Fit measures with the big board even when the small one is shown, so the scale doesn't
    /// depend on whether the level has a rule.
    /// </summary>
    private static float BigBoard => Pictures.Get("ui/level/bar_big").Size.X;

    /// <summary>Puts the bar into the scene of a level.</summary>
    public static TopBar AddTo(GameObject canvas)
    {
        var root = new GameObject("TopBar", canvas);
        root.Stretch();
        root.Add<Sorting>(static sorting => (sorting.Layer, sorting.Order) = ("TableBottom", 1));
        root.Add<AutoTutorial>();
        root.Add<HeartWhileAway>();
        return root.Add<TopBar>(static bar => bar.Build());
    }

    /// <summary>Opens the pause panel, unless a lesson wants to be heard first.</summary>
    public void PauseGame()
    {
        AudioManage.instance.PlayButtonClick();
        // The click is heard even when the panel stays shut: during a pause, while a lesson holds
        // taps, or when no level is played.
        if (GameSetting.isOnPause || TutorialManage.Instance is { HoldsTaps: true } || !GameSetting.IsLevelPlayed) return;
        PauseGameControll.isSleepGame = false;
        UIGameplayManager.Instance?.onShowGamePause();
    }

    /// <summary>Hides the goal while a popup shows counters in its place.</summary>
    public void MakeRoom(bool isNeeded) => boardFade.Alpha = isNeeded ? 0 : 1;

    /// <summary>The goal can't be reached any more.</summary>
    public void TellOutOfReach(float seconds)
    {
        Advice.TellOutOfReach(seconds);
        Counter.ShowLoss();
    }

    /// <summary>Lays the bar out for the level.</summary>
    public void RefreshUI()
    {
        sign.Show(false);
        Counter.Show();
        Goal.Show();
        // The rule decides the size: when it has something to show it needs the big board.
        if (rule.Show()) SetUIBig();
        else SetUISmall();
        Combo.End();
        Combo.Freeze(GameSetting.useBoost11);
    }

    /// <summary>Makes room for a rule.</summary>
    public void SetUIBig() => TakeSize("big", -187, 0);

    /// <summary>
    /// Without a rule the counter and the goal both stand 56 further right than on the big board,
    /// so the distance of 187 between them stays.
    /// </summary>
    public void SetUISmall() => TakeSize("small", -131, 56);

    /// <summary>
    /// Tournament.Show comes before Fit, because IsBesideCombo depends on whether the points are
    /// active, and Fit hands that room to the advice if they aren't.
    /// </summary>
    protected override void OnEnable()
    {
        present.Set(this);
        Screen.Resized += Fit;
        Tournament.Show();
        Fit();
        Combo.UseBoost11();
        RefreshUI();
        var bus = EventDispatcher.Instance;
        bus.AddListener(EventName.UsingBoost11, UpdateUIBoost11);
        bus.AddListener(EventName.ScaleIcontyleTopbar, ScaleIconTyleAfterGoal);
        bus.AddListener(EventName.ScaleIconModeTopbar, ScaleIconModeAfterGoal);
        bus.AddListener(EventName.ScaleIconConditionTopbar, scaleIconConditionAfterGoal);
    }

    protected override void OnFrame()
    {
        // Stands before the return, so the points make way for the sign during lessons and pauses
        // too.
        Tournament.MakeRoom(sign.IsBesideCombo);
        // From here on everything waits during a lesson or a pause, so an open combo loses no time
        // then.
        if (IsLesson || GameSetting.isOnPause) return;
        if (GameSetting.useBoost26) EventDispatcher.Instance.Dispatch(EventName.AutoServe, null);
        Combo.Run();
        Counter.ShowWhoCounts();
        Advice.TellToCookAhead();
    }

    /// <summary>
    /// Mirrors OnEnable: a listener added there must be removed here with the same method, or the
    /// dispatcher would go on calling a bar that is disabled.
    /// </summary>
    protected override void OnDisable()
    {
        Screen.Resized -= Fit;
        present.Clear(this);
        var bus = EventDispatcher.Instance;
        bus.RemoveListener(EventName.UsingBoost11, UpdateUIBoost11);
        bus.RemoveListener(EventName.ScaleIcontyleTopbar, ScaleIconTyleAfterGoal);
        bus.RemoveListener(EventName.ScaleIconModeTopbar, ScaleIconModeAfterGoal);
        bus.RemoveListener(EventName.ScaleIconConditionTopbar, scaleIconConditionAfterGoal);
    }

    /// <summary>
    /// The order matters in places: Combo and Tournament share the corner and so its scale, the
    /// cheer needs the finished goal, and Connect comes last because it reaches into the parts.
    /// </summary>
    private void Build()
    {
        soundStartLevel = GameObject.Add<SoundSource>();
        corner = Tie("ComboPlace", 0, 0);
        Combo = Combo.AddTo(GameObject, corner);
        Tournament = TournamentScore.AddTo(corner);
        board = Tie("Board", 0.5f, -40);
        boardFade = board.Add<CanvasGroup>();
        sign = ClosingSign.AddTo(board);
        imgBg = board.Picture("ui/level/bar_small", 0, 10);
        Goal = GoalMeter.AddTo(board);
        Counter = LevelCounter.AddTo(board);
        rule = RuleSign.AddTo(board);
        decoration = FeastDecoration.AddTo(board);
        cheer = GoalCheer.AddTo(board, Goal.GameObject);
        boosters = BoosterSigns.AddTo(Tie("BoosterPlace", 1, 0));
        Advice = LevelAdvice.AddTo(Tie("TipPlace", 0.5f, 0));
        ButtonPause = Tie("PausePlace", 1, 0).RoundButton("ui/button/pause", 0, 0, 62, PauseGame);
        ButtonPause.GameObject.Add<BackButton>();
        BlackBG = GameObject.Backdrop().GameObject;
        BlackBG.SetActive(false);
        Connect();
    }

    /// <summary>
    /// Makes a point without size at the top edge of the screen, on which parts are hung. An edge
    /// of 0 is left, 0.5 the middle and 1 right; a negative y lies lower.
    /// </summary>
    private GameObject Tie(string name, float edge, float y)
    {
        var place = GameObject.Area(name, 0, 0, 0, 0);
        place.Anchor = new Vector2(edge, 1);
        place.AnchoredPosition = new Vector2(0, y);
        return place;
    }

    private void Connect()
    {
        Goal.Reached = () =>
        {
            cheer.Begin();
            Goal.GameObject.TweenWait(PlayYummy.ShownTime).OnDone(Advice.TellWayToFinish);
        };
        Combo.CoinTarget = Goal.iconCoins.GameObject;
        Combo.Earned = coins =>
        {
            // Combos pay from the third dish on in every level, but move the goal only where coins
            // or combos are the goal.
            if (Combo.CountsForGoal) Goal.updateProgress(coins);
            if (Advice.TellCombo()) Combo.DrawAttention();
        };
        Combo.Completed = Advice.ExplainLongestCombo;
        // The bubble and the sign share one handler, so whichever appears, the sign is hung anew:
        // beside the combo if the bubble is on the right. OnFrame then takes the tournament points
        // out of its way.
        Advice.Bubble.Shown = sign.Hanging = () => sign.Hang(imgBg.GameObject.Size.X, isBesideCombo: Advice.Bubble.IsOnRight);
    }

    /// <summary>
    /// The size is part of the picture's name: "small" in a hard level gives
    /// "ui/level/bar_small_hard". Hard wins if both flags are set. Fit comes last, since it reads
    /// the width that SetNativeSize has just set.
    /// </summary>
    private void TakeSize(string size, float counterX, float goalX)
    {
        var isBig = size == "big";
        imgBg.PictureName = $"ui/level/bar_{size}" + (GameSetting.isHardLevel ? "_hard" : GameSetting.isSuperHard ? "_super" : "");
        imgBg.SetNativeSize();
        Counter.GameObject.LocalPosition = new Vector2(counterX, 5);
        Goal.GameObject.LocalPosition = new Vector2(goalX, 5);
        rule.GameObject.SetActive(isBig);
        decoration.Place(isBig);
        Fit();
    }

    // On narrow windows the board and the combo shrink until the boosters have room beside them.
    private void Fit()
    {
        boosters.Fit();
        ButtonPause.GameObject.AnchoredPosition = new Vector2(GameSetting.isIphoneX ? -76 : -46, -41);
        // LeftEdge counts from the right screen edge and is negative. With a screen 1000 wide, a
        // LeftEdge of -200 and a big board of 600, it is (500 - 200 - 26) / 300, about 0.91; wider
        // windows stop at 1.
        var scale = Math.Min(1, (Screen.Size.X / 2 + boosters.LeftEdge - BoardMargin) / (BigBoard / 2));
        corner.LocalScale = board.LocalScale = new Vector2(scale);
        // Needs the corner's new scale, which Place reads. In the example the board begins at
        // about 226, but the points would end at 365 * 0.91, about 333, so they go below the
        // combo.
        Tournament.Place(Screen.Size.X / 2 - BigBoard / 2 * scale);
        var boardEdge = imgBg.GameObject.Size.X / 2 * scale;
        // Both ranges count from the middle of the screen: board to pause button, and combo to
        // board. The second is empty while the tournament points fill that room.
        Advice.Bubble.Place(
            onRight: (boardEdge, Screen.Size.X / 2 + ButtonPause.GameObject.AnchoredPosition.X - ButtonPause.GameObject.Size.X / 2),
            besideCombo: Tournament.IsBesideCombo ? default : (Combo.RightEdge, -boardEdge));
    }

    /// <summary>
    /// Shows the counter's icon but pops the goal's; the pop of the counter's icon has its own
    /// event.
    /// </summary>
    private void ScaleIconTyleAfterGoal(EventName key, object? data)
    {
        Counter.IconTypeLevel.GameObject.SetActive(true);
        Pop(Goal.iconCoins);
    }

    private void ScaleIconModeAfterGoal(EventName key, object? data) => Pop(Counter.IconTypeLevel);

    private void scaleIconConditionAfterGoal(EventName key, object? data) => Pop(rule.iconFinish);

    /// <summary>
    /// Also shows an icon that was hidden. The sizes come from the scale read at the start, so an
    /// icon at 1 goes to 1.5, 0.95 and back to 1 within 0.3 seconds.
    /// </summary>
    private static void Pop(Image icon)
    {
        var thing = icon.GameObject;
        thing.SetActive(true);
        var scale = thing.LocalScale;
        thing.TweenSequence().Then(thing.TweenScale(scale * 1.5f, 0.1f)).Then(thing.TweenScale(scale * 0.95f, 0.1f)).Then(thing.TweenScale(scale, 0.1f));
    }
}

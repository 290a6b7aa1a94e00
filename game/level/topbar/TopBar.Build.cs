namespace Talmoria;

public sealed partial class TopBar
{
    private const float ComboScale = 4f / 3;
    private const float DialX = -67;
    private const float FirstMark = -32.5f;
    private const float MarkStep = 15.5f;

    /// <summary>What the level counts, and how far it is.</summary>
    public Image iconCoins = null!;
    public GameObject objGoal = null!;
    public Label txtCoins = null!;

    /// <summary>Takes the place of the numbers for a moment when the goal is reached.</summary>
    private Label txtReached = null!;
    public ProgressBar progressBar = null!;

    /// <summary>Where coins arrive.</summary>
    public GameObject posEffect = null!;

    /// <summary>Shown when the goal is reached.</summary>
    public GameObject efFull = null!;

    /// <summary>The guests to come or the seconds left.</summary>
    public Image IconTypeLevel = null!;
    public GameObject objLevelType = null!;
    public Label txtCUS_NUM = null!;

    /// <summary>The level's rule.</summary>
    public Image iconFinish = null!;
    public GameObject objLevelCondition = null!;

    /// <summary>Tells which rule was broken.</summary>
    public Label NoteIsfinish = null!;
    public GameObject BlackBG = null!;

    public Image imgBg = null!;
    public Image ObjClose = null!;
    public Label Close_txt = null!;

    /// <summary>Runs while the next dish still belongs to the combo.</summary>
    public Image ClockCombo = null!;
    public GameObject objCombo = null!;
    public GameObject[] LstItemCombo = [];
    public Label txtCoinCombo = null!;
    public Label txtCombo = null!;
    public Image imgCombo = null!;
    public Image imgSnow = null!;
    public GameObject EffectSnow = null!;
    public Image imgBGCircle = null!;
    public Image imgBGProgressbar = null!;

    /// <summary>Circle and bar of the combo, then both of them frozen.</summary>
    public Picture[] lstSprBGProgress = [];

    /// <summary>The boosters in use; each appears when it has flown here.</summary>
    public GameObject noFire = null!;
    public GameObject x2Coin = null!;
    public GameObject Boost26 = null!;

    public Button ButtonPause = null!;
    public Button btnInfoGoal1 = null!;
    public Button btnInfoGoal2 = null!;
    public Button btnInfoGoal3 = null!;
    public Button btnInfoBoost1 = null!;
    public Button btnInfoBoost3 = null!;
    public Button btnInfoBoost26 = null!;

    public SoundSource soundStartLevel = null!;

    /// <summary>Shown for a moment when the goal is reached.</summary>
    private GameObject praise = null!;
    private GameObject board = null!;
    private CanvasGroup boardFade = null!;
    private EffectClock clockAlarm = null!;
    private Sorting ruleSorting = null!;
    private CanvasGroup noteFade = null!;

    /// <summary>Puts the bar into the scene of a level.</summary>
    public static TopBar AddTo(GameObject canvas)
    {
        var root = new GameObject("TopBar", canvas);
        root.Stretch();
        root.Add<Sorting>(sorting => (sorting.Layer, sorting.Order) = ("TableBottom", 1));
        root.Add<AutoTutorial>();
        return root.Add<TopBar>(bar =>
        {
            bar.soundStartLevel = root.Add<SoundSource>();
            bar.EffectSnow = root.Area("Snow", 0, 0, 0, 0);
            bar.EffectSnow.Add<Effect>(snow => (snow.DataName, snow.Rate) = ("snow", 0.5f));
            var corner = Tie(root, "ComboPlace", 0, 0, 0);
            bar.BuildCombo(corner);
            bar.BuildTournament(corner);
            bar.board = Tie(root, "Board", 0.5f, 0, -40);
            bar.boardFade = bar.board.Add<CanvasGroup>();
            bar.BuildSign();
            bar.BuildBoard();
            bar.BuildDecoration();
            bar.BuildBoosters(root);
            bar.BuildTip(root);
            var pause = Tie(root, "PausePlace", 1, 0, 0);
            bar.ButtonPause = pause.RoundButton("ui/button/pause", 0, 0, 62, bar.PauseGame);
            bar.ButtonPause.GameObject.Add<BackButton>();
            bar.praise = Templates.Create<PlayYummy>(bar.board).GameObject;
            bar.praise.LocalScale = new Vector2(0.56f);
            bar.BlackBG = root.Backdrop().GameObject;
            bar.BlackBG.SetActive(false);
        });
    }

    private static GameObject Tie(GameObject root, string name, float edge, float x, float y)
    {
        var place = root.Area(name, 0, 0, 0, 0);
        place.Anchor = new Vector2(edge, 1);
        place.AnchoredPosition = new Vector2(x, y);
        return place;
    }

    private void BuildSign()
    {
        var place = board.Area("Sign", 0, 0, 0, 0);
        // For its few seconds it hangs in front of the boosters in use.
        place.Add<Sorting>(static sorting => (sorting.Layer, sorting.Order) = ("TableBottom", 2));
        ObjClose = place.Picture("ui/level/closing_sign", 0, SignDown, 124);
        Close_txt = ObjClose.GameObject.Text("", 0, -14, 84, 40, 24, "Plum");
    }

    private void BuildBoard()
    {
        imgBg = board.Picture("ui/level/bar_small", 0, 10);

        objGoal = board.Area("Goal", 0, 5, 244, 60);
        var frame = objGoal.Fill("ui/panel/bar_l", 9, 0, 226, 44).GameObject;
        var fill = frame.Fill("ui/panel/bar_l_fill_gold", 0, 0, 210, 28);
        fill.Fill = FillKind.Horizontal;
        progressBar = frame.Add<ProgressBar>(bar => bar.Bar = fill);
        txtCoins = frame.Text("", 10, 2, 142, 40, 27, "Plum");
        txtReached = frame.Term("Gameplay/Goal_reached", 10, 2, 146, 40, 24, "Plum");
        txtReached.GameObject.SetActive(false);
        efFull = objGoal.Icon("ui/level/tick", 112, 4, 40, 40).GameObject;
        posEffect = objGoal.Area("Arrival", -98, 0, 58, 58);
        iconCoins = posEffect.Icon("ui/level/goal_coins", 0, 0, 58, 58);
        btnInfoGoal2 = InfoButton(objGoal);

        objLevelType = board.Area("Counter", 0, 5, 110, 60);
        objLevelType.Fill("ui/pill", 14, 0, 94, 48, 0.9f);
        txtCUS_NUM = objLevelType.Text("", 25, 2, 54, 40, 28, "Plum");
        IconTypeLevel = objLevelType.Icon("ui/level/limit_customers", -20, 0, 56, 56);
        clockAlarm = IconTypeLevel.GameObject.Add<EffectClock>(alarm => alarm.Enabled = false);
        btnInfoGoal1 = InfoButton(objLevelType);

        objLevelCondition = board.Area("Rule", 187, 5, 62, 62);
        iconFinish = objLevelCondition.Icon("ui/level/no_burn", 0, 0, 60, 60);
        ruleSorting = iconFinish.GameObject.Add<Sorting>(sorting => (sorting.Layer, sorting.Order) = ("TableBottom", 2));
        NoteIsfinish = iconFinish.GameObject.Text("", 0, -40, 1100, 130, 54, "Plum");
        NoteIsfinish.GameObject.LocalScale = Vector2.Zero;
        noteFade = NoteIsfinish.GameObject.Add<CanvasGroup>(group => group.Alpha = 0);
        btnInfoGoal3 = InfoButton(objLevelCondition);
    }

    private void BuildCombo(GameObject place)
    {
        lstSprBGProgress = [.. new[] { "dial", "combo_bar", "combo_dial_frozen", "combo_bar_frozen" }.Select(static name => Pictures.Get("ui/level/" + name))];
        objCombo = place.Area("Combo", 132, -40, 160, 48);
        objCombo.LocalScale = new Vector2(ComboScale);
        var bar = lstSprBGProgress[1].Size / ComboScale;
        imgBGProgressbar = objCombo.Fill("ui/level/combo_bar", FirstMark + 3.5f * MarkStep, -3, bar.X, bar.Y);
        LstItemCombo = [.. Enumerable.Range(0, LongestCombo).Select(mark => objCombo.Icon("ui/star", FirstMark + mark * MarkStep, -2.5f, 17, 17).GameObject)];
        imgBGCircle = objCombo.Icon("ui/level/dial", DialX, 0, 48, 48);
        ClockCombo = objCombo.Icon("ui/level/dial_fill", DialX, -0.5f, 48, 48);
        ClockCombo.Fill = FillKind.Radial;
        ClockCombo.FillOrigin = FillOrigin.Top;
        ClockCombo.FillClockwise = false;
        imgCombo = objCombo.Icon("ui/boost/boost_11", DialX, 0, 30, 30);
        imgSnow = objCombo.Icon("fx/snowflake", -51, -15, 18, 18);
        txtCombo = objCombo.Term("Gameplay/Combo", 16, 16, 70, 14, 12, "Plum");
        txtCoinCombo = objCombo.Area("Bonus", 0, -25, 0, 0).Text("", 0, 0, 60, 28, 23, "Orange");
        txtCoinCombo.GameObject.Icon(RewardPictures.CoinOf(GameSetting.IDWorldMap), -31, 0, 22, 22);
        txtCoinCombo.GameObject.SetActive(false);
    }

    private void BuildBoosters(GameObject root)
    {
        (noFire, btnInfoBoost1) = Booster(root, 1);
        (x2Coin, btnInfoBoost3) = Booster(root, 3);
        (Boost26, btnInfoBoost26) = Booster(root, 26);
    }

    private static (GameObject Root, Button Button) Booster(GameObject root, int booster)
    {
        var place = Tie(root, $"Booster{booster}", 1, 0, 0);
        place.Size = new Vector2(52);
        place.Fill("ui/boost/slot_chosen", 0, 0, 52, 52, 0.5f);
        place.Icon(RewardPictures.Of(booster), 0, 1, 42, 42);
        place.SetActive(false);
        return (place, InfoButton(place));
    }

    private static Button InfoButton(GameObject thing)
    {
        thing.Add<PressArea>();
        return thing.Add<Button>(button => button.PressScale = 1);
    }
}

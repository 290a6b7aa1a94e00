namespace Talmoria;

/// <summary>Dishes that follow each other quickly make a combo, which brings coins from the third one on.</summary>
public sealed class Combo : Component
{
    public const int Longest = 8;
    public const int FirstPaid = 3;

    private const float Scale = 4f / 3;

    private static readonly int[] Achievements = [4, 5, 6, 18, 19, 20];
    private static readonly float[] BonusX = [-1.5f, 14, 30, 46, 62, 76];

    /// <summary>Seconds that the next dish may take.</summary>
    public float timeCombo;

    /// <summary>A combo is open.</summary>
    public bool isCombo => CountCombo > 0;

    /// <summary>The dishes of the open combo.</summary>
    public int CountCombo;

    /// <summary>The badge of the last combo.</summary>
    public GameObject? posCombo;

    public Label txtCoinCombo = null!;
    public Label txtCombo = null!;
    public Image imgBGProgressbar = null!;
    public GameObject EffectSnow = null!;

    /// <summary>Hears how many coins a dish has brought.</summary>
    public Action<int> Earned = static _ => { };

    /// <summary>Hears of the longest combo.</summary>
    public Action Completed = static () => { };

    /// <summary>Where the coins of the longest combo fly when coins are the goal.</summary>
    public GameObject? CoinTarget { get; set; }

    private Tween bonusShow;

    public ComboDial Dial { get; private set; } = null!;

    public ComboStars Stars { get; private set; } = null!;

    /// <summary>Where the meter ends on the screen.</summary>
    public float RightEdge => imgBGProgressbar.GameObject is var bar ? bar.ToCanvas(new Vector2(bar.Rect.Right, 0)).X : 0;

    /// <summary>Coins of combos count for the goal.</summary>
    public static bool CountsForGoal => GameSetting.Type_Level is LevelGoal.Coins or LevelGoal.Combos;

    /// <summary>What a combo of so many dishes brings in all.</summary>
    public static int CoinsOfAll(int dishes) => Enumerable.Range(1, dishes).Sum(CoinsOf);

    /// <summary>What the next dishes would bring if the open combo never broke.</summary>
    public int CoinsOfNext(int dishes) => Enumerable.Range(CountCombo, dishes).Sum(static before => CoinsOf(before % Longest + 1));

    /// <summary>Puts the meter into the corner of the bar.</summary>
    public static Combo AddTo(GameObject bar, GameObject corner)
    {
        var snow = bar.Area("Snow", 0, 0, 0, 0);
        snow.Index = 0;
        snow.Add<Effect>(static snow => (snow.DataName, snow.Rate) = ("snow", 0.5f));
        var meter = corner.Area("Combo", 132, -40, 160, 48);
        meter.LocalScale = new Vector2(Scale);
        return meter.Add<Combo>(combo =>
        {
            combo.EffectSnow = snow;
            combo.imgBGProgressbar = meter.Picture("ui/level/combo_bar", ComboStars.Middle, -3);
            combo.imgBGProgressbar.GameObject.Size /= Scale;
            combo.Stars = ComboStars.AddTo(meter);
            combo.Dial = ComboDial.AddTo(meter);
            combo.txtCombo = meter.Term("Gameplay/Combo", 16, 16, 70, 14, 12, "Plum");
            combo.txtCoinCombo = meter.Area("Bonus", 0, -25, 0, 0).Text("", 0, 0, 60, 28, 23, "Orange");
            combo.txtCoinCombo.GameObject.Icon(RewardPictures.CoinOf(GameSetting.IDWorldMap), -31, 0, 22, 22);
            combo.txtCoinCombo.GameObject.SetActive(false);
        });
    }

    /// <summary>A dish was served: the combo goes on, or begins anew after its eighth dish.</summary>
    public void Serve(CustomerObject cus, Vector2 enpos)
    {
        CountCombo = CountCombo % Longest + 1;
        Dial.Fill(CountCombo != Longest);
        var coins = CoinsOf(CountCombo);
        if (CountCombo >= FirstPaid) Pay(coins);
        Stars.Show(CountCombo);
        AudioManage.instance.PlayComboSound(CountCombo - 1);
        if (CountCombo < FirstPaid) return;
        AnimCombo(cus, enpos, coins);
        if (CountCombo == Longest) Celebrate();
    }

    /// <summary>Sets how long a combo stays open: longer with easy combo.</summary>
    public void UseBoost11()
    {
        timeCombo = GameSetting.Time_Combo;
        if (!GameSetting.useBoost11) return;
        timeCombo *= GameSetting.valueBoost_11;
        GameSetting.MarkBoostUsed(BoosterId.EasyCombo);
    }

    /// <summary>Lets the combo look frozen while easy combo is on.</summary>
    public void Freeze(bool isOn)
    {
        Dial.Freeze(isOn);
        EffectSnow.SetActive(isOn);
        txtCombo.GameObject.SetActive(!isOn);
        imgBGProgressbar.Picture = Pictures.Get(isOn ? "ui/level/combo_bar_frozen" : "ui/level/combo_bar");
    }

    /// <summary>Lets the time of the open combo pass.</summary>
    public void Run()
    {
        if (isCombo && !Dial.Run(timeCombo, CountCombo is >= FirstPaid and < Longest)) End();
    }

    /// <summary>The time is over: the next dish begins anew.</summary>
    public void End()
    {
        var lost = CountCombo;
        CountCombo = 0;
        Dial.Empty();
        if (lost != Longest) Stars.Drop(lost);
    }

    /// <summary>Beats some times, so that everybody looks here.</summary>
    public void DrawAttention()
    {
        for (var i = 0; i < 3; i++) Delay(() => Beat(1.12f), i + 0.3f);
    }

    private static int CoinsOf(int dishes) => dishes switch
    {
        3 => GameSetting.CoinCombo3,
        4 => GameSetting.CoinCombo4,
        5 => GameSetting.CoinCombo5,
        6 => GameSetting.CoinCombo6,
        7 => GameSetting.CoinCombo7,
        8 => GameSetting.CoinCombo8,
        _ => 0,
    };

    private void Pay(int coins)
    {
        GameSetting.Current_Coins += coins;
        GameSetting.Coins_Combo += coins;
        Earned(coins);
        DataManager.GetInstance().GetDataAchievement().AddScoreAchiment(Achievements[CountCombo - FirstPaid], 1);
        ShowBonus(coins);
    }

    private void ShowBonus(int coins)
    {
        var bonus = txtCoinCombo.GameObject;
        bonusShow.Kill();
        txtCoinCombo.Text = $"+{coins}";
        bonus.LocalPosition = new Vector2(BonusX[CountCombo - FirstPaid], 0);
        bonus.LocalScale = new Vector2(0.7f);
        bonus.SetActive(true);
        bonusShow = bonus.TweenSequence()
            .Then(bonus.TweenScale(1, 0.1f).Ease(Ease.OutBack))
            .Wait(1)
            .Then(bonus.TweenScale(0.7f, 0.1f))
            .OnDone(() => bonus.SetActive(false));
    }

    private void AnimCombo(CustomerObject cus, Vector2 place, int coins)
    {
        if (ComboEffect.Show(CountCombo, coins, cus, place) is not { } badge) return;
        // When several guests are served at once, a badge on each of them would hide them all.
        if (posCombo is { } last && Alive(last)) ComboEffect.TakeAway(last);
        posCombo = badge;
        if (CountCombo == Longest) Completed();
    }

    private void Beat(float size) => GameObject.TweenScale(Scale * size, 0.6f).Ease(Ease.Punch);

    private void Celebrate()
    {
        GameSetting.AddScoreDailyTask(DailyTaskId.LongestCombos, 1);
        // Where coins count they fly to the goal, else to what the combo has earned.
        Stars.PayOut(CountsForGoal && CoinTarget != null ? CoinTarget : txtCoinCombo.GameObject);
        Dial.Cheer($"x{Longest}", ComboStars.PayOutTime);
        Beat(1.18f);
    }
}

namespace Talmoria;

// Dishes that follow each other quickly make a combo, which brings coins from the third one on.
public sealed partial class TopBar
{
    private const int LongestCombo = 8;
    private const int FirstPaid = 3;

    /// <summary>The badge lies below the order, between the guest and the next one, so that it hides no face.</summary>
    private const float BadgeHeight = 132;
    private const float BadgeLeaves = 0.15f;
    private const float BadgeStep = 9;

    private static readonly Vector2 BadgeSize = new(80, 80);

    private static readonly int[] Achievements = [4, 5, 6, 18, 19, 20];
    private static readonly float[] BonusX = [-1.5f, 14, 30, 46, 62, 76];

    /// <summary>Seconds that the next dish may take.</summary>
    public float timeCombo;

    /// <summary>A combo is open.</summary>
    public bool isCombo;

    /// <summary>The dishes of the open combo.</summary>
    public int CountCombo;

    /// <summary>The last effect of a combo.</summary>
    public GameObject? posCombo;

    public Rig? animMaxCombo;

    private Tween bonusShow;

    /// <summary>A dish was served: the combo goes on, or begins anew after its eighth dish.</summary>
    public void UpdateClockCombo(CustomerObject cus, Vector2 enpos)
    {
        served = cus;
        CountCombo++;
        isCombo = true;
        ClockCombo.FillAmount = 1;
        WarnOfEnd();
        ClockCombo.GameObject.SetActive(CountCombo != LongestCombo);
        if (CountCombo > LongestCombo) CountCombo = 1;
        var coins = CoinsOf(CountCombo);
        if (CountCombo >= FirstPaid) Pay(coins);
        ShowStars();
        AudioManage.instance.PlayComboSound(CountCombo - 1);
        if (CountCombo < FirstPaid) return;
        AnimCombo(cus, PlaceOfBadge(enpos with { Y = cus.GameObject.Position.Y + BadgeHeight }), coins);
        if (CountCombo != LongestCombo) return;
        GameSetting.AddScoreDailyTask(DailyTaskId.LongestCombos, 1);
        CashIn();
    }

    /// <summary>Sets how long a combo stays open: longer with easy combo.</summary>
    public void UseBoost11()
    {
        timeCombo = GameSetting.Time_Combo;
        if (!GameSetting.useBoost11) return;
        timeCombo *= GameSetting.valueBoost_11;
        GameSetting.MarkBoostUsed(11);
    }

    /// <summary>Lets the combo look frozen while easy combo is on.</summary>
    public void UpdateUIBoost11(EventName key, object? on)
    {
        var isOn = on is true;
        imgCombo.GameObject.SetActive(isOn);
        imgSnow.GameObject.SetActive(isOn);
        EffectSnow.SetActive(isOn);
        txtCombo.GameObject.SetActive(!isOn);
        imgBGCircle.Picture = lstSprBGProgress[isOn ? 2 : 0];
        imgBGProgressbar.Picture = lstSprBGProgress[isOn ? 3 : 1];
    }

    /// <summary>What a combo of so many dishes brings in all.</summary>
    internal static int CoinsOfCombo(int dishes) => Enumerable.Range(1, dishes).Sum(CoinsOf);

    /// <summary>What the next dishes would bring if the open combo never broke.</summary>
    internal int CoinsOfNext(int dishes) => Enumerable.Range(CountCombo, dishes).Sum(static before => CoinsOf(before % LongestCombo + 1));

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
        TellCombo();
        GameSetting.Current_Coins += coins;
        GameSetting.Coins_Combo += coins;
        DataManager.GetInstance().GetDataAchievement().AddScoreAchiment(Achievements[CountCombo - FirstPaid], 1);
        ShowBonus(coins);
        if (levelType is LEVEL_TYPE.COIN or LEVEL_TYPE.COMBO) updateProgress(coins);
    }

    // It may move a little, so that the dials of the stations can be read.
    private static Vector2 PlaceOfBadge(Vector2 wanted) =>
        PlaceBetweenStations.Nearest(wanted, BadgeSize, from x in Enumerable.Range(-2, 5) from y in Enumerable.Range(0, 3) select wanted + BadgeStep * new Vector2(x, y));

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
        if (Templates.Create($"Prefab/Combo/ComboEffect{CountCombo}", cus.GameObject) is not { } effect) return;
        effect.Get<FlyEffectComobo>()!.numCombo = coins;
        effect.Position = place;
        effect.SetActive(true);
        // When several guests are served at once, a badge on each of them would hide them all.
        if (posCombo is { } last && Alive(last)) last.TweenScale(0, BadgeLeaves).OnDone(last.Destroy);
        posCombo = effect;
        animMaxCombo = effect.Get<Rig>()!;
        animMaxCombo.SetAnimation($"+{CountCombo}", false);
        if (CountCombo == LongestCombo && !GameSetting.HasTutorial(MoreTutorialBase.MaxCombo)) StartRoutine(ExplainMaxCombo());
    }

    private IEnumerator<Wait> ExplainMaxCombo()
    {
        yield return Wait.Seconds(0.5f);
        if (MoreTutorialBase.Begin(TypeMoreTutorial.TutorialMaxCombo)) yield break;
        // Whoever still has guests to serve reads it while the level goes on.
        Tell("ui/star", Localization.Translate("Tut/MaxCombo_0"));
        GameSetting.SetTutorial(MoreTutorialBase.MaxCombo, 1);
    }

    private void RunCombo()
    {
        if (!isCombo) return;
        ClockCombo.FillAmount -= Clock.Delta / timeCombo;
        WarnOfEnd();
        if (ClockCombo.FillAmount <= 0) ResetCombo();
        else if (isTypeLevelTimes && GameSetting.CUS_NUM <= 1) isTypeLevelTimes = false;
    }

    private void ResetCombo()
    {
        var lost = CountCombo;
        isCombo = false;
        CountCombo = 0;
        ClockCombo.GameObject.SetActive(false);
        WarnOfEnd();
        if (lost == LongestCombo) return;
        ShowStars();
        DropStars(lost);
    }
}

/*
 * Runs the reveal as a chain of coroutines and tween callbacks. Present drops the banner and calls
 * StepShowWin, whose PlayAnim works out what was won and starts the cook, the stars and ShowItem.
 * From there the callback of Pop counts a cell and pops the next one, while ShowCombos waits for
 * CompleteCountPriceFood before combos and tips are added to the coins. The amounts come from
 * GameSetting, and CurrentCountCoin remembers where the coin number goes on. Steps along the chain
 * check isclick, so that a player who leaves early ends it.
 */
namespace Talmoria;

// Shows what the win has brought: the banner falls, the stars land, the cells pop up one after the other and count.
public sealed partial class GameWin
{
    /// <summary>
    /// These numbers index Items and txtCountItemTMP, and times EffectsOfCell also EffectItems.
    /// BuildBoard has to add the cells in the same order, and the loops rely on Coins being first
    /// and SeasonPoints last.
    /// </summary>
    private const int Coins = 0;
    private const int GemsCell = 1;
    private const int Card = 2;
    private const int Key = 3;
    private const int PassPoints = 4;
    private const int TournamentPoints = 5;
    private const int SeasonPoints = 6;
    private const int EffectsOfCell = 3;

    /// <summary>
    /// Indexes into txtCombo_Tips and txtCombo_tipTMP, in the order of the AddRow calls. The order
    /// on the screen is another one, set by PlaceRows.
    /// </summary>
    private const int Combos = 0;
    private const int Tips = 1;
    private const int Dishes = 2;

    private const float CountTime = 0.2f;
    private const float WayPopTime = 0.25f;
    private const float FireworksEvery = 3.2f;

    /// <summary>The cook who celebrates.</summary>
    public Rig AnimMC = null!;

    /// <summary>What appears when the banner hangs.</summary>
    public List<GameObject> GroupAnimActive = [];

    public Image imgCoins = null!;
    public Image imgEvent = null!;

    /// <summary>The banner with its title.</summary>
    public Rig animStarCongratulation = null!;

    public GameObject effectParent = null!;
    public GameObject effectPhaoHoa = null!;
    public GameObject canon = null!;
    /// <summary>
    /// Length of the cook's first animation, measured in PlayAnim; SetLoopAnimMC waits that long
    /// before it starts the loop.
    /// </summary>
    public float timeAnimMC;
    /// <summary>
    /// ShowItem waits a tenth of this, about 0.14 seconds, before the coin cell pops up.
    /// </summary>
    public float timeAnimStar = 1.433f;

    /// <summary>The cells: coins, gems, card, key, pass points, tournament points, and season points when the bonus pass has some too.</summary>
    public List<CanvasGroup> Items = [];

    public List<Label> txtCountItemTMP = [];

    /// <summary>Three for each cell but those of points.</summary>
    public List<Effect> EffectItems = [];

    /// <summary>The rows for combos, tips and dishes.</summary>
    public List<CanvasGroup> txtCombo_Tips = [];

    public List<Label> txtCombo_tipTMP = [];
    public List<Effect> EffectStar = [];
    public List<Effect> EffectCanonPaper = [];

    /// <summary>The stars, which fall into their places.</summary>
    public Rig ParStarRange = null!;

    public bool isShowGem;
    public bool isShowCard;
    public bool isShowKey;
    public bool ishowPoint;
    public bool isShowPointFT;

    /// <summary>The player goes on: what still comes shows its final numbers at once.</summary>
    public bool CancelShow => isclick;

    /// <summary>
    /// Set by the first ShowNext, so that the later calls for other cells don't start ShowCombos
    /// again.
    /// </summary>
    public bool isShowingCombo_Tips;

    /// <summary>The number from which the coins count on.</summary>
    public int CurrentCountCoin;

    /// <summary>The coins of all dishes are counted.</summary>
    public bool CompleteCountPriceFood;

    private static int Gems => GameSetting.Bonus3Star + GameSetting.RewardHardLevel;

    /// <summary>Counts the coins of the level; without its callback once the player goes on.</summary>
    public void CountNumcoin(int StartCount, int TargetCount, Action? ActionComplete)
    {
        if (CancelShow) txtCountItemTMP[Coins].Text = $"{GameSetting.Current_Coins}";
        else Count(txtCountItemTMP[Coins], "", StartCount, TargetCount, ActionComplete);
    }

    protected override void OnLateFrame()
    {
        // The title follows the banner's rig and the crown the cook's hat. The crown's scale is
        // set back to 1 after Carry, so it keeps its own size.
        animStarCongratulation.Carry("title", title);
        if (crown == null) return;
        AnimMC.Carry("hat", crown);
        crown.LocalScale = Vector2.One;
    }

    private IEnumerator<Wait> Present()
    {
        yield return Wait.Real(0.1f);
        animStarCongratulation.GameObject.SetActive(true);
        title.SetActive(true);
        animStarCongratulation.SetAnimation("animBannerCongratulation", false);
        effectParent.SetActive(true);
        // The fall gets the heights 69 - 22 = 47 and 69, along with the cannons and the cook.
        banner.Add<EffectGameWin>(fall => (fall.x, fall.yStart, fall.yEnd, fall.starFly, fall.spineChar) = (BoardX, BannerY - BannerBounce, BannerY, canon, AnimMC.GameObject));
        yield return Wait.Real(0.25f);
        Delay(LightFireworks, 0.15f);
        yield return Wait.Real(0.35f);
        // The board and the stars are switched on before StepShowWin, which starts the board's
        // tween and the stars' animation.
        foreach (var shown in GroupAnimActive) shown.SetActive(true);
        StepShowWin();
        CaculaterAdsInter();
        ChoosePointPicture();
        yield return Wait.Real(0.9f);
        if (!isclick) txtLevel.GameObject.Parent!.SetActive(true);
    }

    private void LightFireworks()
    {
        effectPhaoHoa.SetActive(true);
        Repeat(Firework, 0, FireworksEvery);
    }

    private void Firework()
    {
        foreach (var rocket in effectPhaoHoa.Children) rocket.Get<Effect>()?.Play();
    }

    private void StepShowWin()
    {
        AnimMC.Initialize();
        // The button was built without an action and gets it here.
        btnTaptpContinue.Click = btnGameWin;
        PlayAnim();
    }

    private void PlayAnim()
    {
        // Has to come first: it sets the flags that IsShown reads, and the cells popped by
        // ShowItem depend on them.
        SetShowInfos();
        // Both stay shrunk to nothing until ShowWayOn lets them grow; whether they are active is
        // decided separately.
        btnAdsX2Coin.GameObject.LocalScale = btnNextStar.GameObject.LocalScale = Vector2.Zero;
        // The panel's pivot lies on its upper edge, so growing from height 0 unrolls it downwards.
        panel.LocalScale = new Vector2(1, 0);
        panel.TweenScaleY(1, 0.3f).Ease(Ease.OutBack);
        // The animation is chosen by the stars won, such as stars_2 for two. StarLands is hooked
        // to this rig and answers its landings.
        ParStarRange.SetAnimation($"stars_{_levelStage}", false);
        AnimMC.GameObject.SetActive(true);
        AnimMC.SetAnimation("character", false);
        LetGuestsCheer();
        timeAnimMC = AnimMC.Length("character");
        StartRoutine(SetLoopAnimMC());
        StartRoutine(ShowItem());
        foreach (var paper in EffectCanonPaper) paper.Play();
    }

    private IEnumerator<Wait> SetLoopAnimMC()
    {
        yield return Wait.Seconds(timeAnimMC);
        AnimMC.SetAnimation("character_loop");
    }

    // Each landing has its own light and a higher tone than the one before it.
    private void StarLands(string landing)
    {
        // The last character of the name is the star: a name ending in 2 lights star_2, plays tone
        // 4 and uses EffectStar[1]. A name that doesn't end in a digit is ignored.
        if (!int.TryParse(landing[^1..], out var star)) return;
        var place = ParStarRange.PlaceOf($"star_{star}").Translation;
        Effects.Play("star_landed", ParStarRange.GameObject.ToCanvas(place), starLights);
        AudioManage.instance.PlayComboSound(2 * star);
        EffectStar[star - 1].GameObject.LocalPosition = place;
        EffectStar[star - 1].GameObject.SetActive(true);
        EffectStar[star - 1].Play();
    }

    private void SetShowInfos()
    {
        var isEncore = GameSetting.IsEncore;
        isShowGem = GameSetting.Bonus3Star > 0 || GameSetting.RewardHardLevel > 0;
        // A card or key belongs to one stage of the level, so it is shown just for the win that
        // reaches exactly this stage, and not in an encore.
        isShowCard = !isEncore && ConnectDB.GetCardLevel(GameSetting.Num_Levels, GameSetting.IDWorldMap) == _levelStage;
        isShowKey = !isEncore && ConnectDB.GetKeyLevel(GameSetting.Num_Levels, GameSetting.IDWorldMap) == _levelStage;
        ishowPoint = PointSSPWin >= 1;
        isShowPointFT = GameSetting.ScorePlus >= 1;
        // Or-ed in, so that a flag that is already set stays set when this win brings neither.
        GameSetting.isEffectKeyCard |= isShowCard || isShowKey;
        for (var cell = Coins; cell <= SeasonPoints; cell++)
        {
            Items[cell].GameObject.LocalScale = Vector2.Zero;
            Items[cell].GameObject.SetActive(IsShown(cell));
        }
        // Placing comes after the flags, because hidden cells and rows take no room.
        PlaceCells();
        PlaceRows();
    }

    // A row without coins would only look like a reproach, and dishes alone are all the coins anyway.
    private void PlaceRows()
    {
        var hasMore = GameSetting.Coins_Combo > 0 || GameSetting.Coins_Tip > 0;
        (int Row, bool IsShown)[] rows = [(Dishes, hasMore), (Combos, GameSetting.Coins_Combo > 0), (Tips, GameSetting.Coins_Tip > 0)];
        var count = rows.Count(static row => row.IsShown);
        var place = 0;
        foreach (var (row, isShown) in rows)
        {
            var placed = txtCombo_Tips[row].GameObject;
            placed.LocalScale = Vector2.Zero;
            placed.SetActive(isShown);
            // place counts just the shown rows, which keeps them centred without gaps: three stand
            // at -172, 0 and 172, two at -86 and 86.
            if (isShown) placed.AnchoredPosition = new Vector2((place++ - (count - 1) / 2f) * RowDistance, 0);
        }
    }

    /// <summary>
    /// Coins fall through to true, so PlaceCells has at least one cell to place.
    /// </summary>
    private bool IsShown(int cell) => cell switch
    {
        GemsCell => isShowGem,
        Card => isShowCard,
        Key => isShowKey,
        PassPoints => ishowPoint,
        TournamentPoints => isShowPointFT,
        SeasonPoints => PointsBesideBonus > 0,
        _ => true,
    };

    private IEnumerator<Wait> ShowItem()
    {
        ActivebtnAdsX2Coin();
        yield return Wait.Seconds(timeAnimStar / 10);
        yield return Wait.FrameEnd;
        GameSetting.ChangeUICoin(imgCoins);
        GameSetting.ChangeUICoin(imgCoinfly);
        // Runs beside the counting, so the buttons don't wait for the numbers; a great act keeps
        // them back for TimeForGreat.
        Delay(ShowWayOn, Act.IsGreat ? TimeForGreat : 0);
        // The next cell starts to pop as soon as the coins begin to count, not when they have
        // finished.
        Pop(Items[Coins], Coins, () =>
        {
            ShowCoin();
            ShowNext(Coins);
        });
    }

    private void ShowCoin()
    {
        AudioManage.instance.PlayRunCoin();
        // With the booster this amount is already doubled. For 240 the cell counts to 120,
        // CountCoinuseBoost shows the booster, and the count then goes on to 240.
        var price = GameSetting.Coin_New_DW;
        if (GameSetting.isDoubleCoin)
        {
            CurrentCountCoin = price / 2;
            CountNumcoin(0, price / 2, () => StartRoutine(CountCoinuseBoost()));
        }
        else
        {
            CurrentCountCoin = price;
            CountNumcoin(0, price, CompletePrice);
        }
    }

    // Half of the coins first; then the booster shows what it has added.
    private IEnumerator<Wait> CountCoinuseBoost()
    {
        // The waits are a little longer than the fades before them: the booster picture appears
        // and goes, then the "x2" appears and goes, and after that the coins count on.
        yield return Wait.Seconds(0.1f);
        boostx2.SetActive(true);
        txtAdded.Text = "x2";
        Fade(0, 1, 0.3f);
        yield return Wait.Seconds(0.9f);
        Fade(0, 0, 0.1f);
        yield return Wait.Seconds(0.1f);
        Fade(1, 1, 0.3f);
        yield return Wait.Seconds(1.3f);
        Fade(1, 0, 0.1f);
        yield return Wait.Seconds(0.2f);
        CountNumcoin(CurrentCountCoin, GameSetting.Coin_New_DW, CompletePrice);
        // Combos and tips start from the total without them: 300 coins with 20 from tips and 40
        // from combos give 240. It is set while the count still runs; ShowCombos waits for
        // CompletePrice, which comes at the end of that count.
        CurrentCountCoin = GameSetting.Current_Coins - GameSetting.Coins_Tip - GameSetting.Coins_Combo;
    }

    private void CompletePrice() => CompleteCountPriceFood = true;

    private void ShowNext(int before)
    {
        // Skips hidden cells: after the coins, with no gems and no card, the key comes next. Past
        // SeasonPoints the chain of cells ends.
        var next = before + 1;
        while (next <= SeasonPoints && !IsShown(next)) next++;
        if (next <= SeasonPoints && !CancelShow) ShowCell(next);
        if (isShowingCombo_Tips) return;
        isShowingCombo_Tips = true;
        StartRoutine(ShowCombos());
    }

    private void ShowCell(int cell) => Pop(Items[cell], cell, () =>
    {
        Count(txtCountItemTMP[cell], "", 0, ValueOf(cell), null);
        PlaySoundOf(cell);
        ShowNext(cell);
    });

    /// <summary>
    /// Card and key fall through to 1, as a win brings one of each. The coins are asked for by
    /// ShowFinalNumbers alone and give the whole total, with combos and tips in it.
    /// </summary>
    private int ValueOf(int cell) => cell switch
    {
        Coins => GameSetting.Current_Coins,
        GemsCell => Gems,
        PassPoints => PointSSPWin,
        TournamentPoints => GameSetting.ScorePlus,
        SeasonPoints => PointsBesideBonus,
        _ => 1,
    };

    private static void PlaySoundOf(int cell)
    {
        var audio = AudioManage.instance;
        if (cell == GemsCell) audio.PlayClickGem();
        else if (cell == Key) audio.PlayCollectKey();
        else audio.PlayClickCoin();
    }

    private IEnumerator<Wait> ShowCombos()
    {
        yield return Wait.Until(() => CompleteCountPriceFood);
        if (CancelShow) yield break;
        // Set at once instead of counted, because the coin cell has just counted the same amount.
        txtCombo_tipTMP[Dishes].Text = $"+{GameSetting.Coin_New_DW}";
        Pop(txtCombo_Tips[Dishes], -1, static () => { });
        // Both pops are called even for a row without coins, because EndReveal hangs at the end of
        // their callbacks. With 240 from dishes, 40 from combos and 20 from tips, the coin number
        // goes on to 280 and then to 300.
        Pop(txtCombo_Tips[Combos], -1, () =>
        {
            CountRow(Combos, GameSetting.Coins_Combo, () => AddToCoins(GameSetting.Current_Coins - GameSetting.Coins_Tip, null));
            Pop(txtCombo_Tips[Tips], -1, () => CountRow(Tips, GameSetting.Coins_Tip, () => AddToCoins(GameSetting.Current_Coins, EndReveal)));
        });
    }

    private void CountRow(int row, int coins, Action done)
    {
        // Once the player goes on, done isn't called: the final numbers replace everything that
        // would follow.
        if (CancelShow) ShowFinalNumbers();
        else Count(txtCombo_tipTMP[row], "+", 0, coins, done);
        if (coins > 0) AudioManage.instance.PlayClickCoin();
    }

    private void AddToCoins(int target, Action? done)
    {
        CountNumcoin(CurrentCountCoin, target, done);
        // Moved on at once and not at the end of the count, so that the next call starts from the
        // right number.
        CurrentCountCoin = target;
    }

    // Whoever goes on early still sees all that was won.
    private void ShowFinalNumbers()
    {
        for (var cell = Coins; cell <= SeasonPoints; cell++)
        {
            if (IsShown(cell)) ShowFinal(Items[cell], txtCountItemTMP[cell], $"{ValueOf(cell)}");
        }
        ShowFinal(txtCombo_Tips[Combos], txtCombo_tipTMP[Combos], $"+{GameSetting.Coins_Combo}");
        ShowFinal(txtCombo_Tips[Tips], txtCombo_tipTMP[Tips], $"+{GameSetting.Coins_Tip}");
        ShowFinal(txtCombo_Tips[Dishes], txtCombo_tipTMP[Dishes], $"+{GameSetting.Coin_New_DW}");
    }

    private static void ShowFinal(CanvasGroup shown, Label text, string value)
    {
        // Running tweens have to go first, or their next step would overwrite the final size and
        // number.
        Tweens.KillAll(shown.GameObject);
        Tweens.KillAll(text.GameObject);
        (shown.Alpha, shown.GameObject.LocalScale, text.Text) = (1, Vector2.One, value);
    }

    // Nobody has to watch the numbers to their end.
    private void ShowWayOn()
    {
        if (isclick) return;
        btnTaptpContinue.GameObject.SetActive(true);
        btnTaptpContinue.GameObject.LocalScale = Vector2.Zero;
        PopWay(btnTaptpContinue);
        // The delay equals the time in which Continue grows, so the buttons at its sides start
        // when it has its full size.
        PopWay(btnAdsX2Coin).Delay(WayPopTime);
        PopWay(btnNextStar).Delay(WayPopTime);
    }

    private static Tween PopWay(Button way) => way.GameObject.TweenScale(1, WayPopTime).Ease(Ease.OutBack).RealTime();

    private void EndReveal()
    {
        if (isclick) return;
        // The hand belongs to Continue, so it isn't called while the video is on offer.
        if (btnAdsX2Coin.GameObject.ActiveSelf) EventDispatcher.Instance.Dispatch(EventName.DestroyHand, null);
        else EventDispatcher.Instance.Dispatch(EventName.ShowHand, 0.5f);
    }

    // Grows from nothing past its size, with the light of its cell.
    private void Pop(CanvasGroup shown, int cell, Action done)
    {
        shown.Alpha = 0;
        shown.TweenAlpha(1, 0.5f * Pace);
        // Cell 1 plays effects 3 to 5. The cells of points lie beyond the end of the list and play
        // none, and neither do the rows, which pass -1.
        for (var i = cell * EffectsOfCell; cell >= 0 && i < Math.Min((cell + 1) * EffectsOfCell, EffectItems.Count); i++) EffectItems[i].Play();
        // Grows to 1.1 and shrinks back to 1, so done comes after 0.6 times Pace.
        shown.GameObject.TweenScale(1.1f, 0.4f * Pace).OnDone(() => shown.GameObject.TweenScale(1, 0.2f * Pace).OnDone(done));
    }

    private static void Count(Label text, string sign, int from, int to, Action? done)
    {
        // The time is the same for 5 coins and 5000, so large wins don't hold up the chain.
        var run = text.GameObject.TweenInt(from, to, CountTime, number => text.Text = $"{sign}{number}").RealTime();
        if (done != null) run.OnDone(done);
    }

    private void ChoosePointPicture()
    {
        // The row was built with the signs of the bonus pass; for other points its picture, tag
        // and title are exchanged. The children are found by the names that AddPoints gives them.
        var (points, sign) = (Items[PassPoints].GameObject, IsBonusPoint ? EventSign.BonusPass : EventSign.SeasonPass);
        imgEvent.PictureName = sign.Picture;
        points.Find("Tag")!.Get<Image>()!.PictureName = sign.Tag;
        points.Find("Name")!.Get<Localize>()!.Term = sign.Title;
    }

    /// <summary>Counts the ends of levels for those who see ads.</summary>
    public static void CaculaterAdsInter()
    {
        const string count = "MaxAdsEndgameTemp";
        if (DataManager.GetInstance().m_DataCurrency.NoAds.Length == 0) StoredSettings.SetInt(count, StoredSettings.GetInt(count) + 1);
    }
}

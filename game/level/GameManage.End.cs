namespace Talmoria;

// How a level ends, and how it goes on when the player takes an offer.
public sealed partial class GameManage
{
    private const float ShownRuleTime = 2.2f;
    private const float TimeToSee = 1.2f;
    private const float BadNewsTime = 2.4f;

    /// <summary>Lets a level that can't be won any more go on to its last guest, so that it is known what it would have brought.</summary>
    public bool PlaysToEnd;

    /// <summary>The end has begun; it is decided one frame later.</summary>
    private bool isEnding;

    /// <summary>The win screen, which pays the win, has opened; it goes before the level does.</summary>
    private bool isWinPaid;

    /// <summary>What counts for the goal.</summary>
    public static int Score => GameSetting.Type_Level switch
    {
        LevelGoal.Dishes => GameSetting.Current_Dishes,
        LevelGoal.Likes => GameSetting.Current_Likes,
        LevelGoal.Combos => GameSetting.Coins_Combo,
        _ => GameSetting.Current_Coins,
    };

    /// <summary>The goal is reached and the rule is kept up to now: whoever stops here has won. Once the round has ended, no rule is judged any more.</summary>
    public bool CanFinish =>
        GameSetting.LevelState == LevelState.Playing && !_endGame
        && GameSetting.GOAL > 0 && Score >= GameSetting.GOAL && (HasEnded || BrokenRule == LEVEL_TYPE.NONE);

    /// <summary>The goal is reached and no rule can take it away: all that still comes is extra.</summary>
    public bool IsWinCertain => CanFinish && !IsLesson && GoalLine.Rule == null;

    /// <summary>The round is won, and all guests that it still has are there.</summary>
    public bool IsOnlyFinishing => !GameSetting.HasClock && CusNum_Level < 1 && IsWinCertain;

    /// <summary>After a missed goal: offers more time or more guests, unless the goal is too far for that.</summary>
    public void OnCheckInitBoostNM()
    {
        if (!LostLevel.IsInReach && InitGameLose(1)) return;
        // The lesson tells that nobody else will come.
        var lesson = GameSetting.HasClock ? TypeMoreTutorial.TutorialNeedMoreTime : TypeMoreTutorial.TutorialNeedMoreCus;
        if ((GameSetting.HasClock || CusNum_Level < 1) && MoreTutorialBase.Begin(lesson)) return;
        if (GameSetting.HasClock) InitNeedBuyTimer();
        else UIGameplayManager.Instance?.onShowNMC();
    }

    public void InitNeedBuyTimer()
    {
        SendAllAway();
        UIGameplayManager.Instance?.onShowNMT();
    }

    /// <summary>The time is up, the player has finished the round or the last guest has gone: only who has everything is still there.</summary>
    private bool HasEnded => isEnding || GameSetting.CUS_NUM < 1;

    private int OrderWhenGoingOn => CountCusTus >= GameSetting.Max_Cus ? 0 : CountCusTus;

    /// <summary>Closes a round that is won, as the end of its time does: whoever has everything still pays.</summary>
    public void FinishNow()
    {
        if (!CanFinish || HasEnded) return;
        TutorialManage.Instance?.EndLesson();
        (totalCusLevel, CusNum_Level, GameSetting.CUS_NUM) = (totalCusLevel - CusNum_Level, 0, 0);
        if (GameSetting.HasClock) TopBar.instance?.ConvertIntToTime(0);
        else TopBar.instance?.ShowCloseCus(true);
        StartRoutine(EndTime());
    }

    /// <summary>The player has taken an offer: the level goes on, and everybody who waits is patient again.</summary>
    public void UsingBoost(bool isCreateCus)
    {
        CountCusTus = OrderWhenGoingOn;
        _endGame = isEnding = false;
        // What has burnt since the last guest left broke no rule, and the second chance forgives all.
        if (BrokenRule != LEVEL_TYPE.NONE) GameSetting.isHungry = GameSetting.isItemFire = GameSetting.isItemRecebin = false;
        ClockBase.KeepReadyFood();
        foreach (var guest in GameSetting.LstCustomerCreate)
        {
            if (guest.MoveTarget == Target.GOTOBAR) guest.StatusObj?.TimeLest?.AddTimesBoost(GameData.OnGetTimeWait());
        }
        if (isCreateCus && CountCusInit < MostGuests) CreateCusUsingBoost();
        StartCountdown();
    }

    /// <summary>The level is won.</summary>
    public void InitGameWin()
    {
        UIGameplayManager.Instance?.ShowLockClick(false);
        GameSetting.isNeedTimer = false;
        if (GameSetting.isPlayLevelExtra) MyFirebaseTracking.TrackingGamewinExtra();
        else MyFirebaseTracking.TrackingGamewin();
        StopCountTimes();
        SendAllAway();
        WinForPasses();
        StartRoutine(LoadMap());
        isWinPaid = true;
        UIGameplayManager.Instance?.onShowGamewin();
    }

    /// <summary>The level is lost, for a reason: 1 the goal, 2 burnt food, 3 food in the bin, 4 a hungry guest. False while the pause panel is open.</summary>
    public bool InitGameLose(int typelost)
    {
        if (GameSetting.isPauseGame) return false;
        AudioManage.instance.Music.Stop();
        if (GameSetting.isPlayLevelExtra) MyFirebaseTracking.TrackingGameloseExtra(typelost);
        else MyFirebaseTracking.TrackingGamelose(typelost);
        StopCountTimes();
        SendAllAway();
        StartRoutine(LoadMap());
        UIGameplayManager.Instance?.onShowLevelFail();
        LoseForPasses();
        return true;
    }

    /// <summary>Ends the level at once, for testers: 1 wins it, 2 loses it.</summary>
    public void TestButton(int ID)
    {
        if (ID == 2)
        {
            GameSetting.OnPauseGame();
            _endGame = InitGameLose(1);
        }
        if (ID != 1 || UIGameplayManager.Instance == null) return;
        switch (GameSetting.Type_Level)
        {
            case LevelGoal.Coins: GameSetting.Current_Coins = GameSetting.GOAL; break;
            case LevelGoal.Dishes: GameSetting.Current_Dishes = GameSetting.GOAL; break;
            case LevelGoal.Likes: GameSetting.Current_Likes = GameSetting.GOAL; break;
            case LevelGoal.Combos: GameSetting.Coins_Combo = GameSetting.GOAL; break;
        }
        GameSetting.DestroyAllCus();
        GameSetting.OnPauseGame();
        Win();
    }

    /// <summary>Decides at once what would be decided when the round is finished now.</summary>
    public void DecideWin()
    {
        if (CanFinish) GameSetting.EnterLevelState(LevelState.Won);
    }

    // Its pictures, and the dish that leads there, come while the player still looks at the result.
    private static IEnumerator<Wait> LoadMap()
    {
        yield return Wait.Frame;
        Bundles.Load("dish");
        yield return Wait.Frame;
        Bundles.Load("map");
        yield return Wait.Frame;
        GameSetting.LoadBundleMap(GameSetting.IDWorldMap);
    }

    private void SendAllAway()
    {
        GameSetting.DestroyAllCus();
        CountCusInit = 0;
    }

    private void End()
    {
        if (isEnding) return;
        isEnding = true;
        StartRoutine(EndGame(0));
    }

    private void EndOutOfReach()
    {
        isEnding = true;
        BonusCoin.TakeLast();
        GameSetting.OnPauseGame();
        AutoTutorial.Instance.destroyHand();
        TutorialManage.Instance?.SetBlockInput(true);
        TopBar.instance?.TellOutOfReach(BadNewsTime);
        Hurry.While(StartRoutine(EndAfterBadNews()), TimeToSee);
    }

    private IEnumerator<Wait> EndAfterBadNews()
    {
        yield return Wait.Real(BadNewsTime);
        yield return Wait.Until(static () => !GameSetting.isPauseGame);
        TutorialManage.Instance?.OnClear();
        GameSetting.OnPauseGame();
        Miss();
    }

    private static bool LeavesHungry(CustomerObject guest) => guest is { isLeave: true, StatusObj.TimeLest.timeTemp: <= 0 };

    private IEnumerator<Wait> EndGame(float _times)
    {
        yield return Wait.Seconds(_times);
        // What a guest has left on the counter was earned: it counts before the round is judged.
        if (BonusCoin.TakeLast()) yield return Wait.Seconds(BonusCoin.TimeToSee);
        // Nobody celebrates before the eyes of a guest who leaves hungry.
        if (Score >= GameSetting.GOAL) yield return Wait.Until(static () => !GameSetting.LstCustomerCreate.Exists(LeavesHungry));
        // Whoever has just paused the level, or reads about a booster, hears of the end afterwards.
        yield return Wait.Until(static () => !GameSetting.isOnPause);
        // Whoever is on the way out walks on, whatever opens above the level.
        GameSetting.LstCustomerCreate.RemoveAll(static guest => guest.isLeave);
        GameSetting.DestroyAllCus();
        GameSetting.OnPauseGame();
        if (Score >= GameSetting.GOAL)
        {
            Win();
            yield break;
        }
        Miss();
    }

    private void Miss()
    {
        _endGame = true;
        TopBar.instance?.Goal.ShowFinalScore();
        OnCheckInitBoostNM();
    }

    private void Win()
    {
        _endGame = true;
        GameSetting.EnterLevelState(LevelState.Won);
        UIGameplayManager.Instance?.ShowLockClick(true);
        StartRoutine(startAnimGameWin());
    }

    private IEnumerator<Wait> startAnimGameWin()
    {
        yield return Wait.Seconds(0.25f);
        Mixer.Switch(Mixer.Music, false);
        InitGameWin();
    }

    private static IEnumerator<Wait> OnShowChancePopup(LEVEL_TYPE levelType)
    {
        yield return Wait.Real(ShownRuleTime);
        yield return Wait.Until(static () => !GameSetting.isPauseGame && TutorialManage.Instance is not { TutorialBurn: true });
        TutorialManage.Instance?.OnClear();
        UIGameplayManager.Instance?.onShowChance(levelType);
        GameSetting.isShowChane = true;
        MoreTutorialBase.Begin(TypeMoreTutorial.TutorialNSC);
    }

    // With the pause panel open nothing happens; the rule is still broken when it closes.
    private IEnumerator<Wait> OnShowGameLost(int typelost)
    {
        yield return Wait.Real(ShownRuleTime);
        TutorialManage.Instance?.OnClear();
        _endGame = InitGameLose(typelost);
    }
}

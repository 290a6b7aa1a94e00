namespace Talmoria;

// From the goal panel to the first guest.
public sealed partial class GameManage
{
    /// <summary>Where the first guest comes later than this after the opening, nobody comes before it.</summary>
    private const float LongestDelay = 2.2f;

    /// <summary>The first guest has come before the kitchen has opened.</summary>
    private bool isFirstWelcome;

    /// <summary>Shows what the level asks for. The panel calls <see cref="LoadGame"/> when it has flown away.</summary>
    public void StartGameplay()
    {
        GameSetting.StopAllAudio();
        StartRoutine(IEStartGamePlay());
        Hurry.While(this, static () => UIGameplayManager.Instance is { _lockClick.ActiveSelf: true }, 0);
    }

    /// <summary>Opens the kitchen, which then begins the level.</summary>
    public void LoadGame()
    {
        if (GameSetting.IsLevelHasTutorials()) TutorialManage.Instance?.SetBlockInput(true);
        StartRoutine(WaitLoadGame());
    }

    /// <summary>Lets the first guest come in behind the goal panel, to sit down when the kitchen opens in some seconds, unless a lesson brings its own or all come later.</summary>
    public void WelcomeFirstGuest(float opensIn)
    {
        if (GameSetting._timeDelayInitCus > LongestDelay || CheckTypeLevel() < 1 || GameSetting.IsLevelHasTutorials()) return;
        isFirstWelcome = CreateCustomer();
        GameSetting.LstCustomerCreate.LastOrDefault()?.ArriveIn(opensIn);
    }

    /// <summary>Starts the timers: guests come and the clock runs.</summary>
    public void CountTime()
    {
        Repeat(CheckInitCus, GameSetting._timeDelayInitCus, Tick);
        Repeat(pauseDozadudAnim, 0, Tick);
        _countNeedMorCus = _countNeedMoreTimes = _countBoostChance = 0;
        time = 0;
        if (!isFirstWelcome) IndexCustomerWait = 0;
        GameSetting.LstCusID = [];
        GameSetting.ResetCountUsingBoost();
        StartCountdown();
    }

    /// <summary>Tells everybody that the kitchen may look different now.</summary>
    public void LoadItem() => EventDispatcher.Instance.Dispatch(EventName.UpgradeItem, null);

    private static IEnumerator<Wait> IEStartGamePlay()
    {
        if (TopBar.instance is { } bar)
        {
            bar.iconCoins?.GameObject.SetActive(false);
            bar.IconTypeLevel?.GameObject.SetActive(false);
            bar.iconFinish?.GameObject.SetActive(false);
        }
        UIController.Instance?.INITGoal();
        yield return Wait.Seconds(GoalController.ShownTime);
        GameSetting.PlayAllAudio();
        TopBar.instance?.soundStartLevel?.PlayOneShot(Sounds.Get("Sounds/level_start"));
        TopBar.instance?.showTimeCusLevel();
    }

    private IEnumerator<Wait> WaitLoadGame()
    {
        yield return Wait.Seconds(0.3f);
        ManageRestarant.Instance?.OpenFood();
        BoostGameplay.Instance?.CheckUnlockBoost();
        ShowChosenBoosters();
        LoadItem();
    }
}

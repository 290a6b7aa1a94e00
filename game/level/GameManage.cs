namespace Talmoria;

/// <summary>The rules of the running level: who comes, who is served, and when it is won or lost.</summary>
public sealed partial class GameManage : Component
{
    /// <summary>The guests that take turns.</summary>
    internal const int PoolSize = 9;

    /// <summary>Seconds between two steps of all timers of the level.</summary>
    private const float Tick = 0.1f;

    private static Instance<GameManage> instance;

    /// <summary>The places at the counter, from left to right.</summary>
    public List<BarClick> lstBar = [];

    /// <summary>The end of the level has been decided.</summary>
    public bool _endGame;

    /// <summary>Uses of more guests, more time and the second chance in this level.</summary>
    public int _countNeedMorCus;

    public int _countNeedMoreTimes;
    public int _countBoostChance;

    /// <summary>The places at the counter, the least patient guest first.</summary>
    private List<BarClick> _currentList = [];

    public static GameManage? Instance => instance.Value;

    private static bool IsLesson => TutorialManage.Instance is { isTutorial: true };

    protected override void OnWake() => EventDispatcher.Instance.AddListener(EventName.AutoServe, CheckServeFoodUsingBoost);

    protected override void OnEnable()
    {
        instance.Set(this);
        CountCusInit = CountCusTus = 0;
        _timeCreateCus = 0;
        GameSetting.ResetDataGameplay();
        if (!GameSetting.HasClock) CusNum_Level = totalCusLevel = GameSetting.CUS_NUM;
        GameSetting.LstCustomerCreate = [];
        GameSetting.isPlayGame = false;
        BeginForPasses();
        if (GameSetting.useBoost12) StartRoutine(runEffectBoost12());
        ByteBrewTracking.TrackTimeOpenGameToGP();
    }

    protected override void OnStart() => Cus_Index = Chance.Range(0, MaxObjCus);

    protected override void OnDisable()
    {
        Cancel(CheckInitCus);
        Cancel(pauseDozadudAnim);
        instance.Clear(this);
    }

    // Whoever closes the window after the goal has won all the same.
    protected override void OnQuit()
    {
        DecideWin();
        if (GameSetting.isGamewin && !isWinPaid) InitGameWin();
    }

    protected override void OnDestroy() => EventDispatcher.Instance.RemoveListener(EventName.AutoServe, CheckServeFoodUsingBoost);
}

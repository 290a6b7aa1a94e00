namespace Talmoria;

/// <summary>Lets used hearts come back with time, and tells what the counters of hearts show.</summary>
public sealed partial class ManagerHeart : Component
{
    private static Instance<ManagerHeart> instance;

    private DateTime refillStart;

    public static ManagerHeart? Instance => instance.Value;

    /// <summary>The number of hearts.</summary>
    public string strNumHeart { get; private set; } = "";

    /// <summary>The time until the next heart or of infinite hearts, or the word for full.</summary>
    public string strTimeHeart { get; private set; } = "";

    public bool isActiveinfinityHeart { get; private set; }

    public bool isActivetxtHeart => !isActiveinfinityHeart;

    public bool isActiveBtnAddHeart => !isActiveinfinityHeart && GameConstan.GetHeart() < GameConstan.maxHeart;

    /// <summary>Seconds until the next heart.</summary>
    public int countTime { get; private set; }

    /// <summary>Seconds of infinite hearts that are left.</summary>
    public int countTimeHeart { get; private set; }

    /// <summary>The runs that count down, where they do.</summary>
    public Routine? _countTimeHeart { get; private set; }

    public Routine? _countTimeHeartInfinity { get; private set; }

    private static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    /// <summary>Works out hearts and times anew and gives the hearts whose time has come.</summary>
    public void updateHeart()
    {
        if (GameSetting.CheckImmortalHeart())
        {
            TimeHeartInfinity();
            return;
        }
        isActiveinfinityHeart = false;
        Stop(_countTimeHeartInfinity);
        if (GameConstan.GetHeart() < GameConstan.maxHeart) GiveEarnedHearts();
        if (GameConstan.GetHeart() >= GameConstan.maxHeart) BeFull();
        ShowHearts();
    }

    /// <summary>A heart was bought or received.</summary>
    public void PlusHeart(EventName key, object? data)
    {
        strNumHeart = $"{GameConstan.GetHeart()}";
        if (GameConstan.GetHeart() >= GameConstan.maxHeart) BeFull();
        ShowHearts();
        MiniTopbar.Instance?.RunAnimHeart();
        TopBarMap.Instance?.RunAnimHeart();
    }

    /// <summary>Room for more hearts ends with the season that gave it. Where only the clock was wrong, the season goes on, and gives it again.</summary>
    public void SetDefaultMaxHeart()
    {
        var season = DataManager.GetInstance().GetCurrentSeasonPass();
        if (season is { End: not null, IsRunning: false }) GameConstan.SetMaxHeart(GameConstan.UsualHearts);
        else if (season.IsRunning && HasGivenHearts(season, ConnectDB.Season)) GameConstan.SetMaxHeart(RewardGrant.HeartsWithRoom);
        updateHeart();
    }

    /// <summary>Counts the infinite hearts down.</summary>
    public void TimeHeartInfinity()
    {
        isActiveinfinityHeart = true;
        if (InfiniteSecondsLeft() <= 0) return;
        Stop(_countTimeHeart);
        Stop(_countTimeHeartInfinity);
        _countTimeHeartInfinity = StartRoutine(CountTimeHeartInfinity());
    }

    protected override void OnWake()
    {
        if (Instance != null)
        {
            GameObject.Destroy();
            return;
        }
        instance.Set(this);
        Scenes.Keep(GameObject);
        EventDispatcher.Instance.AddListener(EventName.PlusHeart, PlusHeart);
    }

    protected override void OnStart() => updateHeart();

    protected override void OnPause(bool paused)
    {
        if (!paused) updateHeart();
    }

    protected override void OnDestroy()
    {
        instance.Clear(this);
        EventDispatcher.Instance.RemoveListener(EventName.PlusHeart, PlusHeart);
    }

    private static bool HasGivenHearts(DataSeasonPass season, SeasonTables tables) =>
        (from tier in tables.Tiers.Keys
         from isPremium in new[] { false, true }
         where season.IsTaken(tier, isPremium)
         from reward in tables.RewardsOf(tier, isPremium)
         select reward.Type).Contains(REWARD_TYPE.Heart);

    private static int InfiniteSecondsLeft() => (int)Math.Ceiling(GameSetting.ImmortalTime.TotalSeconds);

    private static void Stop(Routine? routine) => routine?.Stop();

    // The time since the refill began is worth some hearts; what is left of it counts towards the next one. A beginning that lies ahead is worth all.
    private void GiveEarnedHearts()
    {
        if (GameSetting.TryParseExactFormat(Wallet.TimeHeart, out var told)) refillStart = told;
        else if (Wallet.TimeHeart.Length == 0 && _countTimeHeart is not { IsRunning: true }) refillStart = Clock.UtcNow;
        var seconds = (Clock.UtcNow - refillStart).TotalSeconds;
        var missing = GameConstan.maxHeart - GameConstan.GetHeart();
        if (seconds < 0 || seconds >= missing * GameConstan.timeCoutHeart)
        {
            GameConstan.AddHeart(missing, true);
            return;
        }
        var earned = (int)(seconds / GameConstan.timeCoutHeart);
        if (earned > 0)
        {
            GameConstan.AddHeart(earned, true);
            MoveRefillOn(earned);
        }
        countTime = GameConstan.timeCoutHeart - (int)(seconds - earned * GameConstan.timeCoutHeart);
        strTimeHeart = TimeLeft.Minutes(TimeSpan.FromSeconds(countTime));
        if (_countTimeHeart is not { IsRunning: true }) _countTimeHeart = StartRoutine(CountDownTime());
    }

    private void MoveRefillOn(int hearts)
    {
        refillStart = refillStart.AddSeconds(hearts * GameConstan.timeCoutHeart);
        Wallet.TimeHeart = GameSetting.ConvertTimeToString(refillStart);
    }

    private void BeFull()
    {
        Stop(_countTimeHeart);
        Wallet.TimeHeart = "";
        if (!isActiveinfinityHeart) strTimeHeart = Localization.Translate("Full");
    }

    private void ShowHearts()
    {
        strNumHeart = $"{GameConstan.GetHeart()}";
        TopBarMap.Instance?.SetInfoHeart();
        MiniTopbar.Instance?.SetInfoHeart();
    }

    private IEnumerator<Wait> CountDownTime()
    {
        while (true)
        {
            yield return Wait.Real(1);
            updateHeart();
        }
    }

    private IEnumerator<Wait> CountTimeHeartInfinity()
    {
        while ((countTimeHeart = InfiniteSecondsLeft()) > 0)
        {
            strTimeHeart = TimeLeft.Minutes(TimeSpan.FromSeconds(countTimeHeart));
            ShowHearts();
            yield return Wait.Real(1);
        }
        updateHeart();
    }
}

namespace Talmoria;

/// <summary>The lucky wheel. What it will stop at belongs to the player from the moment it begins to turn.</summary>
public sealed partial class SpinWheel : PopupOnMap
{
    private const float SpinTime = 3.2f;
    private const int MostDraws = 100;
    private const int BestPrize = 1;

    /// <summary>Before it hardly anybody loses a heart.</summary>
    private const int LevelOfLosses = 10;

    /// <summary>The minutes of free hearts that were won and not claimed yet.</summary>
    private const string UnclaimedHearts = "WheelHearts";

    private static Instance<SpinWheel> instance;

    private readonly List<Segment> segments = [];
    private GameObject Wheel = null!;
    private Rig ring = null!;
    private Rig cook = null!;
    private SoundSource _audioSource = null!;
    private Button btnSpin = null!;
    private Button btnClose = null!;
    private int index;

    public static SpinWheel? Instance => instance.Value;

    /// <summary>What the wheel has drawn last.</summary>
    public (REWARD_TYPE Type, int Quantity) Reward => (segments[index].Type, segments[index].Quantity);

    /// <summary>It turns, or its prize waits to be claimed.</summary>
    public bool Spin { get; private set; }

    public override NamePopups GetNamePopup() => NamePopups.SpinWheel;

    /// <summary>Draws a prize and turns the wheel to it. The spin is paid for already.</summary>
    public void DoSpin()
    {
        Spin = true;
        GameSetting.AddScoreDailyTask(DailyTaskId.WheelSpins, 1);
        index = Draw();
        Grant(segments[index]);
        AudioManage.instance.HoldMusic();
        _audioSource.Play();
        btnClose.GameObject.SetActive(false);
        // What the next spin costs is only told when this one is over.
        btnSpin.Interactable = false;
        CountToday();
        ring.SetAnimation("quay");
        cook.SetAnimation("watch");
        // The pointer ticks slower with the wheel.
        ring.GameObject.TweenFloat(1, 0, SpinTime, speed => ring.TimeScale = speed).RealTime();
        Wheel.LocalRotation %= 360;
        var turn = Wheel.TweenRounds(segments[index].Angle, SpinTime).Ease(Ease.OutCubic).RealTime().OnDone(ShowStep2);
        Hurry.While(this, () => turn.IsPlaying);
    }

    /// <summary>Spins for coins, with gems in place of those that are missing.</summary>
    public void DoSpinConvert(int _gemSpin)
    {
        if (Spin) return;
        const string Detail = "Quay_Spin_convert_gem";
        GameConstan.AddCoin("SPIN_WHEEL", "Spent", Detail, -Math.Min(Common.SpinWheelCoins, GameConstan.GetCoin()), false);
        GameConstan.AddGem("SPIN_WHEEL", "Spent", Detail, -_gemSpin, false);
        RewardFlight.RefreshCounters();
        DoSpin();
    }

    public void Close() => Hide();

    protected override void OnWake()
    {
        instance.Set(this);
        // Whoever has left before claiming them gets them now.
        BeginHearts();
        ConnectDB.LoadSpinWheelReward();
        FillWheel();
        Wheel.LocalRotation = segments[BestPrize].Angle % 360;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        CheckTimeAds();
        Repeat(CheckTimeAds, 1, 1);
        Repeat(Blink, 0, BlinkTime);
    }

    protected override void OnDisable()
    {
        if (Spin) AudioManage.instance.GoOnWithMusic();
    }

    protected override void OnDestroy() => instance.Clear(this);

    // The weights are served from the last segment down; the first one takes what they leave. What a beginner can't use yet isn't won.
    private int Draw()
    {
        for (var draw = 0; draw < MostDraws; draw++)
        {
            var fromEnd = OfferKit.Pick(segments.Skip(1).Reverse().Select(static segment => segment.Percent), Chance.Range(1, 101));
            var drawn = fromEnd is { } place ? segments.Count - 1 - place : 0;
            if (!IsUseless(segments[drawn].Type)) return drawn;
        }
        return 0;
    }

    private static bool IsUseless(REWARD_TYPE type) => type == REWARD_TYPE.HeartIntiny
        ? GameData.OnGetLevel(1) < LevelOfLosses && GameConstan.GetHeart() >= GameConstan.maxHeart
        : ItemBoostInfor.IsUnknown(type);

    private static void Grant(Segment won)
    {
        var (type, quantity) = (won.Type, won.Quantity);
        GameSetting.SetLevelStartEndGroup(GameSetting.Num_LevelsTmp);
        MyFirebaseTracking.TrackRewardSpinWhell(
            type is REWARD_TYPE.Coins or REWARD_TYPE.Gems ? $"{quantity}{type}" : $"{type}", GameSetting.LevelStartGroup, GameSetting.LevelEndGroup,
            GameSetting.IDWorldMap, GameSetting.isUserTest);
        if (type == REWARD_TYPE.HeartIntiny) StoredSettings.SetInt(UnclaimedHearts, quantity);
        else Give(type, quantity);
        if (type is not (REWARD_TYPE.Coins or REWARD_TYPE.Gems or REWARD_TYPE.HeartIntiny)) GameSetting.AddScoreDailyTask(DailyTaskId.BoostersWon, 1);
        StoredSettings.Flush();
    }

    private static void Give(REWARD_TYPE type, int quantity) => new RewardGrant("SPIN_WHEEL", "earned", "SpinWheel").Give(type, quantity);

    /// <summary>The time of free hearts begins when the player takes them.</summary>
    internal static void BeginHearts()
    {
        if (StoredSettings.GetInt(UnclaimedHearts) is not (> 0 and var minutes)) return;
        StoredSettings.Delete(UnclaimedHearts);
        Give(REWARD_TYPE.HeartIntiny, minutes);
    }

    private void ShowStep2()
    {
        _audioSource.Stop();
        ring.TimeScale = 1;
        ring.SetAnimation("stop");
        cook.SetAnimation("character_loop");
        SpinPrize.Show(GameObject, Reward, Clam);
    }

    // The prize is on its way to its counter.
    private void Clam()
    {
        Spin = false;
        AudioManage.instance.GoOnWithMusic();
        ring.SetAnimation("idle");
        cook.SetAnimation("idle");
        btnClose.GameObject.SetActive(true);
        UpdateUISpinWheel();
    }
}

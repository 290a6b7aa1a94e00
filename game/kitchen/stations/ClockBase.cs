namespace Talmoria;

/// <summary>
/// A timed station: shown it cooks, then its food waits to be taken, then it burns. Showing the object starts the station, hiding stops it.
/// </summary>
public class ClockBase : KitchenThing
{
    private const float WarningPart = 0.75f;
    private const float FastClockScale = 0.7f;
    private const float GuardSize = 44;

    /// <summary>How much faster everything cooks when the round is won and only its last guests wait.</summary>
    private const float FinalPace = 3;

    private static readonly List<ClockBase> Running = [];

    /// <summary>Stands at ready food that can't burn.</summary>
    private GameObject? guard;

    public TypeClock _typeClock;
    public Rig? ObjProduct;
    public Image? ImgProduct;
    public ClockEffect? _clockEffect;
    public GameObject? item;

    /// <summary>The portions of a station that makes several at once.</summary>
    public GameObject[] FriedFood = [];

    /// <summary>The ring of the dial that fills.</summary>
    public Image ImgClockFull = null!;

    /// <summary>The face of the dial.</summary>
    public Image ImgClockEmpty = null!;

    /// <summary>The sign on the dial.</summary>
    public Image ImgClock = null!;

    public float TimeCook = 10;
    public float TimeBurnt = 8;

    /// <summary>Seconds since the start.</summary>
    public float time;

    /// <summary>The food can be taken.</summary>
    public bool isComplete;

    /// <summary>The food has burnt and the station has stopped.</summary>
    public bool isDone;

    /// <summary>There is food in the station.</summary>
    public bool isNull;

    /// <summary>The dial runs.</summary>
    public bool isOpenClock;

    /// <summary>For each portion 1 when it is ready, else 0.</summary>
    public List<int> LstCoffee = [];

    /// <summary>The dial warns that the food is about to burn.</summary>
    public bool OpenEffectBurn;

    public GameObject? cookSmoke;
    public GameObject? burnSmoke;

    /// <summary>The food is burnt.</summary>
    public bool Burn;

    public bool fullCup;
    public int idCup = -1;
    public Vector2 sizeClock3Defaul;
    public bool isHavePan;

    /// <summary>Its food comes onto the plates by itself.</summary>
    public bool FillsPlates;

    /// <summary>The dial shows that the station cooks fast.</summary>
    public bool changeTimeCook;

    /// <summary>All stations whose objects are shown.</summary>
    public static IReadOnlyList<ClockBase> Active => Running;

    /// <summary>How close ready food is to burning once the dial warns: 1 when it burns.</summary>
    public float Danger => OpenEffectBurn ? Math.Clamp(((time - TimeCook) / TimeBurnt - WarningPart) / (1 - WarningPart), 0, 1) : 0;

    /// <summary>Its food isn't ready yet.</summary>
    public bool IsCooking => GameObject.ActiveSelf && time < TimeCook;

    /// <summary>Whoever taps now comes only a moment too early.</summary>
    public bool IsAlmostReady => IsCooking && TimeCook - time <= ManageRestarant.ShortWait;

    private bool HasOwnDial => Restaurant == 5 && _typeClock == TypeClock.PAN2;

    /// <summary>What its kind of station does at each turn of its food; other stations know themselves.</summary>
    protected virtual StationSteps? Steps => null;

    /// <summary>Takes the times and shows the start; runs at every start.</summary>
    public virtual void SetData() => Steps?.Start(this);

    /// <summary>The food is ready.</summary>
    public virtual void Dozadud() => Steps?.MakeReady(this);

    /// <summary>The food burns.</summary>
    public virtual void DozadudBurn()
    {
        isOpenClock = false;
        Burn = true;
        GameSetting.BurnDaily = true;
        ManageRestarant.ShowEffect("burnt", (item ?? ObjProduct?.GameObject ?? GameObject).Position);
        RemoveHint();
        if (!MoreTutorialBase.Begin(TypeMoreTutorial.TutorialBurn)) ManageRestarant.RemindOfThrowing((ImgProduct as Component ?? ObjProduct)?.GameObject ?? item);
        Steps?.Burn(this);
    }

    /// <summary>The food is taken out and the station is free.</summary>
    public virtual void GetFood()
    {
        AudioManage.instance.PlayGetPlate();
        guard?.Destroy();
        isComplete = isDone = isNull = isOpenClock = false;
        StateSmoke(false);
        StateBurn(false);
        GameObject.SetActive(false);
        Steps?.Take(this);
    }

    public virtual void PlayAnimRot() { }

    public void StateBurn(bool isActive) => burnSmoke?.SetActive(isActive);

    public void StateSmoke(bool isActive) => cookSmoke?.SetActive(isActive);

    /// <summary>Stops after the food has burnt.</summary>
    public void OnCooked()
    {
        _clockEffect?.StopEffect();
        isComplete = false;
        isDone = true;
        GameSetting.isItemFire = true;
        isOpenClock = false;
        GameObject.SetActive(false);
    }

    public void LoadBurnImage() => ShowClock("Clock2", "bgClock2", "clock2_full");

    /// <summary>The second chance: ready food gets its whole time again, and what still cooks is done.</summary>
    public void ResetUsingBoost()
    {
        if (_typeClock is < TypeClock.PAN1 or > TypeClock.PAN10) return;
        time = TimeCook;
        ImgClockFull.FillAmount = 0;
        OpenEffectBurn = false;
        _clockEffect?.StopEffect();
        OnRevertClockImg();
    }

    /// <summary>The level goes on after a pause in which nobody could take the food: what is ready gets its whole time again.</summary>
    public static void KeepReadyFood()
    {
        foreach (var station in Running)
        {
            if (station.isComplete) station.ResetUsingBoost();
        }
    }

    /// <summary>Shows that the food is ready.</summary>
    public void OnRevertClockImg()
    {
        if (!HasOwnDial)
        {
            LoadBurnImage();
            return;
        }
        ShowClock("Clock2", "bgClock5", "clock5_full");
        ImgClock.GameObject.SetActive(false);
    }

    public void OnUsingBoostCookfast()
    {
        if (isComplete) return;
        TimeCook = GameSetting.valueBoost_6;
        time = Math.Min(time, TimeCook);
    }

    protected override void OnEnable()
    {
        Running.Add(this);
        changeTimeCook = OpenEffectBurn = isComplete = false;
        sizeClock3Defaul = ImgClock.GameObject.Size;
        time = 0;
        isNull = isOpenClock = true;
        SetData();
        if (GameSetting.isUsingFaskcook) ShowFastClock();
        else ShowCookingClock();
        ImgClockFull.FillAmount = 0;
    }

    protected override void OnFrame()
    {
        if (!GameSetting.isStartGame || GameSetting.isOnPause || GameSetting.isNeedTimer || TutorialManage.Instance is { TutorialBurn: true }) return;
        if (time < TimeCook) Cook();
        else if (time < TimeCook + TimeBurnt) StayReady();
        else
        {
            DozadudBurn();
            OnCooked();
        }
    }

    protected override void OnDisable()
    {
        Running.Remove(this);
        ImgClock.GameObject.Size = sizeClock3Defaul;
        // A station that was hidden with its kitchen doesn't start again when the kitchen comes back.
        GameObject.SetActive(false);
    }

    /// <summary>Takes away the hand that points at this station.</summary>
    protected void RemoveHint()
    {
        if (AutoTutorial.Instance is { } hint && hint.itemclick?._clock == this) hint.destroyHand();
    }

    private static string Dial(string picture) => "kitchen/dial/" + picture;

    [OnGameStart]
    private static void Reset() => Running.Clear();

    private void Cook()
    {
        if (GameSetting.isUsingFaskcook) GameSetting.UsingBoostCook();
        var passed = Clock.Delta * (GameManage.Instance is { IsOnlyFinishing: true } ? FinalPace : 1);
        time += passed;
        ImgClockFull.FillAmount += passed / TimeCook;
    }

    private void StayReady()
    {
        changeTimeCook = false;
        if (!isComplete)
        {
            Dozadud();
            OnRevertClockImg();
            ImgClockFull.FillAmount = 0;
        }
        if (GameSetting.isNofire)
        {
            if (GameObject.ActiveSelf) ShowGuard();
            _clockEffect?.StopEffect();
            GameObject.SetActive(false);
            return;
        }
        if (TutorialManage.Instance is { isTutorial: true, CusCanGoToBar: false }) return;
        time += Clock.Delta;
        ImgClockFull.FillAmount += Clock.Delta / TimeBurnt;
        if (!OpenEffectBurn && time - TimeCook >= TimeBurnt * WarningPart) Warn();
    }

    // The booster takes the place of the dial that would tell when the food burns.
    private void ShowGuard()
    {
        guard?.Destroy();
        var dial = ImgClockEmpty.GameObject;
        guard = GameObject.Parent!.Icon(RewardPictures.Of((int)REWARD_TYPE.SupperCook), 0, 0, GuardSize, GuardSize).GameObject;
        guard.Position = dial.Position;
        guard.LocalScale = Vector2.Zero;
        guard.TweenScale(1, 0.3f).Ease(Ease.OutBack);
    }

    private void Warn()
    {
        OpenEffectBurn = true;
        if (_clockEffect == null) return;
        ImgClockFull.PictureName = Dial(HasOwnDial ? "clock5_full" : "clock2_full");
        _clockEffect.OnPlayEffect3();
    }

    private void ShowCookingClock()
    {
        ShowClock("Clock1", "bgClock1", "clock1_full");
        ImgClock.GameObject.SetActive(false);
    }

    private void ShowFastClock()
    {
        changeTimeCook = true;
        TimeCook = GameSetting.valueBoost_6;
        ShowClock("Clock3", "bgClock3", "clock3_full");
        ImgClock.GameObject.LocalPosition = Vector2.Zero;
        ImgClock.GameObject.Size = sizeClock3Defaul * FastClockScale;
    }

    private void ShowClock(string sign, string face, string ring)
    {
        ImgClock.PictureName = Dial(sign);
        ImgClockEmpty.PictureName = Dial(face);
        ImgClockFull.PictureName = Dial(ring);
        ImgClock.GameObject.SetActive(true);
    }
}

namespace Talmoria;

/// <summary>Celebrates a restaurant whose levels have all their stars, and gives its reward once.</summary>
public sealed class FullStar : PopupBase
{
    private const string Source = "Reward_FullStar";

    private static Instance<FullStar> instance;

    private readonly RewardGrant grant = new(Source, Source, "FullStar");
    private Image IconRes = null!;
    private GameObject sparks = null!;
    private bool isClosed;

    public static FullStar? Instance => instance.Value;

    /// <summary>Celebrates the restaurant whose last star was just won.</summary>
    [MapPopup(MapMoment.Gift, 20)]
    public static bool Celebrate()
    {
        if (GameController.IDResFullStar is not (> 0 and var restaurant)) return false;
        UIController.Instance?.InitPopupFullStar();
        EventDispatcher.Instance.Dispatch(EventName.InitFullStar, restaurant);
        return true;
    }

    public override NamePopups GetNamePopup() => NamePopups.FullStar;

    public override int GetPriority() => 9;

    /// <summary>Shows in a chest what was given.</summary>
    public override void Hide()
    {
        if (isClosed) return;
        isClosed = true;
        base.Hide();
        BoxReward2020.Present(grant.Given);
    }

    protected override void OnWake()
    {
        if (Instance == null) instance.Set(this);
        EventDispatcher.Instance.AddListener(EventName.InitFullStar, UpdateUI);
    }

    protected override void OnEnable()
    {
        AudioManage.instance.PlayFireSound();
        Repeat(PhaoHoa, 0.2f, 1.5f);
    }

    protected override void OnDestroy()
    {
        instance.Clear(this);
        EventDispatcher.Instance.RemoveListener(EventName.InitFullStar, UpdateUI);
        if (GameController.Instance is { } controller) controller.ShowingFullStar = (false, 0);
    }

    // Given at once and noted with it: whoever ends the game now has the reward, and has it only once.
    private void UpdateUI(EventName eventName, object? payload)
    {
        if (payload is not int restaurant) return;
        IconRes.PictureName = $"map/res{restaurant}_crown";
        var save = DataManager.GetInstance().GetDataRes(restaurant);
        if (save.RewardFullStar.Length > 0) return;
        DataSyncUtils.ByItself(() =>
        {
            save.RewardFullStar = "ok";
            grant.Give(REWARD_TYPE.Gems, GameSetting.GemFullStar);
            grant.Give(REWARD_TYPE.HeartIntiny, GameSetting.HeartFullStar);
            grant.Give(REWARD_TYPE.Cupcake, GameSetting.CupCakeFullStar);
            grant.Give(REWARD_TYPE.DoubleCoins, GameSetting.BoostFullStar);
        });
    }

    private void PhaoHoa() => Effects.Play("fireworks", new Vector2(Chance.Range(-400f, 400f), Chance.Range(60f, 260f)), sparks);

    [Template("Prefabs/FullStar")]
    private static GameObject Build()
    {
        var root = new GameObject("FullStar");
        root.Stretch();
        var popup = root.Add<FullStar>();
        root.Backdrop().GameObject.Add<Dimmer>();
        var rays = root.Picture("ui/chest/part_rays", 0, 60, 860);
        rays.Alpha = 0.35f;
        rays.GameObject.Add<Turning>();
        popup.sparks = root.Area("Sparks", 0, 0, 1, 1);
        var title = root.Text(Localization.Translate("Congrat"), 0, 292, 900, 80, 58, "Gold");
        popup.IconRes = root.Icon("", 0, 40, 440, 440);
        var text = root.Term("Congrat_3star", 0, -216, 860, 50, 30, "Pink");
        root.Add<EFPopupBtn>(static entrance => entrance.ScaleWhenShowPopup = false).OneByOne(0.1f, popup.IconRes, title, text);
        root.TapAnywhere("TaptoClaim", popup.Hide, out _);
        return root;
    }
}

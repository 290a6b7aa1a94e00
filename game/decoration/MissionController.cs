namespace Talmoria;

/// <summary>Lists what can be built next in the decoration, and how near the next big gift is.</summary>
public sealed partial class MissionController : PopupBase
{
    private const int MostRows = 3;

    private static Instance<MissionController> instance;

    private Image imgAvarDecorate = null!;
    private GameObject outlook = null!;
    private Image finishedArea = null!;
    private GameObject list = null!;
    private GameObject inbox = null!;
    private Label txtRestaurantCompleted = null!;
    private TabBar tabs = null!;

    public static MissionController? Instance => instance.Value;

    /// <summary>How far the missions of the area that is shown are, in the order in which they open.</summary>
    public static List<ProcessMission> processMissions { get; set; } = null!;

    /// <summary>The missions that are offered.</summary>
    public List<itemmission> lstItemmissionClone { get; } = [];

    /// <summary>What the player chooses from.</summary>
    public IEnumerable<GameObject> Needed =>
        [.. lstItemmissionClone.Select(static row => row.GameObject), tabs.TabAt(0), tabs.TabAt(1), txtGift.GameObject, btnRewardMSB.GameObject];

    /// <summary>A card is on its way to a mission; nothing else is begun meanwhile.</summary>
    public bool FlyingCard { get; set; }

    /// <summary>The next missions: up to three that are not built, of the first phase that isn't complete.</summary>
    public static IEnumerable<ProcessMission> Next => Open.Take(MostRows);

    /// <summary>Whether there are cards enough for one of the next missions.</summary>
    public static bool CanBuild => Next.Any(static mission => GameSetting._MissionDecorateData[mission.ID].Card <= DataManager.GetInstance().m_DataCurrency.TotalCard);

    private static IEnumerable<ProcessMission> Open =>
        processMissions.Find(static mission => !mission.Builted) is { Phase: var phase }
            ? processMissions.Where(mission => mission.Phase == phase && !mission.Builted).OrderBy(static mission => mission.ID)
            : [];

    /// <summary>Opens the list, unless the player is busy with something else.</summary>
    public static void Offer()
    {
        if (!MapCourse.HasTurn || UIController.Instance is not { } popups) return;
        AudioManage.instance.PlayButtonClick();
        popups.InitMissionNew();
    }

    public override NamePopups GetNamePopup() => NamePopups.MissionNew;

    public override void Hide()
    {
        // The plans of what could be built go, and a card that was on its way is back.
        DecorateController.Instance?.UpdateItemDecorate();
        TopBarMap.Instance?.UpdateCard();
        Leave();
    }

    protected override void OnWake()
    {
        instance.Set(this);
        EventDispatcher.Instance.AddListener(EventName.ClickbtnDoit, EventHide);
        foreach (var mission in Next) lstItemmissionClone.Add(itemmission.Create(list, mission.ID, lstItemmissionClone.Count));
        var area = DecorateController.Instance?.IDDecorate ?? 1;
        (imgAvarDecorate.PictureName, finishedArea.PictureName) = ($"deco/badge_area{area}", $"deco/card_area{area}");
        txtRestaurantCompleted.GameObject.SetActive(lstItemmissionClone.Count == 0);
        PlaceAds();
        SetActivebtnUpdate();
    }

    protected override void OnEnable() => UpdateUIMSB();

    protected override void OnDestroy()
    {
        instance.Clear(this);
        EventDispatcher.Instance.RemoveListener(EventName.ClickbtnDoit, EventHide);
    }

    // The player goes on to choose a look.
    private void EventHide(EventName eventName, object? payload) => Leave();

    private void Leave()
    {
        ReviewRewardMSB.Instance?.Hide();
        base.Hide();
    }

    [OnGameStart]
    private static void Reset() => (processMissions, UserinteractMission) = ([], false);
}

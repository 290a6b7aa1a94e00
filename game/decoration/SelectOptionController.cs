namespace Talmoria;

/// <summary>Lets the player choose one of the three looks of an object, which shows each of them in its place.</summary>
public sealed partial class SelectOptionController : PopupOnMap
{
    private static readonly VideoOffer FreeLook = new(14, "ADS_SELECTOPTION_DECO");
    private const int Looks = 3;
    private const int UsualLook = 2;

    private static Instance<SelectOptionController> instance;

    private readonly List<OptionPage> pages = [];
    private Button btnClose = null!;
    private GameObject hand = null!;
    private GameObject bupbleGem = null!;
    private Image imgIconGemBupble = null!;
    private Label txtnumGem = null!;
    private bool isOpen;
    private bool isShowBupbleAds;

    public static SelectOptionController? Instance => instance.Value;

    /// <summary>The mission whose object is being decorated.</summary>
    public static int IDMission { get; set; }

    /// <summary>The look that is tried.</summary>
    public int Option { get; private set; }

    /// <summary>Decides for the look that is tried.</summary>
    public Button btnChoose { get; private set; } = null!;

    /// <summary>The player has tried a look.</summary>
    public bool IsTried { get; private set; }

    /// <summary>The player has just seen an ad for the look.</summary>
    public bool IsPaidByAd { get; private set; }

    private static bool IsBuilt => Progress is { Builted: true };

    private static ProcessMission? Progress => MissionController.processMissions.Find(static mission => mission.ID == IDMission);

    private static bool IsLesson => TutorialManage.Instance is { isTutorial: true };

    /// <summary>Brings an object into view and opens its looks.</summary>
    public static void Open(int mission)
    {
        if (DecorateController.Instance is not { } decoration) return;
        IDMission = mission;
        decoration.Arrow?.Destroy();
        // Only what is being decorated stands for itself; the plans of other missions go.
        decoration.UpdateItemDecorate();
        var chosen = decoration.ObjectOf(mission);
        chosen.GameObject.SetActive(true);
        chosen.Selecting = true;
        UIController.Instance?.InitSelectOptionController();
        EventDispatcher.Instance.Dispatch(EventName.ClickbtnDoit, null);
    }

    public override NamePopups GetNamePopup() => NamePopups.SelectOption;

    /// <summary>Tries a look.</summary>
    public void SetOption(int look)
    {
        AudioManage.instance.PlayButtonNormalClick();
        Option = look;
        for (var i = 0; i < Looks; i++) pages[i].Mark(i + 1 == look);
        // In the lesson about building the player tries a look before anything else.
        IsTried = isOpen;
        isOpen = true;
        var waitsForTry = IsLesson && !IsTried && !IsBuilt;
        btnClose.GameObject.SetActive(!waitsForTry);
        btnChoose.GameObject.SetActive(!waitsForTry);
        hand.SetActive(waitsForTry);
        EventDispatcher.Instance.Dispatch(EventName.ChangeOptionItemDecorate, (IDMission, look, false));
    }

    /// <summary>Tells what the look costs that is tried; for some time an ad takes the place of the gems, and in a lesson it costs nothing.</summary>
    public void ShowPrice(int gems)
    {
        if (IsLesson) gems = 0;
        isShowBupbleAds = gems > 0 && GameConstan.HasInternet() && FreeLook.IsOpen;
        bupbleGem.SetActive(gems > 0);
        imgIconGemBupble.PictureName = isShowBupbleAds ? "ui/icon/video" : "ui/reward/gem";
        txtnumGem.Text = isShowBupbleAds ? Localization.Translate("Watch") : $"{gems}";
    }

    /// <summary>Decides for the look.</summary>
    public void ChooseOption()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (isShowBupbleAds) WatchAds();
        else Choose();
    }

    /// <summary>Closes the popup; a look that was only tried disappears.</summary>
    public override void Hide() => Leave();

    protected override void OnWake()
    {
        instance.Set(this);
        Screen.Resized += Look;
    }

    protected override void OnEnable()
    {
        var (decoration, progress) = (DecorateController.Instance, Progress);
        for (var i = 0; i < Looks; i++) pages[i].Show(DecorateLand.ChoiceOf(decoration?.IDDecorate ?? 1, IDMission, i + 1), progress?.Has(i + 1) == true);
        SetOption(decoration?.ObjectOf(IDMission).option is >= 1 and var look ? look : UsualLook);
        LeadHand();
        AnimBook();
        Look();
    }

    protected override void OnDestroy()
    {
        instance.Clear(this);
        Screen.Resized -= Look;
    }

    private void WatchAds() => VideoOffer.Watch("Rw_ChangeDecor", "ChangeDecor", () =>
    {
        if (!Alive(this)) return;
        IsPaidByAd = true;
        FreeLook.Use();
        Choose();
        MyFirebaseTracking.TrackChangeMission("Ads", GameSetting.isUserTest);
    }, () =>
    {
        if (Alive(this)) Hide();
    });

    private void Choose()
    {
        EventDispatcher.Instance.Dispatch(EventName.ChooseOptionItemDecorate, (IDMission, Option, true));
        Leave();
    }

    private void Leave()
    {
        if (!Alive(this)) return;
        DecorateController.Instance?.UpdateItemDecorate();
        TopBarMap.Instance?.UpdateCard();
        base.Hide();
        // What was just built is looked at for a while.
        if (DecorateController.Instance?.ObjectOf(IDMission).IsLanding != true) PichZoom.Instance?.LookAround();
    }

    [OnGameStart]
    private static void Reset() => IDMission = 1;
}

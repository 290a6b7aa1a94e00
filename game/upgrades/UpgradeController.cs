namespace Talmoria;

/// <summary>Where the player upgrades a kitchen.</summary>
public sealed partial class UpgradeController : PopupOnMap, IDrawnCook
{
    private const int LevelOfLessonOnMap = 5;

    private static Instance<UpgradeController> instance;

    private SoundSource _AudioUpgrade = null!;
    private TabBar tabs = null!;
    private GameObject[] tabMarks = [];
    private Image dish = null!;
    private GameObject panel = null!;
    private GameObject sign = null!;
    private Rig cook = null!;
    private bool isClosePopup;

    public static UpgradeController? Instance => instance.Value;

    /// <summary>The player came from the map and not from the screen before a level; that tells where closing leads.</summary>
    public static bool InitFromIconMap { get; set; }

    /// <summary>The restaurant whose kitchen is shown: the one in which the player is, unless another one is named.</summary>
    public int Restaurant { get => field > 0 ? field : GameSetting.IDRestaurant; set; }

    public Button btnClose { get; private set; } = null!;

    public Button tabCook { get; private set; } = null!;

    public Button tabCarrot { get; private set; } = null!;

    /// <summary>What the next level of a thing brings.</summary>
    public InfoUpgrade Info { get; private set; } = null!;

    public UpgradeItemManager itemManager { get; private set; } = null!;

    /// <summary>All tiles by the order of their things.</summary>
    public List<ItemUpgradeHandlde> LstItemUpgrade => itemManager.LstItemUpgrade;

    private static bool IsLessonDue => GameData.OnGetLevel(0) != LevelOfLessonOnMap && MoreTutorialBase.CanBegin(TypeMoreTutorial.TutorialUpgrade);

    private List<ItemUpgradeHandlde> ShownItems => tabs.Selected == 0 ? itemManager.LstItemTabCook : itemManager.LstItemTabCarrot;

    public override NamePopups GetNamePopup() => NamePopups.Upgrade;

    /// <summary>Tells that a delivery has arrived: where the thing stands while that is in view, else in a window.</summary>
    public static void ShowArrived(int item, int restaurant)
    {
        if (Instance is not { } screen || !screen.LstItemUpgrade.Exists(tile => (tile.id, tile.Restaurant) == (item, restaurant)))
        {
            UIController.Instance?.ShowUpgradeDone(item, restaurant);
            return;
        }
        if (screen.Info.IDItem == item) PopupExit.Hide(screen.Info.GameObject);
        screen.UpdateItem(item);
    }

    /// <summary>What the player does best to upgrade now; null when there are no coins for anything.</summary>
    public ItemUpgradeHandlde? Recommended() => itemManager.Recommended();

    BubbleShape IDrawnCook.Bubble => BubbleShape.FromShop;

    /// <summary>She hides none of the things in her shop.</summary>
    public Vector2 PlaceOfSpeech => panel.Parent!.ToCanvas(panel.AnchoredPosition + BesideCook);

    public bool CanSpeakOf(GameObject thing) => thing.IsBelow(GameObject) && !Info.GameObject.ActiveSelf;

    /// <summary>Brings the tab of a thing to the front.</summary>
    public void ShowTabOf(ItemUpgradeHandlde tile)
    {
        if (!ShownItems.Contains(tile)) ShowTab(1 - tabs.Selected);
    }

    /// <summary>Opens what the next level of a thing brings. Whoever still learns how to upgrade is led there by the lesson.</summary>
    public void ShowNext(int item)
    {
        if (IsLessonDue || LstItemUpgrade.Find(tile => tile.id == item) is not { } tile) return;
        ShowTabOf(tile);
        tile.OnClickUpgradeButton();
    }

    public void ClickTabCook() => SelectTab(0);

    public void ClickTabCarrot() => SelectTab(1);

    /// <summary>Shows or hides what the next level of a thing brings.</summary>
    public void ActiveInfo(bool open) => Info.GameObject.SetActive(open);

    public void OnClickCloseInfo()
    {
        PopupExit.Hide(Info.GameObject);
        PointOut();
    }

    /// <summary>Buys the next level of a thing where it stands. The first one that is delivered later is shown on its way.</summary>
    public void Buy(ItemUpgradeHandlde tile)
    {
        Info.Buy(tile);
        if (Deliveries.TimeLeft(tile.Restaurant, tile.id) == null) return;
        tile.OnPlayEffect();
        cook.SetAnimation("character_loop", false);
        PointOut();
        if (MoreTutorialBase.CanBegin(TypeMoreTutorial.TutorialUpgradeDone)) tile.OnClickUpgradeButton();
    }

    /// <summary>Shows a thing at its new level.</summary>
    public void UpdateItem(int IDItem) => StartRoutine(PlayRecommend(IDItem));

    public void OnClickCloseButton()
    {
        if (isClosePopup) return;
        isClosePopup = true;
        EventDispatcher.Instance.Dispatch(EventName.TriggerUpgrade, true);
        EventDispatcher.Instance.Dispatch(EventName.ObjectUpgradeMap, null);
        Hide();
        LeadOn();
        AchievementControl.CheckShowAchievement();
    }

    /// <summary>Only hides, to be shown again.</summary>
    public override void Hide()
    {
        if (!GameObject.ActiveInHierarchy) return;
        PopupExit.Hide(GameObject);
        MiniTopbar.Instance?.Release(this);
        itemManager.Clear();
    }

    protected override void OnEnable()
    {
        instance.Set(this);
        isClosePopup = false;
        GameSetting.CheckLoadBundleRes(Restaurant);
        UIController.Instance?.ShowStrip(true, true, false, this);
        // The map announces what arrives; after a lost level nobody does.
        if (GameManage.Instance != null) Deliveries.Unpack(Restaurant);
        itemManager.Show(Restaurant);
        dish.PictureName = GoalLine.DishesOf(Restaurant);
        ShowTab(FirstTab());
        AudioManage.instance.HoldMusic();
        _AudioUpgrade.Volume = GameSetting.VolumeUpgrade;
        _AudioUpgrade.Play();
        GameSetting.PlayAllAudio();
    }

    // There is only one of her: where she comes nearer to explain something, nobody looks over the awning. What she says from there hangs where the sign does.
    protected override void OnFrame()
    {
        sign.SetActive(TutorialManage.Instance is not { IsSpeaking: true, IsCookSeen: false });
        var place = cook.GameObject.AnchoredPosition;
        var height = TutorialManage.Instance is { IsCookSeen: true } ? CookFeet - CookHeight : CookFeet;
        cook.GameObject.AnchoredPosition = place with { Y = place.Y + (height - place.Y) * Math.Min(1, CookSpeed * Clock.UnscaledDelta) };
    }

    protected override void OnDisable()
    {
        instance.Clear(this);
        _AudioUpgrade.Stop();
        AudioManage.instance.GoOnWithMusic();
        ActiveInfo(false);
    }

    // Back to the level from which the kitchen was opened, or to the next one there.
    private void LeadOn()
    {
        if (UIMapHandle.Instance is not { } map) return;
        if (!InitFromIconMap) map.ReshowLevelSceen();
        else if (!map.LeadsOn) ManageLevel.Instance?.AutoSelectRes(Restaurant);
    }

    // Machines are what most players look for. The foods come first only when the level needs them or nothing else can be bought.
    private int FirstTab() => itemManager.NeededForLevel() != null || !UpgradeItemManager.HasSomething(itemManager.LstItemTabCook) && UpgradeItemManager.HasSomething(itemManager.LstItemTabCarrot) ? 1 : 0;

    private void SelectTab(int tab)
    {
        AudioManage.instance.PlayButtonNormalClick();
        ShowTab(tab);
    }

    private void ShowTab(int tab)
    {
        tabs.Select(tab);
        StartRoutine(CheckRecomendNew());
    }

    // The tiles set themselves up before the first one is recommended.
    private IEnumerator<Wait> CheckRecomendNew()
    {
        yield return Wait.Frame;
        PointOut();
        if (IsLessonDue) MoreTutorialBase.Begin(TypeMoreTutorial.TutorialUpgrade);
    }

    private IEnumerator<Wait> PlayRecommend(int item)
    {
        yield return Wait.Frame;
        LstItemUpgrade.Find(tile => tile.id == item)?.OnUpgradeSuccess();
        cook.SetAnimation("character_loop", false);
        yield return Wait.Seconds(0.5f);
        PointOut();
    }

    // The other tab tells that something can be bought there, too.
    private void PointOut()
    {
        itemManager.CheckRecomend();
        tabMarks[0].SetActive(tabs.Selected != 0 && UpgradeItemManager.HasSomething(itemManager.LstItemTabCook));
        tabMarks[1].SetActive(tabs.Selected != 1 && UpgradeItemManager.HasSomething(itemManager.LstItemTabCarrot));
    }

    [OnGameStart]
    private static void Reset() => InitFromIconMap = false;
}

using System.Globalization;

namespace Talmoria;

/// <summary>The boosters that the player uses while a level runs: fast serve, patience and cupcake.</summary>
public sealed partial class BoostGameplay : Component
{
    // The first version marked only the level in which the lesson is given.
    private const string FastServeLesson = "Tutorial25";

    private static Instance<BoostGameplay> instance;

    /// <summary>The three buttons from top to bottom.</summary>
    public Image[] LstItemBoost = [];
    public ModelBooster modelBooster4 = null!;
    public ModelBooster modelBooster5 = null!;
    public ModelBooster modelBooster10 = null!;
    public BoosterSprite boosterSprite = null!;

    /// <summary>Tell that a booster is new.</summary>
    public GameObject? objUnlockBoost4;
    public GameObject? objUnlockBoost5;
    public GameObject? objUnlockBoost10;

    /// <summary>Holds what flies to the guests.</summary>
    public GameObject canvas = null!;

    /// <summary>Tells about a booster and sells it; made when it is first needed.</summary>
    public UIBoostInfo? uiBoostInfo;

    public static BoostGameplay? Instance => instance.Value;

    private static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    /// <summary>Whether the first of them is there; before that no locks stand at the edge.</summary>
    private static bool HasAny =>
        GameSetting.Num_Levels >= GameSetting.lvUnlockBoost_10 || IsPast(GameSetting.lvUnlockBoost_10, PlayerPrefKey.TUTORIAL_BOOST_10) || IsFastServeOpen;

    private static bool IsFastServeOpen => GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_BOOST_4) || GameData.CheckUnlockLevel(GameSetting.lvUnlockBoost_4);

    /// <summary>Draws the buttons locked or open.</summary>
    public void CheckShowBoost()
    {
        Draw(modelBooster4, BoosterId.FastServe, IsFastServeOpen, objUnlockBoost4);
        Draw(modelBooster5, BoosterId.Patience, IsPast(GameSetting.lvUnlockBoost_5, PlayerPrefKey.TUTORIAL_BOOST_5), objUnlockBoost5);
        Draw(modelBooster10, BoosterId.Cupcake, IsPast(GameSetting.lvUnlockBoost_10, PlayerPrefKey.TUTORIAL_BOOST_10), objUnlockBoost10);
        foreach (var button in LstItemBoost) button.GameObject.SetActive(HasAny);
        // What opens later, or even in another world, isn't hung up here yet.
        if (!IsPast(GameSetting.lvUnlockBoost_5 - 1, PlayerPrefKey.TUTORIAL_BOOST_5)) modelBooster5.imgBG.GameObject.SetActive(false);
        if (!IsFastServeOpen && PlaceOf(GameSetting.lvUnlockBoost_4).World != WorldTerm(GameSetting.IDWorldMap)) modelBooster4.imgBG.GameObject.SetActive(false);
    }

    /// <summary>Shows which boosters are new.</summary>
    public void CheckUnlockBoost()
    {
        if (IsNew(BoosterId.FastServe, GameSetting.lvUnlockBoost_4) && !GameSetting.HasTutorial(FastServeLesson)) objUnlockBoost4?.SetActive(true);
        if (IsNew(BoosterId.Patience, GameSetting.lvUnlockBoost_5)) objUnlockBoost5?.SetActive(true);
        if (IsNew(BoosterId.Cupcake, GameSetting.lvUnlockBoost_10)) objUnlockBoost10?.SetActive(true);
    }

    /// <summary>Shows one booster as open, with its number.</summary>
    public void ShowUnlockBoost(int id)
    {
        if (ModelOf(id) is not { } model) return;
        model.imgBG.Alpha = 1;
        model.ShowUnlockBoost(boosterSprite, StockOf(id));
    }

    /// <summary>Points out where boosters that were just bought lie.</summary>
    public void ShowBought(int id)
    {
        ResetNumBoost();
        ShowUnlockBoost(id);
        ModelOf(id)?.imgBG.GameObject.TweenScale(1.35f, 0.7f).Ease(Ease.Punch).Delay(0.2f);
    }

    /// <summary>Writes the numbers of all three boosters.</summary>
    public void ResetNumBoost()
    {
        foreach (var id in (ReadOnlySpan<int>)[BoosterId.FastServe, BoosterId.Patience, BoosterId.Cupcake]) ModelOf(id)!.txtQuantity.Text = $"{StockOf(id)}";
    }

    /// <summary>Whether the booster helps now: fast serve whoever waits, the others guests who lose their patience, the cupcake one and patience several at once.</summary>
    public bool IsUseful(int id) => id == BoosterId.FastServe
        ? service is not { IsRunning: true } && CheckHaveOder()
        : GameSetting.LstCustomerCreate.Count(static guest => IsWaiting(guest) && guest.Feeling != Mood.Calm) >= (id == BoosterId.Cupcake ? 1 : 2);

    /// <summary>Opens the panel that sells a booster.</summary>
    public void InitPopupInfoBoost(int id)
    {
        if (!Alive(uiBoostInfo)) uiBoostInfo = Templates.Create<UIBoostInfo>(canvas);
        uiBoostInfo.GameObject.SetActive(true);
        uiBoostInfo.ShowUIBoostInfo();
        uiBoostInfo.ShowInfoBoost(id);
    }

    /// <summary>Tells from which level on a booster is there; levels are counted through both worlds.</summary>
    public static string OpensAt(int lvlUnlock)
    {
        var (level, world) = PlaceOf(lvlUnlock);
        return string.Format(CultureInfo.InvariantCulture, Localization.Translate("New_Text_UnlockAt_Boost"), LostLevel.Number(level, 1), Localization.Translate(world));
    }

    /// <summary>The same in as few letters as fit on a padlock: the level, or the world as long as the player isn't there.</summary>
    public static string OpensAtShort(int lvlUnlock)
    {
        var (level, world) = PlaceOf(lvlUnlock);
        var isHere = world == WorldTerm(GameSetting.IDWorldMap);
        return isHere ? string.Format(CultureInfo.InvariantCulture, Localization.Translate("LevelShort"), level) : Localization.Translate(world);
    }

    /// <summary>Tells it beside the booster's button.</summary>
    public void ShowInfoBoost(GameObject anchor, int lvlUnlock) => UIGameplayManager.Instance?.initPopUpWarning(1, anchor, OpensAt(lvlUnlock), new Vector2(-55, 75));

    /// <summary>Whether anybody waits for an order.</summary>
    public bool CheckHaveOder() => GameSetting.LstCustomerCreate.Exists(IsWaiting);

    protected override void OnEnable()
    {
        instance.Set(this);
        EnableButtons(true);
        CheckShowBoost();
        Screen.Resized += Fit;
        Fit();
    }

    protected override void OnStart() => ResetNumBoost();

    protected override void OnDisable()
    {
        Screen.Resized -= Fit;
        instance.Clear(this);
    }

    private static (int Level, string World) PlaceOf(int lvlUnlock)
    {
        var lastOfWorld1 = MapData.LevelsBefore(2);
        return lvlUnlock > lastOfWorld1 ? (lvlUnlock - lastOfWorld1, WorldTerm(2)) : (lvlUnlock, WorldTerm(1));
    }

    private static string WorldTerm(int world) => world > 1 ? "Map6" : "Map5";

    private static bool IsWaiting(CustomerObject guest) => Alive(guest) && guest is { isOrder: true, isServe: false };

    // Both open in the first world.
    private static bool IsPast(int level, string lesson) => GameSetting.IDWorldMap > 1 || GameSetting.Num_Levels > level || GameSetting.HasTutorial(lesson);

    private static bool IsNew(int id, int level) => GameSetting.Num_Levels >= level && !GameSetting.HasTutorial($"TUTORIAL_BOOST_{id}");

    private static int StockOf(int id) => Wallet.GetBooster(DataCurrency.SlotOf(id));

    private ModelBooster? ModelOf(int id) => id switch
    {
        BoosterId.FastServe => modelBooster4,
        BoosterId.Patience => modelBooster5,
        BoosterId.Cupcake => modelBooster10,
        _ => null,
    };

    private void Draw(ModelBooster model, int id, bool isOpen, GameObject? notice)
    {
        if (!isOpen)
        {
            // Only a small padlock hangs on the wall.
            model.ShowLockBoost(boosterSprite);
            model.imgBG.Alpha = 0;
            return;
        }
        notice?.SetActive(false);
        ShowUnlockBoost(id);
    }
}

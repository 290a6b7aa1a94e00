namespace Talmoria;

/// <summary>The kitchen of the running level: it opens what the player has reached and starts the level.</summary>
public partial class ManageRestarant : KitchenThing
{
    private const string Opened = "OK";

    private static readonly List<ItemClickBase> NoItems = [];
    private static readonly List<StorageBase> NoPlates = [];

    private const float ArrivalTime = 0.9f;

    private static Instance<ManageRestarant> instance;

    private double atRest;

    /// <summary>The upgrade items of the groups.</summary>
    public int _idMachineJuice;
    public int _idPan1;
    public int _idPan2;
    public int _idStorage1;
    public int _idStorage2;
    public int _idTrayFood;

    /// <summary>For each upgrade item what appears when it opens.</summary>
    public GameObject?[] LstFood = [];

    /// <summary>What stands on the places that are still free.</summary>
    public List<PlaceKeeper> Keepers = [];

    public GameObject?[] LstEffect1 = [];
    public GameObject?[] LstEffect2 = [];
    public GameObject[] LstPan1 = [];
    public GameObject[] LstPan2 = [];
    public GameObject[] LstTray = [];
    public GameObject[] lstStorage1 = [];
    public GameObject[] lstStorage2 = [];
    public GameObject[] lstObjJuice = [];
    public ClockJuice[] ObjClockJuice = [];
    public TypeJuice typeJuice;

    /// <summary>The sound of opening was heard in this kitchen.</summary>
    public bool soundOpenFood;

    /// <summary>What takes taps, the plates, and what the helping hand taps, each in the order of the kitchen.</summary>
    public List<ItemClickBase> LstItemClick = [];
    public List<StorageBase> lstStorage = [];
    public List<ItemClickBase> LstItemClickHelpingHand = [];

    /// <summary>The figures that stand still while the level is paused.</summary>
    public Rig[] dozadudAnim = [];

    public static ManageRestarant? Instance => instance.Value;

    /// <summary>Something new is still on its way to its place.</summary>
    public bool IsOpeningFood => Clock.Time < atRest;

    /// <summary>What takes taps in the running kitchen.</summary>
    public static List<ItemClickBase> Items => Instance?.LstItemClick ?? NoItems;

    /// <summary>What the helping hand taps in the running kitchen.</summary>
    public static List<ItemClickBase> HelpingHand => Instance?.LstItemClickHelpingHand ?? NoItems;

    /// <summary>The plates of the running kitchen.</summary>
    public static List<StorageBase> Plates => Instance?.lstStorage ?? NoPlates;

    /// <summary>Whether a tap somewhere in the running kitchen serves this dish now.</summary>
    public static bool IsReady(int dish) => CountReady(dish) > 0;

    /// <summary>How often this dish lies ready in the running kitchen.</summary>
    public static int CountReady(int dish)
    {
        var ready = CountPlates(dish, null);
        foreach (var item in Items)
        {
            if (item.ReadyDish == dish) ready += Math.Max(1, item.CountReadyGlasses(null));
        }
        return ready;
    }

    /// <summary>The plates, up to a certain one, from which a tap serves this dish now.</summary>
    public static int CountPlates(int dish, StorageBase? end)
    {
        var count = 0;
        foreach (var plate in Plates)
        {
            if (plate == end) break;
            if (plate.ReadyDish == dish) count++;
        }
        return count;
    }

    /// <summary>For restaurants from 9 on the layers of each dish.</summary>
    public static Dictionary<int, List<int>> dicFood { get; set; } = null!;

    private Dictionary<int, List<ItemUpgrade>> Upgrades => ConnectDB.GetUpgradeRes(Restaurant);

    /// <summary>Opens what is due at this level and begins the level.</summary>
    public virtual void OpenFood()
    {
        for (var item = 1; item <= Upgrades.Count; item++)
        {
            if (GameSetting.Num_Levels < CheckLevelUpgradeItem(item) || StoredSettings.Has(OpenedKey(item))) continue;
            OpenFood(item - 1);
            OpenSoundFood();
            StoredSettings.SetText(OpenedKey(item), Opened);
            CheckOpenFood(item);
        }
        OpenClockJuice();
        NewDishes.AddTo(this);
        SetTutorial();
    }

    /// <summary>Sends away what stands where something opens at this level.</summary>
    public void ClearPlaces()
    {
        for (var item = 1; item <= Upgrades.Count; item++)
        {
            if (GameSetting.Num_Levels < CheckLevelUpgradeItem(item)) continue;
            foreach (var keeper in Keepers) keeper.MakeRoom(item);
        }
    }

    /// <summary>Lets a thing appear with light and sparks.</summary>
    public void OpenFood(int index)
    {
        atRest = Clock.Time + ArrivalTime;
        foreach (var keeper in Keepers) keeper.MakeRoom(index + 1);
        At(LstEffect1, index)?.SetActive(true);
        StartRoutine(Step(At(LstFood, index), 0.1f));
        StartRoutine(Step(At(LstEffect2, index), 0.2f));
        StartRoutine(StopEffect(index));
    }

    /// <summary>Where the light of an upgrade item appears when it opens; null for what isn't seen itself.</summary>
    public GameObject? PlaceOf(int item) => At(LstEffect1, item - 1);

    /// <summary>The level at which an upgrade item opens.</summary>
    public int CheckLevelUpgradeItem(int id) =>
        Upgrades.TryGetValue(id, out var rows) && rows.Count > 0 ? rows[Math.Min(1, rows.Count - 1)].levelUnlock : 0;

    public void CheckOpenFood(int i)
    {
        if (i == _idMachineJuice) OpenObjectJuice();
        if (i == _idPan1) OpenPan1();
        if (i == _idPan2) OpenPan2();
        if (i == _idStorage1) OpenStorage1();
        if (i == _idStorage2) OpenStorage2();
        if (i == _idTrayFood) OpenTrayFood();
    }

    public void OpenSoundFood()
    {
        if (soundOpenFood) return;
        soundOpenFood = true;
        AudioManage.instance.PlayOpenFood();
    }

    /// <summary>Starts the drink machines.</summary>
    public void OpenClockJuice()
    {
        if (ObjClockJuice.Length == 0) return;
        if (typeJuice == TypeJuice.Type1) ObjClockJuice[0].PlayAnimRot();
        else Show(ObjClockJuice.Select(static clock => clock.GameObject), ObjClockJuice.Length < 2 ? 1 : SlotsOf(_idMachineJuice));
    }

    public void OpenObjectJuice()
    {
        if (lstObjJuice.Length >= 2) Show(lstObjJuice, SlotsOf(_idMachineJuice));
    }

    public void OpenPan1() => Show(LstPan1, SlotsOf(_idPan1));

    public void OpenPan2() => Show(LstPan2, SlotsOf(_idPan2));

    public void OpenStorage1() => Show(lstStorage1, SlotsOf(_idStorage1));

    public void OpenStorage2() => Show(lstStorage2, SlotsOf(_idStorage2));

    public void OpenTrayFood() => Show(LstTray, SlotsOf(_idTrayFood));

    public void LoadDicFood()
    {
        if (Restaurant < RestaurantHandle.First) return;
        var dishes = ConnectDB.Read<Dictionary<int, Dictionary<int, List<int>>>>("ConfigFood");
        dicFood = dishes.GetValueOrDefault(Restaurant) ?? [];
    }

    /// <summary>Remembers when the player first cooked, to tell later how long the first restaurant took.</summary>
    public void TrackingFinishRes1()
    {
        if (!StoredSettings.Has("Finish_Res1") && !StoredSettings.Has("TimeFinish_Res1")) StoredSettings.SetText("TimeFinish_Res1", Moments.Now);
    }

    /// <summary>The last step of the level's start: from here on the kitchen works and guests come.</summary>
    public virtual void SetTutorial()
    {
        if (!AudioManage.instance.Music.IsPlaying) AudioManage.instance.Music.Play();
        GameSetting.OnUseBoostLevelscreen();
        GameSetting.LoadTutorials();
        GameManage.Instance?.LoadItem();
        GameSetting.EnterLevelState(LevelState.Playing);
        GameManage.Instance?.CountTime();
        UIGameplayManager.Instance?.ShowLockClick(false);
    }

    protected override void OnEnable()
    {
        instance.Set(this);
        GameSetting.ResetGP();
        LoadDicFood();
        AudioManage.instance.PlayMusic(Sounds.Get(Restaurant == 1 ? "Sounds/ZQ_Res1_50Volume" : $"Sounds/GP_Res_{Restaurant}"), true, true);
        for (var item = 1; item <= Upgrades.Count; item++)
        {
            if (!StoredSettings.Has(OpenedKey(item))) continue;
            At(LstFood, item - 1)?.SetActive(true);
            CheckOpenFood(item);
        }
        TrackingFinishRes1();
    }

    protected override void OnDisable()
    {
        instance.Clear(this);
        PutBack();
        early.Clear();
        StopAllRoutines();
    }

    /// <summary>An upgrade item is open and has this level.</summary>
    public static bool IsTaken(int restaurant, int item, int level) =>
        StoredSettings.Has($"Res{restaurant}_Food_{item}") && DataManager.GetInstance().GetItemUpgradeData(restaurant, item) >= level;

    /// <summary>The setting that tells that an item was opened.</summary>
    private string OpenedKey(int item) => $"Res{Restaurant}_Food_{item}";

    private static GameObject? At(GameObject?[] list, int index) => index >= 0 && index < list.Length ? list[index] : null;

    private int SlotsOf(int item)
    {
        if (!Upgrades.TryGetValue(item, out var rows) || rows.Count == 0) return 0;
        return rows[Math.Clamp(LevelOf(item), 1, rows.Count) - 1].Slot;
    }

    private static void Show(IEnumerable<GameObject> group, int count)
    {
        foreach (var shown in group.Take(count)) shown.SetActive(true);
    }

    private static IEnumerator<Wait> Step(GameObject? shown, float seconds)
    {
        yield return Wait.Seconds(seconds);
        shown?.SetActive(true);
    }

    private IEnumerator<Wait> StopEffect(int index)
    {
        yield return Wait.Seconds(1);
        At(LstEffect1, index)?.SetActive(false);
        At(LstEffect2, index)?.SetActive(false);
    }

    [OnGameStart]
    private static void Reset() => (dicFood, shaking) = ([], default);
}

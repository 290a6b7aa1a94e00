namespace Talmoria;

/// <summary>What stands on a map beside its path: the ways to the other worlds, the boosters that wait on levels, the car and the sign at the end.</summary>
public sealed partial class ObjectMap : Component
{
    private const int HeartLevel = 4;
    private const float IconHeight = 88;
    private const float IconSide = 82;

    private static Instance<ObjectMap> instance;

    private readonly Dictionary<REWARD_TYPE, GameObject> icons = [];
    private bool isclickNextWorld;

    public static ObjectMap? Instance => instance.Value;

    public Button? btnPreviousWorld { get; set; }

    public Button btnNextWorld { get; set; } = null!;

    /// <summary>The hand that points at the next world.</summary>
    public GameObject? animHandNewWord { get; set; }

    /// <summary>What takes the player on at the end of the first world.</summary>
    public GameObject? AnimCar { get; set; }

    /// <summary>The sign of a restaurant that isn't open yet.</summary>
    public GameObject? objComingSoon { get; set; }

    /// <summary>What is heard of the land, far below the music.</summary>
    public SoundSource audioSource { get; private set; } = null!;

    public ManageLevel manageLevel { get; set; } = null!;

    /// <summary>The level's place on the map.</summary>
    public GameObject? GetLevelOnMap(int indexLevel) => manageLevel.NodeOf(indexLevel);

    /// <summary>Puts the boosters that the player will learn about on their levels.</summary>
    public void CheckShowObjectTutorialBoost()
    {
        foreach (var icon in icons.Values) icon.Destroy();
        icons.Clear();
        foreach (var (booster, key) in new[]
                 {
                     (REWARD_TYPE.SupperCook, PlayerPrefKey.TUTORIAL_BOOST_1), (REWARD_TYPE.Patiance, PlayerPrefKey.TUTORIAL_BOOST_5), (REWARD_TYPE.FastDozadud, PlayerPrefKey.TUTORIAL_BOOST_6), (REWARD_TYPE.Cupcake, PlayerPrefKey.TUTORIAL_BOOST_10),
                     (REWARD_TYPE.DoubleCoins, PlayerPrefKey.TUTORIAL_BOOST_3), (REWARD_TYPE.HelpingHand, PlayerPrefKey.TUTORIAL_BOOST_26), (REWARD_TYPE.EasyCombo, PlayerPrefKey.TUTORIAL_BOOST_11),
                 })
        {
            SetActiveBoost(booster, key, GameSetting.LevelUnlockBoost[(int)booster]);
        }
        SetActiveBoost(REWARD_TYPE.HeartIntiny, PlayerPrefKey.TUTORIAL_HEART, HeartLevel);
    }

    /// <summary>Hands over the booster that waits on its level, if there is one.</summary>
    public GameObject? TakeIcon(REWARD_TYPE booster) => icons.Remove(booster, out var icon) && Alive(icon) ? icon : null;

    public void ClickBtnNextWorld()
    {
        if (isclickNextWorld) return;
        isclickNextWorld = true;
        EventDispatcher.Instance.Dispatch(EventName.clickBtnNextWorld, null);
    }

    public void ClickBtnPreviousWorld() => EventDispatcher.Instance.Dispatch(EventName.clickBtnPreviousWorld, null);

    /// <summary>Lets the way to the next world answer again.</summary>
    public void ResetClickNextWorld() => isclickNextWorld = false;

    /// <summary>Shows what takes the player on, once the whole first world is open.</summary>
    public void OpenCar() => AnimCar?.SetActive(KeyLock.Level == KeyLock.LastLevel);

    /// <summary>Points at the next world while the reward of this one waits, and while the next one must still be fetched.</summary>
    public void SetActiveAnimhandNewWord()
    {
        var save = DataManager.GetInstance().GetDataWorld(GameSetting.IDWorldMap);
        animHandNewWord?.SetActive(save.RewardWorld == 0
            ? MapData.map.TryGetValue(GameSetting.IDWorldMap, out var world) && save.TotalKeys >= world.maxLevelMap
            : ContentPack.OfWorld(GameSetting.IDWorldMap + 1) is { IsThere: false });
    }

    /// <summary>Squashes and stretches the icon of a booster once.</summary>
    public static void animBoost(GameObject icon)
    {
        var wobble = icon.TweenSequence();
        foreach (var (width, height) in new[] { (0.85f, 1.15f), (1.1f, 0.9f), (0.95f, 1.05f), (1.03f, 0.97f), (1, 1) })
        {
            wobble = wobble.Then(icon.TweenScale(new Vector2(width, height), 0.2f).Ease(Ease.Linear));
        }
    }

    protected override void OnWake()
    {
        instance.Set(this);
        audioSource = GameObject.Add<SoundSource>(static land => (land.Group, land.Clip, land.Loop) = (Mixer.Ambience, Sounds.Get($"Ambience_map_{GameSetting.IDWorldMap}"), true));
        if (btnPreviousWorld != null) btnPreviousWorld.Click = ClickBtnPreviousWorld;
        btnNextWorld.Click = ClickBtnNextWorld;
        CheckShowObjectTutorialBoost();
        SetUIItemMap();
    }

    protected override void OnEnable()
    {
        Cancel(RunAnimBoostTutmap);
        Repeat(RunAnimBoostTutmap, 2, 3);
        SetActiveAnimhandNewWord();
        audioSource.Play();
    }

    protected override void OnDisable() => Cancel(RunAnimBoostTutmap);

    protected override void OnDestroy() => instance.Clear(this);

    // The sign stands at the end of the path when the player has come as far as a restaurant that isn't open yet.
    private void SetUIItemMap()
    {
        var keys = DataManager.GetInstance().GetWorldMapKeys(GameSetting.IDWorldMap);
        var isLastWorld = !MapData.map.ContainsKey(GameSetting.IDWorldMap + 1);
        objComingSoon?.SetActive(isLastWorld && ResMap.dicRestaurant.Values.Any(restaurant => restaurant.Status == 0 && keys == restaurant.LastLevel));
        OpenCar();
    }

    // Who has passed the level already doesn't need the lesson any more, but gets what it would have brought.
    private void SetActiveBoost(REWARD_TYPE booster, string keyTut, int level)
    {
        if (GameSetting.HasTutorial(keyTut)) return;
        if (GameData.OnGetLevel(1) > level)
        {
            var lesson = MoreTutorialBase.All.First(lesson => lesson.Key == keyTut);
            DataSyncUtils.ByItself(() =>
            {
                lesson.Learn();
                lesson.Give();
            });
            return;
        }
        if (GameSetting.IDWorldMap != 1 || MoreTutorialBase.IsHandedOver(booster) || level >= GameSetting.GetKeyUnlock() || GetLevelOnMap(level) is not { } node) return;
        var icon = node.Icon(RewardPictures.Of((int)booster), SideOfIcon(level) * IconSide, IconHeight, 62, 62);
        // A tap on it is one on its level, which tells how far it is still away.
        icon.TakesTaps = true;
        icons[booster] = icon.GameObject;
    }

    // Beside the cook, where the path lies lower.
    private int SideOfIcon(int level) => GetLevelOnMap(level + 1)?.LocalPosition.Y < GetLevelOnMap(level - 1)?.LocalPosition.Y ? 1 : -1;

    private void RunAnimBoostTutmap()
    {
        foreach (var icon in icons.Values)
        {
            if (Alive(icon)) animBoost(icon);
        }
    }
}

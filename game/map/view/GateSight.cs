namespace Talmoria;

/// <summary>What bars the path at the level up to which the keys reach: a gift box, or a gate where a restaurant or a landmark waits.</summary>
public sealed partial class GateSight : MapSight
{
    private const float GiftScale = 0.6f;
    private const float GateScale = 0.8f;
    private const float GateDrop = 44;

    private Rig hand = null!;
    private Infokey counter = null!;

    /// <summary>The barred level; 0 when the whole path is open.</summary>
    public int Level { get; private set; }

    public bool IsGift { get; private set; }

    public static GateSight Create(GameObject parent) => Create<GateSight>(parent, "Gate", Vector2.Zero, 1, new Vector2(150, 150), sight =>
    {
        sight.hand = sight.GameObject.PointingHand(new Vector2(40, 30));
        sight.counter = Infokey.Create(sight.GameObject, Vector2.Zero);
        sight.Clicked = () => ManageLevel.Instance?.ClickLevel(sight.Level);
    });

    public override void Refresh()
    {
        if (isOpening) return;
        var (world, gate, keys) = (GameSetting.IDWorldMap, GameSetting.GetKeyUnlock(), DataManager.GetInstance().GetWorldMapKeys(GameSetting.IDWorldMap));
        var isBarred = gate < (MapData.map.GetValueOrDefault(world)?.maxLevelMap ?? 0);
        GameObject.SetActive(isBarred);
        Level = isBarred ? gate : 0;
        if (!isBarred || ManageLevel.Instance?.NodeOf(gate) is not { } node) return;
        var isRestaurant = ResMap.dicRestaurant.Values.Any(restaurant => restaurant.LevelStart == gate && restaurant.id <= 4 == (world == 1));
        IsGift = !isRestaurant && ConnectDB.dicRewardBox.GetValueOrDefault(world)?.Any(box => box.Level == gate) == true;
        ShowFigure(IsGift ? "map/gift" : "map/gate");
        GameObject.LocalScale = new Vector2(IsGift ? GiftScale : GateScale);
        GameObject.LocalPosition = node.LocalPosition + new Vector2(0, IsGift ? 12 : -GateDrop);
        counter.GameObject.LocalScale = Vector2.One / GameObject.LocalScale;
        counter.GameObject.LocalPosition = new Vector2(0, IsGift ? -88 : -26);
        counter.OnUpdateKey(gate - 1);
        // The building site beside it shows the same numbers.
        counter.GameObject.SetActive(!isRestaurant);
        hand.GameObject.SetActive(keys >= gate - 1 && !ManageLevel.Instance.Sights.Exists(sight => sight is LandmarkSight landmark && landmark.Level == gate));
    }

    protected override void OnWake()
    {
        EventDispatcher.Instance.AddListener(EventName.InitGift, Renew);
        EventDispatcher.Instance.AddListener(EventName.UnlockGift, OpenGift);
    }

    protected override void OnDestroy()
    {
        EventDispatcher.Instance.RemoveListener(EventName.InitGift, Renew);
        EventDispatcher.Instance.RemoveListener(EventName.UnlockGift, OpenGift);
    }

    private void Renew(EventName eventName, object? payload) => Refresh();
}

namespace Talmoria;

/// <summary>A restaurant in the list of worlds: locked, open, complete or not there yet.</summary>
public sealed class ItemWorldMap : Component
{
    public const float Width = 262;

    private const float Height = 376;
    private const float SmallScale = 0.94f;
    private const float GiftDelay = 0.5f;

    private static readonly Color Shade = Color.Parse("#8D7A97");

    private Restaurant restaurant = null!;
    private GameObject gift = null!;

    /// <summary>The restaurant's number.</summary>
    public int IDRes => restaurant.id;

    /// <summary>Its world; 0 when it belongs to none.</summary>
    public int idMap { get; private set; }

    public StatusRes status { get; private set; }

    /// <summary>The keys that were found in it.</summary>
    public int totalKeyRes { get; private set; }

    /// <summary>A card for a restaurant, with its left edge at a place.</summary>
    public static ItemWorldMap Create(GameObject list, Restaurant restaurant, float left)
    {
        var (world, status) = (WorldOf(restaurant.id), StatusOf(restaurant));
        var tone = status switch { StatusRes.Unlock => "green", StatusRes.Complete => "gold", _ => "purple" };
        var card = list.Fill("ui/panel/card_" + tone, left + Width / 2, 0, Width, Height);
        var root = card.GameObject;
        root.LocalScale = new Vector2(status == StatusRes.Unlock ? 1 : SmallScale);
        return root.Add<ItemWorldMap>(item =>
        {
            (item.restaurant, item.idMap, item.status) = (restaurant, world, status);
            item.totalKeyRes = status is StatusRes.Unlock or StatusRes.Complete
                ? Math.Clamp(DataManager.GetInstance().GetWorldMapKeys(world) - restaurant.LevelStart + 1, 0, restaurant.maxLevelRes)
                : 0;
            card.MakeButton(item.ClickItem).PressScale = 0.97f;
            item.Draw(root);
        });
    }

    /// <summary>Leads to the restaurant, or tells why it can't be entered.</summary>
    public void ClickItem()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (status is StatusRes.Lock or StatusRes.Commingsoon)
        {
            EventDispatcher.Instance.Dispatch(EventName.ClickItemLockRes, status == StatusRes.Lock);
            return;
        }
        WorldMap.Instance?.Hide();
        if (idMap != GameSetting.IDWorldMap)
        {
            GameSetting.ChooseRes = IDRes;
            UIMapHandle.Instance?.LoadingMap(idMap);
        }
        else if (status == StatusRes.Complete) EventDispatcher.Instance.Dispatch(EventName.ScrollMap, (restaurant.LevelStart, 0.5f));
        else ManageLevel.Instance?.AutoShowLevelKey();
    }

    /// <summary>Shows what the gift behind the restaurant's last level holds, or leads to it once all keys are there.</summary>
    public void ClickButtonGift()
    {
        if (HasAllKeys)
        {
            ClickItem();
            return;
        }
        ReviewRewardMSB.Instance?.Hide();
        AudioManage.instance.PlayButtonNormalClick();
        if (GiftBox is not { } box) return;
        var rewards = box.Rewards;
        UIController.Instance?.InitReviewRewardFoodFest(gift.Position, rewards.Count);
        foreach (var (type, count) in rewards) ReviewRewardMSB.Instance?.CreateOneItem(type, count);
        ReviewRewardMSB.Instance?.PointAt(gift);
    }

    protected override void OnEnable()
    {
        if (status == StatusRes.Unlock && !HasAllKeys && gift.ActiveSelf && idMap == GameSetting.IDWorldMap && IDRes == GameSetting.IDRestaurant) Delay(ShowGiftByItself, GiftDelay);
    }

    private void ShowGiftByItself()
    {
        if (WorldMap.Instance is { IsNoticeOpen: false }) ClickButtonGift();
    }

    private static int WorldOf(int restaurant) => MapData.map.Values.FirstOrDefault(world => world.ResStart <= restaurant && restaurant <= world.ResEnd)?.id ?? 0;

    private static StatusRes StatusOf(Restaurant restaurant)
    {
        if (restaurant.Status == 0) return StatusRes.Commingsoon;
        var world = WorldOf(restaurant.id);
        if (world == 0) return StatusRes.Lock;
        var save = DataManager.GetInstance().GetDataWorld(world);
        if (GameData.OnGetLevel(world) <= 0 || restaurant.LevelStart >= save.KeyUnlock) return StatusRes.Lock;
        return save.KeyUnlock > restaurant.LevelStart + restaurant.maxLevelRes || save.TotalKeys >= MapData.map[world].maxLevelMap ? StatusRes.Complete : StatusRes.Unlock;
    }

    private bool HasAllKeys => totalKeyRes == restaurant.maxLevelRes;

    // The box stands where the next restaurant begins, in this world or the next one.
    private ItemRewardBox? GiftBox
    {
        get
        {
            if (!MapData.map.TryGetValue(idMap, out var world)) return null;
            var next = restaurant.LevelStart + restaurant.maxLevelRes;
            return next == world.maxLevelMap + 1
                ? ConnectDB.dicRewardBox.GetValueOrDefault(idMap + 1)?.FirstOrDefault()
                : ConnectDB.dicRewardBox.GetValueOrDefault(idMap)?.Find(box => box.Level == next);
        }
    }

    private void Draw(GameObject root)
    {
        var (isShut, isComplete) = (status is StatusRes.Lock or StatusRes.Commingsoon, status == StatusRes.Complete);
        root.Text(restaurant.Name, 0, 152, Width - 44, 44, 27, status switch { StatusRes.Unlock => "Green", StatusRes.Complete => "Orange", _ => "Purple" });
        var picture = root.Icon($"feature/map/imageInfoRes{IDRes}", 0, 30, 222, 170);
        if (isShut) picture.Color = Shade;
        if (status == StatusRes.Lock) root.Picture("ui/boost/lock", 0, 30, 74);
        if (isComplete) root.Picture("ui/check", 84, 96, 56);
        if (status == StatusRes.Commingsoon) root.Term("Coming soon", 0, -96, Width - 50, 60, 27, "Plum");
        else
        {
            var part = (float)totalKeyRes / Math.Max(1, restaurant.maxLevelRes);
            root.Progress(13, -84, Width - 84, isComplete ? Tone.Gold : Tone.Green, part, $"{totalKeyRes}/{restaurant.maxLevelRes}");
            root.Picture("ui/reward/key", 34 - Width / 2, -84, 46);
        }
        var chest = isComplete ? "ui/chest/gift_pink_open" : "ui/chest/gift_pink_closed";
        gift = root.RoundButton(chest, 0, -138, 60, ClickButtonGift).GameObject;
        gift.SetActive(status != StatusRes.Commingsoon && GiftBox != null);
    }
}

namespace Talmoria;

/// <summary>The things of a kitchen on the upgrade screen: machines and plates on one tab, foods on the other.</summary>
public sealed class UpgradeItemManager : Component
{
    private const int MostInRow = 3;
    private const float Gap = 8;
    private const float WidestTile = 282;
    private const float HighestTile = 390;
    private const float SoundPause = 0.45f;
    private const int LeastRecommended = 40;

    private bool playSound;

    /// <summary>The tiles of each tab in their order, and all of them by the order of their things.</summary>
    public List<ItemUpgradeHandlde> LstItemTabCook { get; } = [];

    public List<ItemUpgradeHandlde> LstItemTabCarrot { get; } = [];

    public List<ItemUpgradeHandlde> LstItemUpgrade { get; } = [];

    public GameObject GroupCook { get; private set; } = null!;

    public GameObject GroupCarrot { get; private set; } = null!;

    public static UpgradeItemManager Create(GameObject parent, float x, float y, float width, float height) =>
        parent.Area("Things", x, y, width, height).Add<UpgradeItemManager>(things =>
        {
            things.GroupCook = things.GameObject.Area("Machines", 0, 0, width, height);
            things.GroupCarrot = things.GameObject.Area("Foods", 0, 0, width, height);
        });

    /// <summary>Makes the things of a restaurant. They come to life on the tab that is shown then, so that no box opens where nobody sees it.</summary>
    public void Show(int restaurant)
    {
        Clear();
        GroupCook.SetActive(false);
        GroupCarrot.SetActive(false);
        var things = ConnectDB.GetUpgradeRes(restaurant).Where(static thing => thing.Value.Count > 0).OrderBy(static thing => thing.Key).ToArray();
        // The plates follow in the order of their machines, so that they stand below them.
        var machines = things.Where(static thing => thing.Value[0].Type == 1).OrderBy(thing => thing.Value[0].Time > 0 ? 0 : 1 + Recipes.MachineOf(restaurant, thing.Key));
        Arrange(GroupCook, LstItemTabCook, restaurant, [.. machines]);
        Arrange(GroupCarrot, LstItemTabCarrot, restaurant, [.. things.Where(static thing => thing.Value[0].Type != 1)]);
        LstItemUpgrade.AddRange(LstItemTabCook.Concat(LstItemTabCarrot).OrderBy(static tile => tile.id));
        // Only what the player has seen closed is unpacked before his eyes.
        if (!LstItemUpgrade.Exists(static tile => tile.WasSeenOpen)) LstItemUpgrade.ForEach(static tile => tile.MarkSeen());
    }

    public void Clear()
    {
        GroupCook.DestroyChildren();
        GroupCarrot.DestroyChildren();
        foreach (var list in (ReadOnlySpan<List<ItemUpgradeHandlde>>)[LstItemTabCook, LstItemTabCarrot, LstItemUpgrade]) list.Clear();
    }

    /// <summary>Whether the player has the coins for something that helps in a kitchen.</summary>
    public static bool HasRecommended(int restaurant) => ItemUpgradeHandlde.AffordableIn(restaurant).Any(static thing => Helps(thing.Next));

    /// <summary>Whether the player has the coins for one of these things, and it helps.</summary>
    public static bool HasSomething(List<ItemUpgradeHandlde> things) => things.Exists(IsGoodNow);

    /// <summary>The food without which the level from which the kitchen was opened pays too little; null when it pays enough.</summary>
    public ItemUpgradeHandlde? NeededForLevel() => UpgradeController.InitFromIconMap ? null : LstItemUpgrade.Find(static tile => (tile.Restaurant, tile.id) == (GameSetting.IDRestaurant, CoinOutlook.FoodToUpgrade));

    /// <summary>Of all things whose next level the player can pay now, the one that helps most; null when there is none.</summary>
    public ItemUpgradeHandlde? Recommended() => BestOf(LstItemUpgrade);

    /// <summary>Lets the thing to upgrade next shine in each tab.</summary>
    public void CheckRecomend()
    {
        var (machine, food) = (BestOf(LstItemTabCook), BestOf(LstItemTabCarrot));
        foreach (var tile in LstItemUpgrade) tile.Recommend(tile == machine || tile == food);
    }

    public void Recommend(ItemUpgradeHandlde? best)
    {
        foreach (var tile in LstItemUpgrade) tile.Recommend(tile == best);
    }

    protected override void OnWake() => EventDispatcher.Instance.AddListener(EventName.PlaySoundOpenFood, OpenSound);

    protected override void OnDestroy() => EventDispatcher.Instance.RemoveListener(EventName.PlaySoundOpenFood, OpenSound);

    private ItemUpgradeHandlde? BestOf(List<ItemUpgradeHandlde> things) =>
        NeededForLevel() is { } needed && things.Contains(needed) ? needed : things.Where(IsGoodNow).MinBy(static tile => tile.Next.Recomment);

    private static bool IsGoodNow(ItemUpgradeHandlde tile) => tile.IsAffordable && Helps(tile.Next);

    private static bool Helps(ItemUpgrade next) => next.Recomment is > 0 and < LeastRecommended;

    // As few rows as possible, each in the middle; few things are shown large.
    private static void Arrange(GameObject group, List<ItemUpgradeHandlde> tiles, int restaurant, KeyValuePair<int, List<ItemUpgrade>>[] things)
    {
        var rows = things.Length <= MostInRow ? 1 : 2;
        var columns = Math.Max(1, (things.Length + rows - 1) / rows);
        var step = new Vector2(Math.Min(WidestTile, group.Size.X / columns), Math.Min(HighestTile, group.Size.Y / rows));
        for (var i = 0; i < things.Length; i++)
        {
            var (row, column) = (i / columns, i % columns);
            var inRow = Math.Min(columns, things.Length - row * columns);
            var tile = ItemUpgradeHandlde.Create(group, restaurant, things[i].Key, things[i].Value, step - new Vector2(Gap));
            tile.GameObject.AnchoredPosition = new Vector2((column - (inRow - 1) / 2f) * step.X, ((rows - 1) / 2f - row) * step.Y);
            tiles.Add(tile);
        }
    }

    // Several gifts that open together sound once.
    private void OpenSound(EventName key, object? data)
    {
        if (playSound) return;
        playSound = true;
        AudioManage.instance.PlayOpenFood();
        Delay(() => playSound = false, SoundPause);
    }
}

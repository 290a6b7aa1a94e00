namespace Talmoria.Levels;

/// <summary>A level at one of its tiers: for the first, second or third star, or as an extra job.</summary>
public sealed record Job(int Restaurant, int Level, int Tier, TableGameplay Row, List<TableCusOrder> Orders)
{
    public int World => WorldOf(Restaurant);

    /// <summary>Whether the player spends coins on dishes that pay more, too, or on the kitchen only.</summary>
    public bool BuysDishes { get; init; } = true;

    /// <summary>Whether nobody gets past the next gate without this star.</summary>
    public bool IsAskedByGate { get; } = Tier <= ConnectDB.GetKeyLevel(Level, WorldOf(Restaurant));

    /// <summary>The world of a restaurant.</summary>
    public static int WorldOf(int restaurant) => MapData.map.First(world => restaurant >= world.Value.ResStart && restaurant <= world.Value.ResEnd).Key;

    /// <summary>A level as the tables tell it.</summary>
    public static Job Read(int restaurant, int level, int tier) => new(
        restaurant,
        level,
        tier,
        ConnectDB.Read<Dictionary<int, TableGameplay>>($"GamePlay{restaurant}{tier}")[level],
        ConnectDB.Read<Dictionary<int, List<TableCusOrder>>>($"Cus_Order{restaurant}{tier}")[level]);

    /// <summary>Makes it the level to play, in the kitchen that the usual player has by then.</summary>
    public void Choose()
    {
        GameSetting.GoTo(World, Restaurant);
        (GameSetting.Num_Levels, GameSetting.Tier_Level) = (Level, Tier - 1);
        Kitchen.Prepare(this);
        ConnectDB.SetDataGameplay(new() { [Level] = Row }, Level);
        ConnectDB.SetOrders(Orders);
        Common.LoadFoodPrice(Restaurant);
        ConnectDB.LoadInfoBosster();
        ConnectDB.LoadCoinCombo();
    }
}

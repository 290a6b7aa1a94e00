namespace Talmoria.Levels;

/// <summary>A level at one of its tiers: for the first, second or third star, or as an extra job.</summary>
public sealed record Job(int Restaurant, int Level, int Tier, TableGameplay Row, List<TableCusOrder> Orders)
{
    /// <summary>The first restaurants were tuned by hand, with short levels in which nearly every guest counts.</summary>
    private const int FirstWithMercy = 3;

    public int World => WorldOf(Restaurant);

    /// <summary>Whether the player spends coins on dishes that pay more, too, or on the kitchen only.</summary>
    public bool BuysDishes { get; init; } = true;

    /// <summary>Whether nobody gets past the next gate without this star.</summary>
    public bool IsAskedByGate { get; } = Tier <= ConnectDB.GetKeyLevel(Level, WorldOf(Restaurant));

    /// <summary>How many dishes each guest wants. All orders but the first one come again when there are more guests.</summary>
    public int[] Dishes => [.. Enumerable.Range(0, Row.CusNum).Select(guest => CountDishes(Orders[guest == 0 ? 0 : 1 + (guest - 1) % Math.Max(1, Orders.Count - 1)]))];

    /// <summary>The highest goal of a first star that isn't called hard: it can still be reached when one guest has left hungry.</summary>
    public int MostWithMercy => !HasMercy ? int.MaxValue : Row.Type switch
    {
        LevelGoal.Dishes => Dishes.Sum() - Dishes.Max(),
        LevelGoal.Likes => Row.CusNum - 1,
        _ => int.MaxValue,
    };

    private bool HasMercy => Tier == 1 && Restaurant >= FirstWithMercy && Row is { Mode: 0, FlagHard: 0, Codition: not LevelRule.NobodyLeaves };

    /// <summary>Whether the goal is out of reach as soon as anybody leaves hungry.</summary>
    public bool NeedsEverybody =>
        Row.Mode == 0 && Row.Type switch { LevelGoal.Dishes => Row.Goal > Dishes.Sum() - Dishes.Min(), LevelGoal.Likes => Row.Goal >= Row.CusNum, _ => false };

    private static int CountDishes(TableCusOrder order) => new[] { order.IdFood1, order.IdFood2, order.IdFood3 }.Count(static dish => dish != 0);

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

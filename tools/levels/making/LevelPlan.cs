using static Talmoria.Levels.GoalType;

namespace Talmoria.Levels;

/// <summary>The curve of a restaurant's levels: who comes, what they order and what is asked for, all but the goal. The same numbers give the same level.</summary>
public sealed class LevelPlan
{
    private const int Drink = 1;
    private const int Decade = 10;

    /// <summary>Neighbouring levels never ask for the same; the stars of one level don't either.</summary>
    private static readonly (bool IsTimed, int Type)[] Kinds =
        [(false, Coins), (false, Dishes), (true, Coins), (false, Likes), (false, Coins), (true, Dishes), (false, Coins), (true, Combos), (false, Likes), (true, Coins)];

    /// <summary>The first levels with rules, each for the first time: nobody leaves, nothing burns, nothing is thrown away.</summary>
    private static readonly Dictionary<int, int> FirstRules = new() { [14] = 3, [21] = 2, [24] = 1, [27] = 3, [29] = 2 };

    private static readonly int[] Rules = [3, 2, 1];

    private readonly Restaurant restaurant;
    private readonly int world;
    private readonly HashSet<int> lessons;

    /// <summary>For each dish the level that opens its last ingredient or station.</summary>
    private readonly Dictionary<int, int> opened;

    public LevelPlan(int id)
    {
        restaurant = ResMap.dicRestaurant[id];
        world = Job.WorldOf(id);
        var things = ConnectDB.GetUpgradeRes(id);
        opened = Recipes.DishesOf(id).ToDictionary(static dish => dish, dish => Recipes.FoodsOf(id, dish).Concat(Recipes.StationsOf(id, dish)).Max(item => things[item][0].levelUnlock));
        lessons = [.. ConnectDB.Read<List<StepTut>>("Tutorials").Select(static lesson => lesson.Level)];
    }

    /// <summary>A level without its goal.</summary>
    public Job Draw(int level, int tier)
    {
        var random = new Random(restaurant.id * 10_000 + level * 10 + tier);
        var index = level - restaurant.LevelStart;
        var way = index / (restaurant.maxLevelRes - 1f);
        var (isTimed, type) = Kinds[(index + index / Decade * (restaurant.id - 1) + (tier - 1) * 3) % Kinds.Length];
        if (tier == 1 && index < Decade && type == Combos) type = Coins;
        var guests = (int)float.Lerp(6 + tier, 9 + 2 * tier, way);
        var isLast = index % Decade == Decade - 1;
        var row = new TableGameplay
        {
            Level = level,
            Mode = isTimed ? 1 : 0,
            Type = type,
            Codition = RuleOf(level, tier, index),
            CusNum = isTimed ? 50 + 5 * (int)float.Lerp(0, 2 + 2 * tier, way) : guests,
            TimeWait = (int)(tier switch { 1 => float.Lerp(58, 46, way), 2 => float.Lerp(44, 37, way), _ => float.Lerp(37, 31, way) }),
            TimeInit = tier == 1 ? 5 : tier == 2 ? 4 : 3,
            TimeCombo = 6 - tier,
            ExtraTime = tier == 1 ? 8 : tier == 2 ? 6 : 5,
            RewardGem = tier - 1,
            FlagHard = isLast ? 1 : 0,
            GemRewardHard = isLast ? 1 + index / Decade % 2 : 0,
            speedCus = 0.25f,
        };
        row.Boost = BoostFor(row, tier, isLast);
        var orders = OrdersOf(random, level, tier, way, isTimed ? row.CusNum / row.TimeInit : guests);
        var job = new Job(restaurant.id, level, tier, row, orders);
        row.NeedToUpgrade = NeedsOf(job);
        return job;
    }

    // Rules have lessons of their own, which nothing else may disturb.
    private int RuleOf(int level, int tier, int index)
    {
        var number = level + (world == 1 ? 0 : MapData.map[1].maxLevelMap);
        if (number < LevelRules.FirstLevelWithRules) return 0;
        if (tier > 1) return (index + tier) % 4 == 0 ? Rules[(index / 4 + tier) % Rules.Length] : 0;
        if (lessons.Contains(number)) return 0;
        if (restaurant.id == 2) return FirstRules.GetValueOrDefault(level);
        return index % 5 == 3 ? Rules[index / 5 % Rules.Length] : 0;
    }

    private int BoostFor(TableGameplay row, int tier, bool isLast)
    {
        if (tier == 1 && !isLast) return -1;
        var booster = row switch { { Codition: 2 } => 1, { Codition: 3 } => 5, { Type: Combos } => 11, { Type: Coins } when isLast => 3, { Mode: 1 } => 6, _ => -1 };
        return booster > 0 && ConnectDB.Read<Dictionary<int, TableBoostShop>>("BoostShop")[booster].LevelUnlock <= (world == 1 ? row.Level : int.MaxValue) ? booster : -1;
    }

    private List<TableCusOrder> OrdersOf(Random random, int level, int tier, float way, int guests)
    {
        var menu = opened.Where(dish => dish.Value <= level).Select(static dish => dish.Key).Order().ToArray();
        var newest = Array.FindAll(menu, dish => opened[dish] == level);
        var weights = menu.Select(dish => (dish == Drink ? 1.5 : 2) + (opened[dish] > level - 5 ? 1.5 : 0)).ToArray();
        var busy = way * 0.7f + (tier - 1) * 0.15f;
        var orders = new List<TableCusOrder>();
        for (var i = 0; i < Math.Clamp(guests, 4, 15); i++)
        {
            var chance = random.NextDouble();
            var count = chance < 0.6 - 0.35 * busy ? 1 : chance < 0.97 - 0.25 * busy ? 2 : 3;
            // What is new comes first, alone.
            if (i == 0) count = 1;
            var dishes = Enumerable.Range(0, 3).Select(place => place < count ? Pick() : 0).ToArray();
            if (i == 0 && LevelRules.FirstDishOf(world, level, tier) is > 0 and var taught) dishes[0] = taught;
            else if (i == 0 && newest.Length > 0) dishes[0] = newest[0];
            else if (i < newest.Length) dishes[0] = newest[i];
            orders.Add(new TableCusOrder { IdFood1 = dishes[0], IdFood2 = dishes[1], IdFood3 = dishes[2] });
        }
        return orders;

        int Pick()
        {
            var left = random.NextDouble() * weights.Sum();
            var place = 0;
            while (place < menu.Length - 1 && (left -= weights[place]) > 0) place++;
            return menu[place];
        }
    }

    // The stations and plates that the orders keep busy, as far as the usual player has improved them.
    private static string NeedsOf(Job job)
    {
        var dishes = job.Orders.SelectMany(static order => (int[])[order.IdFood1, order.IdFood2, order.IdFood3]).Where(static dish => dish > Drink);
        var needs = dishes.SelectMany(dish => Recipes.StationsOf(job.Restaurant, dish)).CountBy(static item => item).OrderByDescending(static item => item.Value)
            .Select(item => (Item: item.Key, Level: Kitchen.LevelOf(job, item.Key))).Where(static need => need.Level > 1).Take(2).Select(static need => $"{need.Item}_{need.Level}").ToArray();
        return needs.Length > 0 ? string.Join(',', needs) : "0";
    }
}

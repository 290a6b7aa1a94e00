using static Talmoria.LevelGoal;

namespace Talmoria.Levels;

/// <summary>The curve of a restaurant's levels: who comes, what they order and what is asked for, all but the goal. The same numbers give the same level.</summary>
public sealed class LevelPlan
{
    /// <summary>The upgrade item that makes drinks, in every restaurant.</summary>
    internal const int DrinkMachine = 1;

    private const int Drink = 1;
    private const int DoubleCoins = 3;
    private const int Decade = 10;
    private const int MostOrders = 20;

    /// <summary>The taps of a short level, what the way through a restaurant adds to them, and each star.</summary>
    private const int ShortLevel = 58;
    private const int AddedByWay = 8;
    private const int AddedByStar = 6;

    /// <summary>The seconds from guest to guest for each tap that a guest costs, by star: first some time is left, then none.</summary>
    private static readonly float[] Pace = [0.7f, 0.56f, 0.5f];

    /// <summary>In a small kitchen one waits for the pans, so guests may come sooner.</summary>
    private const float SmallKitchen = 0.2f;
    private const float PaceOfSmallKitchens = 0.5f;

    /// <summary>The first restaurant's days, one after the other as its lessons need them.</summary>
    private static readonly Day[] FirstDays =
    [
        new(Coins, false, Crowd.Mixed), new(Coins, false, Crowd.Curious), new(Dishes, false, Crowd.Mixed), new(Coins, false, Crowd.Thirsty), new(Coins, false, Crowd.Curious),
        new(Dishes, false, Crowd.Mixed), new(Likes, false, Crowd.Mixed), new(Dishes, false, Crowd.Curious), new(Coins, false, Crowd.Mixed), new(Dishes, false, Crowd.Families),
    ];

    private static readonly Day Opening = new(Coins, false, Crowd.Mixed);

    /// <summary>The evening before a gate: everybody is there, and the clock runs.</summary>
    private static readonly Day Climax = new(Coins, true, Crowd.Mixed);

    /// <summary>The days between an opening and a climax. Neighbours differ in goal and crowd; the stars of one level do, too.</summary>
    private static readonly Day[] Days =
    [
        new(Dishes, false, Crowd.Hasty), new(Coins, true, Crowd.Mixed), new(Dishes, false, Crowd.Families), new(Coins, false, Crowd.Thirsty),
        new(Dishes, true, Crowd.Curious), new(Likes, false, Crowd.Mixed), new(Combos, true, Crowd.Hasty), new(Coins, false, Crowd.Families),
    ];

    private static readonly int[] Rules = [3, 2, 1];

    private readonly Restaurant restaurant;
    private readonly int world;
    private readonly Firsts firsts;

    /// <summary>For each dish the level that opens its last ingredient or station.</summary>
    private readonly Dictionary<int, int> opened;

    public LevelPlan(int id)
    {
        restaurant = ResMap.dicRestaurant[id];
        world = Job.WorldOf(id);
        firsts = Firsts.Of(id);
        var things = ConnectDB.GetUpgradeRes(id);
        opened = Recipes.DishesOf(id).ToDictionary(
            static dish => dish, dish => Recipes.FoodsOf(id, dish).Concat(Recipes.StationsOf(id, dish)).Max(item => things[item][0].levelUnlock));
    }

    /// <summary>A level without its goal; there are several days to choose from.</summary>
    public Job Draw(int level, int tier, int choice = 0)
    {
        var random = new Random(restaurant.id * 10_000 + level * 10 + tier + choice * 100_000);
        var index = level - restaurant.LevelStart;
        var way = index / (restaurant.maxLevelRes - 1f);
        var isLast = index % Decade == Decade - 1;
        var day = DayOf(level, tier, index, choice);
        var orders = OrdersOf(random, day.Crowd, level, tier, way);
        var row = new TableGameplay
        {
            Level = level,
            Mode = day.IsTimed ? 1 : 0,
            Type = day.Type,
            Codition = RuleOf(level, tier, index),
            CusNum = day.IsTimed ? 45 + 5 * (tier + (int)(2 * way) + (isLast ? 1 : 0)) : GuestsFor(orders, ShortLevel + AddedByWay * way + AddedByStar * (tier - 1)),
            TimeWait = 60 - 5 * tier,
            TimeInit = day.IsTimed ? 1 : Math.Max(1, (int)(PaceOf(tier, way) * orders.Average(order => DishesOf(order).Sum(dish => Recipes.TapsFor(restaurant.id, dish))) + 0.3f)),
            TimeCombo = tier switch { 1 when day.Type == Combos && restaurant.id <= Odds.LastForSlowHands => 13, 1 => 7, 2 => 5, _ => 4 },
            ExtraTime = tier switch { 1 when restaurant.id > Odds.LastForSlowHands => 8, 3 => 5, _ => 6 },
            RewardGem = tier - 1,
            speedCus = 0.25f,
        };
        row.Boost = BoostFor(row, tier, isLast);
        var job = new Job(restaurant.id, level, tier, row, orders);
        row.NeedToUpgrade = NeedsOf(job);
        Wave.Mark(job);
        return job;
    }

    private static float PaceOf(int tier, float way) => tier == 1 && way < SmallKitchen ? PaceOfSmallKitchens : Pace[tier - 1];

    private Day DayOf(int level, int tier, int index, int choice = 0)
    {
        if (restaurant.id == 1 && tier == 1) return FirstDays[index];
        if (index % Decade == 0 && tier == 1) return Opening;
        if (index % Decade == Decade - 1) return Climax with { Type = (tier == 2) == int.IsEvenInteger(choice) ? Dishes : Coins };
        if (tier == 1 && Array.Find(Days, day => firsts.Brings(day, level)) is { } first) return Unhurried(first);
        var days = Array.FindAll(
            Days,
            day => (day.Crowd != Crowd.Thirsty || IsDrinkQuick(level, tier)) && (tier > 1 || (firsts.Allows(day, level) && !(day.Type == Combos && firsts.RuleAt(level) > 0))));
        Day[] neighbours = [index > 0 ? DayOf(level - 1, tier, index - 1) : Opening, .. index % Decade == Decade - 2 ? new[] { DayOf(level + 1, tier, index + 1) } : []];
        var day = Enumerable.Range(index + restaurant.id + tier * 3, days.Length)
            .Select(number => days[number % days.Length])
            .OrderBy(day => neighbours.Sum(other => (day.Crowd == other.Crowd ? 2 : 0) + (day.Type == other.Type ? 1 : 0)))
            .ElementAt(choice % days.Length);
        if (tier > 1) return day;
        // Double Coins are tried out where coins don't decide.
        if (day.Type == Coins && world == 1 && level == OpeningOf(DoubleCoins)) day = day with { Type = Dishes };
        return Unhurried(day);
    }

    // With a machine that makes one glass after the other, a level for thirsty people is nothing but waiting.
    private bool IsDrinkQuick(int level, int tier) => opened[Drink] < level && Kitchen.LevelOf(new Job(restaurant.id, level, tier, new TableGameplay(), []), DrinkMachine) > 1;

    // Slow hands get on with many guests, but hardly against a clock.
    private Day Unhurried(Day day) => restaurant.id <= Odds.LastForSlowHands ? day with { IsTimed = false } : day;

    // Rules have lessons of their own, which nothing else may disturb.
    private int RuleOf(int level, int tier, int index)
    {
        var number = MapData.LevelsBefore(world) + level;
        if (number < LevelRules.FirstLevelWithRules) return 0;
        if (tier > 1) return (index + tier) % 4 == 0 ? Rules[(index / 4 + tier) % Rules.Length] : 0;
        if (LevelRules.HasLesson(world, level)) return 0;
        if (firsts.RuleAt(level) is > 0 and var first) return first;
        var rule = Rules[index / 4 % Rules.Length];
        return index % 4 == 2 && firsts.Knows(rule, level) ? rule : 0;
    }

    private int BoostFor(TableGameplay row, int tier, bool isLast)
    {
        if (tier == 1 && !isLast) return -1;
        var booster = row switch { { Codition: LevelRule.NoBurning } => 1, { Codition: LevelRule.NobodyLeaves } => 5, { Type: Combos } => 11, { Type: Coins } when isLast => DoubleCoins, { Mode: 1 } => 6, _ => -1 };
        return booster > 0 && OpeningOf(booster) <= (world == 1 ? row.Level : int.MaxValue) ? booster : -1;
    }

    private static int OpeningOf(int booster) => ConnectDB.Read<Dictionary<int, TableBoostShop>>("BoostShop")[booster].LevelUnlock;

    private List<TableCusOrder> OrdersOf(Random random, Crowd crowd, int level, int tier, float way)
    {
        var menu = opened.Where(dish => dish.Value <= level).Select(static dish => dish.Key).Order().ToArray();
        var newest = Array.FindAll(menu, dish => opened[dish] == level);
        var latest = menu.Max(dish => opened[dish]);
        var weights = menu.Select(dish => (dish == Drink ? 1.5 : 2) + (opened[dish] < latest ? 0 : crowd == Crowd.Curious && way >= SmallKitchen ? 6 : 1)).ToArray();
        var ordered = new int[menu.Length];
        var busy = way * 0.7f + (tier - 1) * 0.15f;
        var orders = new List<TableCusOrder>();
        for (var i = 0; i < MostOrders; i++)
        {
            var chance = random.NextDouble();
            var isHungry = crowd == Crowd.Thirsty && i % 3 == 2;
            var count = crowd switch
            {
                Crowd.Hasty => 1,
                Crowd.Thirsty => isHungry ? 3 : 1,
                Crowd.Families => 3,
                _ => chance < 0.5 - 0.25 * busy ? 1 : chance < 0.97 - 0.25 * busy ? 2 : 3,
            };
            // What is new comes first, alone.
            if (i == 0) count = 1;
            var dishes = Enumerable.Range(0, 3).Select(place => place >= count ? 0 : crowd != Crowd.Thirsty ? Pick() : isHungry ? PickFood() : Drink).ToArray();
            if (i == 0 && LevelRules.FirstDishOf(world, level, tier) is > 0 and var taught) dishes[0] = taught;
            else if (i == 0 && newest.Length > 0) dishes[0] = newest[0];
            else if (i < newest.Length) dishes[0] = newest[i];
            orders.Add(new TableCusOrder { IdFood1 = dishes[0], IdFood2 = dishes[1], IdFood3 = dishes[2] });
        }
        return orders;

        // What was ordered often already is ordered less often then, so that no station is forgotten.
        int Pick()
        {
            var place = Enumerable.Range(0, menu.Length)
                .MaxBy(i => (0.5 + random.NextDouble()) * weights[i] / (1 + (way < SmallKitchen ? 2 * OrderedFrom(StationOf(menu[i])) : ordered[i])));
            ordered[place]++;
            return menu[place];
        }

        // With one pan of each kind, nobody has to wait as long as all are wanted alike.
        int OrderedFrom(int station) => menu.Zip(ordered).Where(dish => StationOf(dish.First) == station).Sum(static dish => dish.Second);

        int StationOf(int dish) => Recipes.StationsOf(restaurant.id, dish)[0];

        int PickFood()
        {
            while (true)
            {
                if (Pick() is not Drink and var food) return food;
            }
        }
    }

    // As many guests as keep the hands busy for the length of a level.
    private int GuestsFor(List<TableCusOrder> orders, float taps)
    {
        var guests = 0;
        for (; taps > 0 && guests < MostOrders; guests++) taps -= DishesOf(orders[guests]).Sum(dish => Recipes.TapsFor(restaurant.id, dish));
        return Math.Max(6, guests);
    }

    private static IEnumerable<int> DishesOf(TableCusOrder order) => new[] { order.IdFood1, order.IdFood2, order.IdFood3 }.Where(static dish => dish > 0);

    // The stations and plates that the orders keep busy, as far as the usual player has improved them.
    private static string NeedsOf(Job job)
    {
        var needs = job.Orders.SelectMany(DishesOf)
            .Where(static dish => dish > Drink)
            .SelectMany(dish => Recipes.StationsOf(job.Restaurant, dish))
            .CountBy(static item => item)
            .OrderByDescending(static item => item.Value)
            .Select(item => (Item: item.Key, Level: Kitchen.LevelOf(job, item.Key)))
            .Where(static need => need.Level > 1)
            .Take(2)
            .Select(static need => $"{need.Item}_{need.Level}")
            .ToArray();
        return needs.Length > 0 ? string.Join(',', needs) : "0";
    }
}

namespace Talmoria.Levels;

/// <summary>What the level tables have to keep to, so that every level can be played, shown and taught.</summary>
public static class LevelRules
{
    /// <summary>Beginners first learn to cook.</summary>
    public const int FirstLevelWithRules = 10;

    private const int Tiers = 4;
    private const int MostGuests = 29;
    private const int LeastSeconds = 30;
    private const int LessonOfBurning = 9;

    /// <summary>A restaurant has something new in each of its first levels, and at every third one later.</summary>
    private const int FirstSurprises = 4;
    private const int Surprises = 3;

    /// <summary>The goal of a level as a part of the last one of its kind: goals grow, but they don't jump.</summary>
    private const double LeastStep = 0.65;
    private const double MostStep = 1.7;

    /// <summary>Where a clock runs nobody should have to wait for guests.</summary>
    private const int MostSecondsToNextGuest = 2;

    /// <summary>The first restaurants were tuned by hand, with short levels in which nearly every guest counts.</summary>
    private const int FirstWithMercy = 3;
    private const int NobodyMayLeave = 3;

    /// <summary>The dish that the first guest of a level's lesson wants, by world and level.</summary>
    private static readonly Dictionary<(int World, int Level), int> DishOfLesson = new()
    {
        [(1, 1)] = 2,
        [(1, 2)] = 3,
        [(1, 4)] = 1,
        [(1, LessonOfBurning)] = 2,
        [(1, 11)] = 2,
        [(1, 31)] = 2,
        [(1, 61)] = 2,
        [(2, 1)] = 2,
        [(2, 31)] = 2,
        [(2, 61)] = 3,
        [(2, 91)] = 2,
    };

    /// <summary>What is wrong with the levels of a restaurant.</summary>
    public static IEnumerable<string> FaultsOf(Restaurant restaurant)
    {
        var world = Job.WorldOf(restaurant.id);
        for (var tier = 1; tier <= Tiers; tier++)
        {
            var levels = ConnectDB.Read<Dictionary<int, TableGameplay>>($"GamePlay{restaurant.id}{tier}");
            var orders = ConnectDB.Read<Dictionary<int, List<TableCusOrder>>>($"Cus_Order{restaurant.id}{tier}");
            var numbers = Enumerable.Range(restaurant.LevelStart, restaurant.maxLevelRes).ToArray();
            if (!numbers.SequenceEqual(levels.Keys.Order()) || !numbers.SequenceEqual(orders.Keys.Order())) yield return $"restaurant {restaurant.id}, tier {tier}: GamePlay{restaurant.id}{tier} and Cus_Order{restaurant.id}{tier} don't hold levels {restaurant.LevelStart} to {restaurant.LevelStart + restaurant.maxLevelRes - 1}";
            if (tier == 1)
            {
                foreach (var fault in FaultsOfPlan(restaurant, levels, orders).Concat(FaultsOfPace(restaurant, levels, orders)).Concat(FaultsOfVariety(levels)).Concat(FaultsOfMercy(restaurant, levels, orders))) yield return $"world {world}, {fault}";
            }
            foreach (var level in numbers.Where(level => levels.ContainsKey(level) && orders.ContainsKey(level)))
            {
                foreach (var fault in FaultsOf(levels[level], tier).Concat(FaultsOf(restaurant.id, level, levels[level], orders[level])).Concat(FaultsOfLesson(world, level, tier, levels[level], orders[level])))
                {
                    yield return $"world {world}, level {level}, tier {tier}: {fault}";
                }
            }
        }
    }

    /// <summary>Whether a level begins with a lesson, in which some time and some coins get lost.</summary>
    public static bool HasLesson(int world, int level) =>
        (world == 1 && level == LessonOfBurning) || ConnectDB.Read<List<StepTut>>("Tutorials").Exists(lesson => lesson.Level == MapData.LevelsBefore(world) + level);

    /// <summary>What the first guest of a level has to order for its lesson; 0 when there is none.</summary>
    public static int FirstDishOf(int world, int level, int tier) => tier == 1 ? DishOfLesson.GetValueOrDefault((world, level)) : 0;

    private static IEnumerable<int> DishesOf(TableCusOrder order) => new[] { order.IdFood1, order.IdFood2, order.IdFood3 }.Where(static dish => dish != 0);

    // New is what opens, and the first time of a rule, of a goal, of hard levels and of a day on which everybody wants three dishes.
    private static IEnumerable<string> FaultsOfPlan(Restaurant restaurant, Dictionary<int, TableGameplay> levels, Dictionary<int, List<TableCusOrder>> orders)
    {
        var things = ConnectDB.GetUpgradeRes(restaurant.id);
        var known = new HashSet<(string, int)>();
        var last = restaurant.LevelStart;
        foreach (var (level, row) in levels.OrderBy(static level => level.Key))
        {
            var guests = orders.GetValueOrDefault(level) ?? [];
            if (level == restaurant.LevelStart && restaurant.id > 1 && guests.SelectMany(DishesOf).Distinct().Count() < 2) yield return $"level {level}: a restaurant opens with one dish only";
            (string, int)[] news = [("rule", row.Codition), ("goal", row.Type), ("hardness", row.GemRewardHard), ("dishes", guests.Skip(1).All(static guest => guest.IdFood3 != 0) ? 3 : 0)];
            if (news.Count(known.Add) > 0 || things.Values.Any(rows => rows[0].levelUnlock == level)) last = level;
            else if (level - last >= Surprises || level < restaurant.LevelStart + FirstSurprises) yield return $"level {level}: there has been nothing new since level {last}";
        }
    }

    private static IEnumerable<string> FaultsOfPace(Restaurant restaurant, Dictionary<int, TableGameplay> levels, Dictionary<int, List<TableCusOrder>> orders)
    {
        var goals = new Dictionary<int, int>();
        var wasThirsty = false;
        foreach (var (level, row) in levels.OrderBy(static level => level.Key))
        {
            if (goals.TryGetValue(row.Type, out var before) && (row.Goal < LeastStep * before || row.Goal > MostStep * before)) yield return $"level {level}: its goal of {row.Goal} comes after one of {before}";
            goals[row.Type] = row.Goal;
            if (row.Mode == 1 && row.TimeInit > MostSecondsToNextGuest) yield return $"level {level}: the clock runs, but the next guest takes {row.TimeInit} seconds to come";
            var guests = orders.GetValueOrDefault(level) ?? [];
            var wave = Wave.Of(new Job(restaurant.id, level, 1, row, guests));
            if (row.FlagHard == 1 != wave.IsHard || row.GemRewardHard != wave.Gems) yield return $"level {level}: it doesn't tell how hard its wave is there";
            var isThirsty = restaurant.id > Odds.LastForSlowHands && guests.Count(static guest => DishesOf(guest).All(static dish => dish == 1)) > guests.Count / 2;
            if (isThirsty && (wasThirsty || Kitchen.LevelOf(new Job(restaurant.id, level, 1, row, guests), LevelPlan.DrinkMachine) < 2)) yield return $"level {level}: one can only wait for drinks";
            wasThirsty = isThirsty;
        }
    }

    private static IEnumerable<string> FaultsOfVariety(Dictionary<int, TableGameplay> levels)
    {
        foreach (var (level, row) in levels)
        {
            if (!levels.TryGetValue(level - 1, out var before) || before.Type != row.Type) continue;
            if (before.Goal == row.Goal) yield return $"level {level}: it asks for {row.Goal} again, as the level before";
            if (before.Mode == row.Mode && levels.TryGetValue(level - 2, out var first) && (first.Type, first.Mode) == (row.Type, row.Mode)) yield return $"level {level}: it is the third in a row with the same kind of goal";
        }
    }

    // One guest who leaves hungry should hurt, but not end a level that isn't called hard.
    private static IEnumerable<string> FaultsOfMercy(Restaurant restaurant, Dictionary<int, TableGameplay> levels, Dictionary<int, List<TableCusOrder>> orders)
    {
        if (restaurant.id < FirstWithMercy) yield break;
        foreach (var (level, row) in levels.Where(static level => level.Value is { Mode: 0, FlagHard: 0, Codition: not NobodyMayLeave }))
        {
            if (orders.GetValueOrDefault(level) is not { Count: > 1 } menu) continue;
            // All orders but the first one come again when there are more guests.
            var dishes = Enumerable.Range(0, row.CusNum).Select(guest => DishesOf(menu[guest == 0 ? 0 : 1 + (guest - 1) % (menu.Count - 1)]).Count()).ToArray();
            var reach = row.Type switch { GoalType.Dishes => dishes.Sum() - dishes.Max(), GoalType.Likes => row.CusNum - 1, _ => row.Goal };
            if (reach < row.Goal) yield return $"level {level}: whoever loses one guest can't reach its goal of {row.Goal}";
        }
    }

    private static IEnumerable<string> FaultsOf(TableGameplay row, int tier)
    {
        if (row.Mode is < 0 or > 1 || row.Type is < 1 or > 4 || row.Codition is < 0 or > 3) yield return "its kind, goal or rule doesn't exist";
        if (row.Mode == 0 && row.CusNum is < 1 or > MostGuests) yield return $"{row.CusNum} guests would be shown as seconds";
        if (row.Mode == 1 && row.CusNum < LeastSeconds) yield return $"{row.CusNum} seconds would be shown as guests";
        if (Math.Min(Math.Min(row.Goal, row.TimeWait), Math.Min(row.TimeInit, row.TimeCombo)) < 1 || row.ExtraTime < 0 || row.speedCus < 0) yield return "its goal or one of its times is missing";
        if (row.FlagHard is < 0 or > 1 || row.GemRewardHard is < 0 or > 2) yield return "its hardness doesn't exist";
        if (row.RewardGem != (tier is 2 or 3 ? tier - 1 : 0)) yield return $"it pays {row.RewardGem} gems";
        if (row.Boost != -1 && (row.Boost <= 0 || row.Boost >= GameSetting.LevelUnlockBoost.Length || GameSetting.LevelUnlockBoost[row.Boost] == 0)) yield return $"there is no booster {row.Boost} to recommend";
    }

    private static IEnumerable<string> FaultsOf(int restaurant, int level, TableGameplay row, List<TableCusOrder> orders)
    {
        var things = ConnectDB.GetUpgradeRes(restaurant);
        foreach (var need in row.NeedToUpgrade.Split(',').Where(static need => need != "0"))
        {
            if (need.Split('_') is not [var item, "2" or "3"] || !int.TryParse(item, out var id) || !things.TryGetValue(id, out var rows) || rows[0].levelUnlock > level) yield return $"nobody can have the upgrade {need}";
        }
        if (orders.Count < 2) yield return "it needs two orders at least";
        foreach (var order in orders)
        {
            if (order.IdFood1 == 0 || (order.IdFood2 == 0 && order.IdFood3 != 0)) yield return "an order has a gap";
        }
        foreach (var dish in orders.SelectMany(DishesOf).Distinct())
        {
            if (!Recipes.DishesOf(restaurant).Contains(dish)) yield return $"there is no dish {dish}";
            else if (Recipes.FoodsOf(restaurant, dish).Concat(Recipes.StationsOf(restaurant, dish)).Any(item => things[item][0].levelUnlock > level)) yield return $"dish {dish} can't be cooked yet";
        }
    }

    private static IEnumerable<string> FaultsOfLesson(int world, int level, int tier, TableGameplay row, List<TableCusOrder> orders)
    {
        // The first burnt dish has to be thrown away, whenever that happens.
        if (world == 1 && level < FirstLevelWithRules && row.Codition is 1 or 2) yield return "beginners may burn food and throw it away";
        if (FirstDishOf(world, level, tier) is not (> 0 and var dish)) yield break;
        if (row.Codition != 0 || (row.Mode == 0 && row.CusNum < 4)) yield return "its lesson needs some guests and no rule";
        if (orders[0] is not { IdFood2: 0, IdFood3: 0 } first || first.IdFood1 != dish) yield return $"its lesson needs a first guest who wants dish {dish} alone";
    }
}

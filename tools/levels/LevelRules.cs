namespace Talmoria.Levels;

/// <summary>What the level tables have to keep to, so that every level can be played, shown and taught.</summary>
public static class LevelRules
{
    /// <summary>Beginners first learn to cook.</summary>
    public const int FirstLevelWithRules = 10;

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
    public static IEnumerable<LevelFault> FaultsOf(Restaurant restaurant) => FaultsOf(restaurant, new LevelTables(restaurant.id, LevelTables.Built));

    /// <summary>What is wrong with levels that a restaurant may get.</summary>
    public static IEnumerable<LevelFault> FaultsOf(Restaurant restaurant, LevelTables tables)
    {
        var world = Job.WorldOf(restaurant.id);
        var numbers = Enumerable.Range(restaurant.LevelStart, restaurant.maxLevelRes).ToArray();
        for (var tier = 1; tier <= LevelTables.ExtraJob; tier++)
        {
            if (!tables.HoldOnly(numbers, tier))
            {
                yield return new(world, 0, tier, $"GamePlay{restaurant.id}{tier} and Cus_Order{restaurant.id}{tier} don't hold levels {numbers[0]} to {numbers[^1]}");
            }
            Job[] jobs = [.. tables.LevelsOf(tier).Intersect(numbers).Select(level => tables.JobOf(level, tier))];
            if (tier == 1)
            {
                foreach (var fault in FaultsOfPlan(restaurant, jobs).Concat(FaultsOfPace(jobs)).Concat(FaultsOfVariety(jobs)).Concat(FaultsOfMercy(jobs)))
                {
                    yield return new(world, fault.Level, tier, fault.Text);
                }
            }
            foreach (var job in jobs)
            {
                var before = Enumerable.Range(1, tier - 1).Where(star => tables.LevelsOf(star).Contains(job.Level)).Select(star => tables.JobOf(job.Level, star).Row);
                foreach (var fault in FaultsOf(job.Row, tier).Concat(FaultsOfOrders(job)).Concat(FaultsOfLesson(job)).Concat(FaultsOfStar(job, before)))
                {
                    yield return new(world, job.Level, tier, fault);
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
    private static IEnumerable<(int Level, string Text)> FaultsOfPlan(Restaurant restaurant, Job[] jobs)
    {
        var things = ConnectDB.GetUpgradeRes(restaurant.id);
        var known = new HashSet<(string, int)>();
        var last = restaurant.LevelStart;
        foreach (var (level, row, guests) in jobs.Select(static job => (job.Level, job.Row, job.Orders)))
        {
            if (level == restaurant.LevelStart && restaurant.id > 1 && guests.SelectMany(DishesOf).Distinct().Count() < 2)
            {
                yield return (level, $"a restaurant opens with one dish only");
            }
            (string, int)[] news = [
                ("rule", row.Codition), ("goal", row.Type), ("hardness", row.GemRewardHard),
                ("dishes", guests.Skip(1).All(static guest => guest.IdFood3 != 0) ? 3 : 0)];
            if (news.Count(known.Add) > 0 || things.Values.Any(rows => rows[0].levelUnlock == level)) last = level;
            else if (level - last >= Surprises || level < restaurant.LevelStart + FirstSurprises) yield return (level, $"there has been nothing new since level {last}");
        }
    }

    private static IEnumerable<(int Level, string Text)> FaultsOfPace(Job[] jobs)
    {
        var goals = new Dictionary<int, int>();
        var wasThirsty = false;
        foreach (var job in jobs)
        {
            var (level, row, guests) = (job.Level, job.Row, job.Orders);
            if (goals.TryGetValue(row.Type, out var before) && (row.Goal < LeastStep * before || row.Goal > MostStep * before))
            {
                yield return (level, $"its goal of {row.Goal} comes after one of {before}");
            }
            goals[row.Type] = row.Goal;
            var isThirsty = job.Restaurant > Odds.LastForSlowHands && guests.Count(static guest => DishesOf(guest).All(static dish => dish == 1)) > guests.Count / 2;
            if (isThirsty && (wasThirsty || Kitchen.LevelOf(job, LevelPlan.DrinkMachine) < 2)) yield return (level, $"one can only wait for drinks");
            wasThirsty = isThirsty;
        }
    }

    private static IEnumerable<(int Level, string Text)> FaultsOfVariety(Job[] jobs)
    {
        var levels = jobs.ToDictionary(static job => job.Level, static job => job.Row);
        foreach (var (level, row) in levels)
        {
            if (!levels.TryGetValue(level - 1, out var before) || before.Type != row.Type) continue;
            if (before.Goal == row.Goal) yield return (level, $"it asks for {row.Goal} again, as the level before");
            if (before.Mode == row.Mode && levels.TryGetValue(level - 2, out var first) && (first.Type, first.Mode) == (row.Type, row.Mode))
            {
                yield return (level, $"it is the third in a row with the same kind of goal");
            }
        }
    }

    // One guest who leaves hungry should hurt, but not end a level that isn't called hard.
    private static IEnumerable<(int Level, string Text)> FaultsOfMercy(Job[] jobs) =>
        jobs.Where(static job => job.Row.Goal > job.MostWithMercy).Select(static job => (job.Level, $"whoever loses one guest can't reach its goal of {job.Row.Goal}"));

    // Each star asks for more than the one before, and says what it asks for. A level that isn't the last one any more may stay as hard as it was.
    private static IEnumerable<string> FaultsOfStar(Job job, IEnumerable<TableGameplay> before)
    {
        var row = job.Row;
        var wave = Wave.Of(job);
        if (row.Mode == 1 && row.TimeInit > MostSecondsToNextGuest) yield return $"the clock runs, but the next guest takes {row.TimeInit} seconds to come";
        if (row.GemRewardHard < wave.Gems || row.FlagHard == 1 != row.GemRewardHard > 0) yield return "it doesn't tell how hard its wave is there";
        if (job.NeedsEverybody && (row.Codition != LevelRule.NobodyLeaves || row.Type == LevelGoal.Likes)) yield return "it needs every guest, and doesn't say that nobody may leave";
        if (job.Tier <= LevelTables.Stars && before.LastOrDefault(star => star.Type == row.Type && star.Goal >= row.Goal) is { } easier)
        {
            yield return $"it asks for {row.Goal}, after {easier.Goal} for an earlier star";
        }
    }

    private static IEnumerable<string> FaultsOf(TableGameplay row, int tier)
    {
        if (row.Mode is < 0 or > 1 || row.Type is < 1 or > 4 || row.Codition is < 0 or > 3) yield return "its kind, goal or rule doesn't exist";
        if (row.Mode == 0 && row.CusNum is < 1 or > MostGuests) yield return $"{row.CusNum} guests would be shown as seconds";
        if (row.Mode == 1 && row.CusNum < LeastSeconds) yield return $"{row.CusNum} seconds would be shown as guests";
        if (Math.Min(Math.Min(row.Goal, row.TimeWait), Math.Min(row.TimeInit, row.TimeCombo)) < 1 || row.ExtraTime < 0 || row.speedCus < 0)
        {
            yield return "its goal or one of its times is missing";
        }
        if (row.FlagHard is < 0 or > 1 || row.GemRewardHard is < 0 or > 2) yield return "its hardness doesn't exist";
        if (row.RewardGem != (tier is 2 or 3 ? tier - 1 : 0)) yield return $"it pays {row.RewardGem} gems";
        if (row.Boost != -1 && (row.Boost <= 0 || row.Boost >= GameSetting.LevelUnlockBoost.Length || GameSetting.LevelUnlockBoost[row.Boost] == 0))
        {
            yield return $"there is no booster {row.Boost} to recommend";
        }
    }

    private static IEnumerable<string> FaultsOfOrders(Job job)
    {
        var (restaurant, level, _, row, orders) = job;
        var things = ConnectDB.GetUpgradeRes(restaurant);
        foreach (var need in row.NeedToUpgrade.Split(',').Where(static need => need != "0"))
        {
            if (need.Split('_') is not [var item, "2" or "3"] || !int.TryParse(item, out var id) || !things.TryGetValue(id, out var rows) || rows[0].levelUnlock > level)
            {
                yield return $"nobody can have the upgrade {need}";
            }
        }
        if (orders.Count < 2) yield return "it needs two orders at least";
        foreach (var order in orders)
        {
            if (order.IdFood1 == 0 || (order.IdFood2 == 0 && order.IdFood3 != 0)) yield return "an order has a gap";
        }
        foreach (var dish in orders.SelectMany(DishesOf).Distinct())
        {
            if (!Recipes.DishesOf(restaurant).Contains(dish)) yield return $"there is no dish {dish}";
            else if (Recipes.FoodsOf(restaurant, dish).Concat(Recipes.StationsOf(restaurant, dish)).Any(IsLocked)) yield return $"dish {dish} can't be cooked yet";
        }

        bool IsLocked(int item) => things[item][0].levelUnlock > level;
    }

    private static IEnumerable<string> FaultsOfLesson(Job job)
    {
        var (world, level, row) = (job.World, job.Level, job.Row);
        // The first burnt dish has to be thrown away, whenever that happens.
        if (world == 1 && level < FirstLevelWithRules && row.Codition is 1 or 2) yield return "beginners may burn food and throw it away";
        if (FirstDishOf(world, level, job.Tier) is not (> 0 and var dish)) yield break;
        if (row.Codition != 0 || (row.Mode == 0 && row.CusNum < 4)) yield return "its lesson needs some guests and no rule";
        if (job.Orders[0] is not { IdFood2: 0, IdFood3: 0 } first || first.IdFood1 != dish) yield return $"its lesson needs a first guest who wants dish {dish} alone";
    }
}

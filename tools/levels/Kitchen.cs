namespace Talmoria.Levels;

/// <summary>A kitchen as the usual player has it who comes to a level.</summary>
public static class Kitchen
{
    /// <summary>Nobody comes back for more stars before the lesson of this level tells about them.</summary>
    private const int LessonOfReplay = 11;

    /// <summary>What the levels of a restaurant pay for each star, in parts of what all its upgrades cost.</summary>
    private static readonly float[] Pay = [0.45f, 0.55f, 0.65f];

    private const int PaidByLevel = 200;

    /// <summary>What the table calls all that isn't food.</summary>
    private const int Machine = 1;

    /// <summary>How much further through a restaurant a player is who comes back for the next star.</summary>
    private const float PerStar = 0.25f;

    /// <summary>The part of their coins that players spend in the first restaurant; they still have to learn what upgrades are good for.</summary>
    private const float SpentByBeginners = 0.85f;

    /// <summary>Nothing can be bought before this level is open.</summary>
    private const int LessonOfUpgrades = 5;

    /// <summary>Buys the upgrades and earns the stars that come before a level, and knows all lessons.</summary>
    public static void Prepare(Job job)
    {
        var data = DataManager.GetInstance();
        KnowLessons();
        foreach (var (item, level) in Owned(job)) data.SetItemUpgradeData(job.Restaurant, item, level);
        data.SetLevelStage(job.World, job.Level, Math.Min(job.Tier - 1, GameConstan.MostStars));
        if (job.World > 1) GameData.OnSetLevelUnlock(1, MapData.map[1].maxLevelMap);
        GameData.OnSetLevelUnlock(job.World, job.Tier > 1 ? Math.Max(job.Level, LessonOfReplay) : job.Level);
    }

    /// <summary>Knows all lessons of the chosen level.</summary>
    public static void KnowLessons()
    {
        foreach (var lesson in MoreTutorialBase.KeysInLevels) DataManager.GetInstance().SetTutorial(lesson, 1);
    }

    /// <summary>The upgrade level that the usual player has bought for an item.</summary>
    public static int LevelOf(Job job, int item) => Owned(job)[item];

    // Buys what the game recommends as soon as the coins suffice, and something cheaper meanwhile.
    private static Dictionary<int, int> Owned(Job job)
    {
        var things = ConnectDB.GetUpgradeRes(job.Restaurant);
        // The lessons of the first restaurant give away its first upgrades.
        var owned = things.Keys.ToDictionary(static item => item, item => job.Restaurant != 1 ? 1 : (item, job.Level) switch { (2 or 9, >= 5) or (1 or 4, >= 8) => 2, _ => 1 });
        if (job.Restaurant == 1 && job.Tier == 1 && job.Level <= Odds.SafeLevels) return owned;
        var restaurant = ResMap.dicRestaurant[job.Restaurant];
        var stars = Math.Min(job.Tier, GameConstan.MostStars);
        var winsAllAtOnce = WinsAllAtOnce(job);
        var priceOfAll = things.Values.SelectMany(static rows => rows).Sum(static row => row.PriceCoin);
        var lastStar = job.IsAskedByGate ? 1 : winsAllAtOnce ? GameConstan.MostStars : stars;
        var coins = priceOfAll * Enumerable.Range(1, lastStar).Sum(star => Pay[star - 1] * WayTo(star)) * (job.Restaurant == 1 ? SpentByBeginners : 1);
        var reached = winsAllAtOnce ? Math.Max(job.Level, LessonOfUpgrades) : restaurant.LevelStart + (int)(WayTo(1) * restaurant.maxLevelRes);
        for (var purse = 0f; coins > 0; coins -= PaidByLevel)
        {
            purse += Math.Min(coins, PaidByLevel);
            while (Affordable(purse) is { } next)
            {
                purse -= next.PriceCoin;
                owned[things.First(thing => thing.Value.Contains(next)).Key]++;
            }
        }
        return owned;

        ItemUpgrade? Affordable(float purse)
        {
            var wanted = things
                .Where(thing => (job.BuysDishes || thing.Value[0].Type == Machine) && owned[thing.Key] < thing.Value.Count && thing.Value[0].levelUnlock <= reached)
                .Select(thing => thing.Value[owned[thing.Key]]);
            // Who wants all stars saves for what makes the kitchen quicker, unless coins are asked for: then dishes that pay more count, too.
            if (winsAllAtOnce && job.Row.Type != LevelGoal.Coins)
            {
                wanted = wanted.OrderByDescending(static row => row.Type == Machine).ThenBy(static row => row.Recomment).Take(1);
            }
            return wanted.Where(row => row.PriceCoin <= purse).MinBy(static row => row.Recomment);
        }

        // The levels that were won with a star, as a part of the restaurant.
        float WayTo(int star)
        {
            var before = job.Level - restaurant.LevelStart;
            if (!winsAllAtOnce) return Math.Min(1, before / (float)restaurant.maxLevelRes + (stars - star) * PerStar);
            var won = star < stars ? before + 1 : before;
            return (star == 1 ? Math.Max(won, LessonOfUpgrades - 1) : won) / (float)restaurant.maxLevelRes;
        }
    }

    /// <summary>Whether many players win a star before they go on: the first levels are so short that they want all stars of them at once.</summary>
    private static bool WinsAllAtOnce(Job job) => job is { Restaurant: 1, Tier: > 1, IsAskedByGate: false };
}

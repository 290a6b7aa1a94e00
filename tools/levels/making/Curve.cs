namespace Talmoria.Levels;

/// <summary>What levels ask for on the way through a restaurant, so that goals grow instead of jumping. Levels differ a little from it, each in its own way.</summary>
internal static class Curve
{
    /// <summary>How far a level may be from the curve, as a part of its goal.</summary>
    public const float Room = 0.12f;

    private static readonly Dictionary<int, (float First, float Last)> Goals = new()
    {
        [LevelGoal.Coins] = (150, 270),
        [LevelGoal.Dishes] = (14, 19),
        [LevelGoal.Likes] = (9, 11),
        [LevelGoal.Combos] = (14, 18),
    };

    private static readonly float[] ByStar = [1, 1.2f, 1.4f];

    /// <summary>The restaurants with dishes that take long: pizzas and burgers in their buns.</summary>
    private static readonly int[] Slow = [4, 8];

    private const float PartOfSlow = 0.85f;

    /// <summary>The goal that a level should have about.</summary>
    public static float GoalOf(Job job)
    {
        var restaurant = ResMap.dicRestaurant[job.Restaurant];
        var (first, last) = Goals[job.Row.Type];
        var way = (job.Level - restaurant.LevelStart) / (restaurant.maxLevelRes - 1f);
        return (first + (last - first) * way) * ByStar[job.Tier - 1] * (job.Row.Type != LevelGoal.Coins && Slow.Contains(job.Restaurant) ? PartOfSlow : 1);
    }
}

namespace Talmoria.Levels;

/// <summary>What a first star should be like: how many guests turn red before the usual player's eyes and how many leave, which part of their first tries the usual player and beginners win, and how much more than the goal the usual player reaches at most.</summary>
internal sealed record Wave(double Red, double Left, double Usual, double Beginner, double Surplus)
{
    private const int Decade = 10;

    private static readonly Wave Gentle = new(0.5, 0.1, 1, 0.95, 0.25);
    private static readonly Wave Light = new(1.1, 0.2, 0.99, 0.85, 0.2);
    private static readonly Wave Typical = new(1.8, 0.35, 0.97, 0.72, 0.16);
    private static readonly Wave Sharp = new(2.4, 0.6, 0.94, 0.6, 0.12);
    private static readonly Wave Hard = new(3, 0.9, 0.86, 0.45, 0.08);
    private static readonly Wave VeryHard = new(3.5, 1.1, 0.8, 0.35, 0.05);

    /// <summary>Ten levels: from a breath to a hard level in the middle, and again to the evening before the gate.</summary>
    private static readonly Wave[] Ten = [Light, Light, Typical, Typical, Sharp, Hard, Light, Typical, Sharp, Hard];

    /// <summary>Whoever has never cooked gets more time to learn it.</summary>
    private static readonly Wave[] FirstTen = [Gentle, Gentle, Gentle, Light, Light, Typical, Sharp, Light, Typical, Hard];

    /// <summary>Whether the level should say that it is hard.</summary>
    public bool IsHard => this == Hard || this == VeryHard;

    /// <summary>The gems that it pays for being hard.</summary>
    public int Gems => this == VeryHard ? 2 : IsHard ? 1 : 0;

    /// <summary>What is wished for a level.</summary>
    public static Wave Of(Job job)
    {
        var restaurant = ResMap.dicRestaurant[job.Restaurant];
        var index = job.Level - restaurant.LevelStart;
        return job.Restaurant == 1 ? FirstTen[index] : index == restaurant.maxLevelRes - 1 ? VeryHard : Ten[index % Decade];
    }
}

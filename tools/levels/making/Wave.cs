namespace Talmoria.Levels;

/// <summary>
/// What a first star should be like: how many guests turn red before the usual player's eyes and how many leave, which part of their first tries the
/// usual player and beginners win, how much more than the goal the usual player reaches at most, and the gems that it pays for being hard.
/// </summary>
internal sealed record Wave(double Red, double Left, double Usual, double Beginner, double Surplus, int Gems = 0)
{
    private static readonly Wave Gentle = new(0.5, 0.1, 1, 0.95, 0.25);
    private static readonly Wave Light = new(1.1, 0.2, 0.99, 0.85, 0.2);
    private static readonly Wave Typical = new(1.8, 0.35, 0.97, 0.72, 0.16);
    private static readonly Wave Sharp = new(2.4, 0.6, 0.94, 0.6, 0.12);
    private static readonly Wave Hard = new(3, 0.9, 0.86, 0.45, 0.08, 1);
    private static readonly Wave VeryHard = new(3.5, 1.1, 0.8, 0.35, 0.05, 2);

    /// <summary>Whoever has never cooked gets more time to learn it.</summary>
    private static readonly Wave[] FirstTen = [Gentle, Gentle, Gentle, Light, Light, Typical, Sharp, Light, Typical, Hard];

    /// <summary>Ten levels: from a breath to a hard level in the middle, and again to the evening before the gate.</summary>
    private static readonly Wave[] Ten = [Light, Light, Typical, Typical, Sharp, Hard, Light, Typical, Sharp, Hard];

    /// <summary>Six levels, so that hard ones come at other places than the gates.</summary>
    private static readonly Wave[] Six = [Light, Light, Typical, Typical, Sharp, Hard];

    private const int LastRestaurantOfTens = 3;

    /// <summary>Whether the level should say that it is hard.</summary>
    public bool IsHard => Gems > 0;

    /// <summary>Later players are practised: they are asked for nearly all that they can serve, so that the last guests still count.</summary>
    private Wave ForPractised => this with { Usual = Usual - 0.05, Beginner = 0.8 * Beginner, Surplus = Surplus / 2 };

    /// <summary>The last level of a restaurant is its hardest for later stars, too.</summary>
    private bool IsLast => Gems == VeryHard.Gems;

    /// <summary>Later stars are for those who know the level and have a better kitchen: they press more, and take a second try now and then.</summary>
    private Wave ForSecondStar => this with { Red = 1.25 * Red, Left = 1.25 * Left, Usual = (IsLast ? 0.8 : 0.88) * Usual, Beginner = 0.7 * Beginner };

    private Wave ForThirdStar => this with { Red = 1.5 * Red, Left = 1.5 * Left, Usual = (IsLast ? 0.65 : 0.78) * Usual, Beginner = 0.45 * Beginner };

    /// <summary>What is wished for a level at one of its stars.</summary>
    public static Wave Of(Job job) => (job.Tier, job.IsAskedByGate) switch
    {
        (1, _) or (2, true) => OfFirstStar(job),
        (2, _) => OfFirstStar(job).ForSecondStar,
        _ => OfFirstStar(job).ForThirdStar,
    };

    /// <summary>Lets a level say how hard it is.</summary>
    public static void Mark(Job job)
    {
        var wave = Of(job);
        (job.Row.FlagHard, job.Row.GemRewardHard) = (wave.IsHard ? 1 : 0, wave.Gems);
    }

    private static Wave OfFirstStar(Job job)
    {
        var restaurant = ResMap.dicRestaurant[job.Restaurant];
        var index = job.Level - restaurant.LevelStart;
        if (job.Restaurant == 1) return FirstTen[index];
        var waves = job.Restaurant <= LastRestaurantOfTens ? Ten : Six;
        var wave = index == restaurant.maxLevelRes - 1 ? VeryHard : waves[index % waves.Length];
        // A new restaurant has to be learned first.
        return job.Restaurant <= Odds.LastForSlowHands || index == 0 ? wave : wave.ForPractised;
    }
}

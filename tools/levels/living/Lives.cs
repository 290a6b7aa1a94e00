namespace Talmoria.Levels;

/// <summary>Lets some players live through the first levels, and tells what they meet there.</summary>
public static class Lives
{
    private const int Players = 20;
    private const double Hours = 3;

    /// <summary>Plays on until a level is open, and prints a line for each star on the way there.</summary>
    public static int Run(int level, Skill skill)
    {
        var lives = Enumerable.Range(1, Players).Select(seed => LiveOne(skill, level, seed)).ToArray();
        Console.WriteLine("level  tries  most  won at once  without help  of the goal  guests to go  yellow  red  left  coins  seconds  minute");
        var tries = lives.SelectMany(static life => life).ToArray();
        foreach (var star in tries.GroupBy(static tried => (tried.Level, tried.Star)).OrderBy(static star => star.Average(static tried => tried.Minute)))
        {
            Console.WriteLine(Tell([.. lives.Select(life => life.FindAll(tried => (tried.Level, tried.Star) == star.Key)).Where(static tries => tries.Count > 0)]));
        }
        var firstLosses = lives.Select(life => life.Find(static tried => !tried.IsWon)?.Level ?? level).Order().ToArray();
        Console.WriteLine(
            $"{skill.Name} players lose {PartOf(tries, static tried => !tried.IsWon):P0} of their tries, "
            + $"and half of them for the first time before level {firstLosses[Players / 2] + 1}");
        return 0;
    }

    // All tries of one star, for each player who came there.
    private static string Tell(List<LivedTry>[] players)
    {
        LivedTry[] all = [.. players.SelectMany(static tries => tries)], first = [.. players.Select(static tries => tries[0])];
        var won = all.Where(static tried => tried.IsWon).ToArray();
        return string.Join(
            "  ",
            $"{all[0].Level,3}-{all[0].Star}",
            $"{players.Average(static tries => tries.Count),5:0.0}",
            $"{players.Max(static tries => tries.Count),4}",
            $"{PartOf(first, static tried => tried.IsWon),11:P0}",
            $"{PartOf(first, static tried => tried is { IsWon: true, WasHelped: false }),12:P0}",
            $"{won.Select(static tried => tried.Reached).DefaultIfEmpty().Average(),11:P0}",
            $"{won.Select(static tried => tried.ToGo).DefaultIfEmpty().Average(),12:0.0}",
            $"{first.Average(static tried => tried.Moods.Worried * tried.Moods.Guests),6:0.0}",
            $"{first.Average(static tried => tried.Moods.Angry * tried.Moods.Guests),3:0.0}",
            $"{first.Average(static tried => tried.Moods.Lost),4:0.0}",
            $"{first.Average(static tried => tried.Coins),5:0}",
            $"{all.Average(static tried => tried.Seconds),7:0}",
            $"{all.Average(static tried => tried.Minute),6:0}");
    }

    private static double PartOf(LivedTry[] tries, Func<LivedTry, bool> holds) => tries.Average(tried => holds(tried) ? 1 : 0);

    private static List<LivedTry> LiveOne(Skill skill, int level, int seed)
    {
        using var life = new Life(skill, seed);
        return [.. life.Reach(level, Hours)];
    }
}

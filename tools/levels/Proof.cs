using System.Diagnostics;
using System.Globalization;

namespace Talmoria.Levels;

/// <summary>Proves that every level can be won, and tells how often players of each skill win it.</summary>
public static class Proof
{
    private const int Tries = 20;
    private const int ManyTries = 60;

    /// <summary>Plays all restaurants side by side, and tells how each level goes; 0 when good players win everything and nobody waits too long.</summary>
    public static int Run()
    {
        var proofs = Restaurants().Select(static restaurant => (Restaurant: restaurant, Process: Start(restaurant))).ToArray();
        var (proved, all) = (0, 0);
        foreach (var (restaurant, process) in proofs)
        {
            Console.WriteLine($"restaurant {restaurant}");
            while (process.StandardOutput.ReadLine() is { } line)
            {
                if (line.Split(' ') is [var some, "of", var many, "proved"])
                {
                    proved += int.Parse(some, CultureInfo.InvariantCulture);
                    all += int.Parse(many, CultureInfo.InvariantCulture);
                }
                else
                {
                    Console.WriteLine(line);
                }
            }
            process.WaitForExit();
            if (process.ExitCode > 1) throw new InvalidOperationException($"the proof of restaurant {restaurant} broke off");
        }
        return Tell(proved, all);
    }

    /// <summary>Plays all levels of a restaurant or one of them, and tells how each goes; 0 when all are proved and each star is harder than the one before.</summary>
    public static int Run(int restaurant, int only)
    {
        var stars = Enumerable.Range(0, LevelTables.Stars).Select(static _ => new List<Outcome>()).ToArray();
        var proved = 0;
        foreach (var level in only > 0 ? [only] : LevelsOf(restaurant))
        {
            for (var star = 1; star <= LevelTables.Stars; star++)
            {
                var outcome = Play(restaurant, level, star, Tries);
                var fault = outcome.IsProved ? star > 1 ? WhyNotHarder(restaurant, level, star, stars[star - 2][^1], outcome) : null : "not proved";
                Console.WriteLine($"level {level,3} star {star}  {outcome}{(fault == null ? "" : $"  << {fault}")}");
                stars[star - 1].Add(outcome);
                if (fault == null) proved++;
            }
        }
        foreach (var (i, outcomes) in stars.Index())
        {
            var wins = string.Join(", ", Skill.All.Select(skill => $"{skill.Name} {outcomes.Average(outcome => outcome.Wins[skill]):P0}"));
            var idle = $"idle {outcomes.Average(static outcome => outcome.Idle):P0}, at most {outcomes.Max(static outcome => outcome.Idle):P0}";
            var goals = $"goals at {outcomes.Average(static outcome => outcome.Asked):P0} of what the usual player reaches";
            Console.WriteLine($"  star {i + 1}: won by {wins}; {idle}; {goals}");
        }
        foreach (var (i, outcomes) in stars.Index().Where(static star => star.Item.Count > 1 && star.Item[^1].Ease > star.Item.SkipLast(1).Average(static outcome => outcome.Ease)))
        {
            Console.WriteLine($"  << the last level is easier than most for star {i + 1}");
            proved--;
        }
        using var game = new HeadlessGame();
        var pay = stars.Sum(static outcomes => outcomes.Sum(static outcome => outcome.Coins));
        var price = ConnectDB.GetUpgradeRes(restaurant).Values.SelectMany(static rows => rows).Sum(static row => row.PriceCoin);
        Console.WriteLine($"  all stars pay {pay:0} coins, all upgrades cost {price}");
        return Tell(proved, stars.Sum(static outcomes => outcomes.Count));
    }

    /// <summary>The chance that the first try of a level is played with.</summary>
    public static int SeedOf(int level, int tier) => level * 4 + tier;

    /// <summary>The numbers of a restaurant's levels.</summary>
    public static int[] LevelsOf(int restaurant)
    {
        using var game = new HeadlessGame();
        return ResMap.dicRestaurant.GetValueOrDefault(restaurant) is { } row ? [.. Enumerable.Range(row.LevelStart, row.maxLevelRes)] : [];
    }

    private static Outcome Play(int restaurant, int level, int star, int tries)
    {
        Job job;
        using (var game = new HeadlessGame()) job = Job.Read(restaurant, level, star);
        return Outcome.Of(Outcome.PlayAll(job, Skill.All, tries), job.Row.Goal);
    }

    // What looks too easy may be luck: then both stars are played more often.
    private static string? WhyNotHarder(int restaurant, int level, int star, Outcome before, Outcome outcome) =>
        outcome.WhyNotHarderThan(before) == null ? null : Play(restaurant, level, star, ManyTries).WhyNotHarderThan(Play(restaurant, level, star - 1, ManyTries));

    private static int[] Restaurants()
    {
        using var game = new HeadlessGame();
        return [.. ResMap.dicRestaurant.Values.Where(static restaurant => restaurant.Status == 1).Select(static restaurant => restaurant.id)];
    }

    private static int Tell(int proved, int all)
    {
        Console.WriteLine($"{proved} of {all} proved");
        return proved == all ? 0 : 1;
    }

    // The game holds one player's state, so each restaurant is played by a process of its own.
    private static Process Start(int restaurant)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!) { RedirectStandardOutput = true };
        if (Path.GetFileNameWithoutExtension(Environment.ProcessPath) == "dotnet") start.ArgumentList.Add(typeof(Proof).Assembly.Location);
        start.ArgumentList.Add("prove");
        start.ArgumentList.Add($"{restaurant}");
        return Process.Start(start)!;
    }
}

using System.Diagnostics;
using System.Globalization;

namespace Talmoria.Levels;

/// <summary>Proves that every level can be won, and tells how often players of each skill win it.</summary>
public static class Proof
{
    private const int Stars = 3;
    private const int Tries = 20;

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
                if (line.Split(' ') is [var some, "of", var many, "proved"]) (proved, all) = (proved + int.Parse(some, CultureInfo.InvariantCulture), all + int.Parse(many, CultureInfo.InvariantCulture));
                else Console.WriteLine(line);
            }
            process.WaitForExit();
            if (process.ExitCode > 1) throw new InvalidOperationException($"the proof of restaurant {restaurant} broke off");
        }
        return Tell(proved, all);
    }

    /// <summary>Plays all levels of a restaurant or one of them, and tells how each goes; 0 when all are proved.</summary>
    public static int Run(int restaurant, int only)
    {
        var (proved, all) = (0, 0);
        var coins = 0.0;
        for (var star = 1; star <= Stars; star++)
        {
            var outcomes = new List<Outcome>();
            foreach (var level in only > 0 ? [only] : LevelsOf(restaurant))
            {
                var outcome = Outcome.Of(restaurant, level, star, Tries);
                Console.WriteLine($"level {level,3} star {star}  {outcome}");
                outcomes.Add(outcome);
            }
            (proved, all) = (proved + outcomes.Count(static outcome => outcome.IsProved), all + outcomes.Count);
            coins += outcomes.Sum(static outcome => outcome.Coins);
            Console.WriteLine($"  star {star}: won by {string.Join(", ", Skill.All.Select(skill => $"{skill.Name} {outcomes.Average(outcome => outcome.Wins[skill]):P0}"))}; idle {outcomes.Average(static outcome => outcome.Idle):P0}, at most {outcomes.Max(static outcome => outcome.Idle):P0}; goals at {outcomes.Average(static outcome => outcome.Asked):P0} of what the usual player reaches");
        }
        using var game = new HeadlessGame();
        Console.WriteLine($"  all stars pay {coins:0} coins, all upgrades cost {ConnectDB.GetUpgradeRes(restaurant).Values.SelectMany(static rows => rows).Sum(static row => row.PriceCoin)}");
        return Tell(proved, all);
    }

    /// <summary>The chance that the first try of a level is played with.</summary>
    public static int SeedOf(int level, int tier) => level * 4 + tier;

    /// <summary>The numbers of a restaurant's levels.</summary>
    public static int[] LevelsOf(int restaurant)
    {
        using var game = new HeadlessGame();
        return ResMap.dicRestaurant.GetValueOrDefault(restaurant) is { } row ? [.. Enumerable.Range(row.LevelStart, row.maxLevelRes)] : [];
    }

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

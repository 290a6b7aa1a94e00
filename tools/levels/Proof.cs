using System.Diagnostics;

namespace Talmoria.Levels;

/// <summary>Proves that every level can be won.</summary>
public static class Proof
{
    private const int Stars = 3;

    /// <summary>Plays all restaurants side by side, and prints a line for each; 0 when the usual player wins everything.</summary>
    public static int Run()
    {
        var proofs = Restaurants().Select(static restaurant => (Restaurant: restaurant, Process: Start(restaurant))).ToArray();
        var (won, all) = (0, 0);
        foreach (var (restaurant, process) in proofs)
        {
            var last = "";
            while (process.StandardOutput.ReadLine() is { } line) last = line;
            process.WaitForExit();
            Console.WriteLine($"restaurant {restaurant}: {last}");
            if (last.Split(' ') is not [var some, "of", var every, ..] || !int.TryParse(some, out var ofWon) || !int.TryParse(every, out var ofAll)) return 1;
            (won, all) = (won + ofWon, all + ofAll);
        }
        return Sum(won, all);
    }

    /// <summary>Plays all levels of a restaurant or one of them, and tells how each went; 0 when the usual player wins everything.</summary>
    public static int Run(int restaurant, int only)
    {
        var (won, all) = (0, 0);
        foreach (var level in only > 0 ? [only] : LevelsOf(restaurant))
        {
            for (var tier = 1; tier <= Stars; tier++)
            {
                foreach (var skill in Skill.All)
                {
                    var play = Play.Run(restaurant, level, tier, skill, SeedOf(level, tier));
                    Console.WriteLine($"level {level,3} tier {tier}  {skill.Name,-9} {(play.IsWon ? "won " : "lost")} {play.Reached,4} of {play.Goal,3}  {play.Spare,4:P0} to spare, {play.Coins} coins");
                    if (skill != Skill.Usual) continue;
                    all++;
                    if (play.IsWon) won++;
                }
            }
        }
        return Sum(won, all);
    }

    /// <summary>The chance that a level is proved with.</summary>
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

    // The game holds one player's state, so each restaurant is played by a process of its own.
    private static Process Start(int restaurant)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!) { RedirectStandardOutput = true };
        if (Path.GetFileNameWithoutExtension(Environment.ProcessPath) == "dotnet") start.ArgumentList.Add(typeof(Proof).Assembly.Location);
        start.ArgumentList.Add("prove");
        start.ArgumentList.Add($"{restaurant}");
        return Process.Start(start)!;
    }

    private static int Sum(int won, int all)
    {
        Console.WriteLine($"{won} of {all} won by the usual player");
        return won == all ? 0 : 1;
    }
}

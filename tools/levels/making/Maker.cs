using System.Text.Json;

namespace Talmoria.Levels;

/// <summary>Writes the level tables of a restaurant.</summary>
public static class Maker
{
    private const int Stars = 3;
    private const int ExtraJob = 4;

    /// <summary>Up to this restaurant the levels were tuned by hand, with people who played them.</summary>
    private const int LastTunedByHand = 2;

    /// <summary>Makes all levels of a restaurant, or one of them, or one of its stars. Levels that exist can keep who comes and get only pace, patience and goal anew.</summary>
    public static int Run(int restaurant, int[] only, bool keepGuests)
    {
        if (restaurant <= LastTunedByHand && only.Length == 0)
        {
            Console.WriteLine($"the levels of restaurant {restaurant} were tuned by hand: name the one that should be written anew");
            return 1;
        }
        for (var tier = 1; tier <= Stars; tier++)
        {
            if (only.Length > 1 && tier != only[1]) continue;
            var rows = Read<TableGameplay>($"GamePlay{restaurant}{tier}");
            var orders = Read<List<TableCusOrder>>($"Cus_Order{restaurant}{tier}");
            foreach (var level in Proof.LevelsOf(restaurant))
            {
                if (only.Length > 0 && level != only[0]) continue;
                var job = Make(restaurant, level, tier, keepGuests);
                (rows[level], orders[level]) = (job.Row, job.Orders);
            }
            Write($"GamePlay{restaurant}{tier}", rows);
            Write($"Cus_Order{restaurant}{tier}", orders);
            if (tier < Stars) continue;
            foreach (var row in rows.Values) (row.Goal, row.RewardGem) = (Math.Max(1, (int)(row.Goal * 0.93f)), 0);
            Write($"GamePlay{restaurant}{ExtraJob}", rows);
            Write($"Cus_Order{restaurant}{ExtraJob}", orders);
        }
        return 0;
    }

    private static Job Make(int restaurant, int level, int tier, bool keepGuests)
    {
        Job job;
        using (var game = new HeadlessGame()) job = keepGuests ? Job.Read(restaurant, level, tier) : new LevelPlan(restaurant).Draw(level, tier);
        Goals.Find(job);
        if (job.Row.Mode == 0) job = job with { Orders = [.. job.Orders.Take(job.Row.CusNum)] };
        Console.WriteLine($"level {level,3} tier {tier}  {JsonSerializer.Serialize(job.Row)}");
        return job;
    }

    private static string FileOf(string table) => Path.Combine(ContentFolder.Path, "..", "..", "content", "tables", table + ".json");

    private static SortedDictionary<int, T> Read<T>(string name) => File.Exists(FileOf(name)) ? Json.Read<SortedDictionary<int, T>>(File.ReadAllText(FileOf(name)), name) : [];

    // One level a line, so that a change can be read.
    private static void Write<T>(string name, SortedDictionary<int, T> levels)
    {
        var lines = levels.Select(static level => $" \"{level.Key}\": {JsonSerializer.Serialize(level.Value)}");
        File.WriteAllText(FileOf(name), $"{{\n{string.Join(",\n", lines)}\n}}\n");
    }
}

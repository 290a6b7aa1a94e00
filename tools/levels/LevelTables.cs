using System.Text.Json;

namespace Talmoria.Levels;

/// <summary>What the levels of a restaurant ask for and who comes to them: a pair of tables for each star, and one for the extra job.</summary>
public sealed class LevelTables
{
    public const int Stars = 3;
    public const int ExtraJob = 4;

    private readonly int restaurant;
    private readonly string folder;
    private readonly SortedDictionary<int, TableGameplay>[] rows;
    private readonly SortedDictionary<int, List<TableCusOrder>>[] orders;

    /// <summary>Reads the tables of a folder; what isn't there yet is empty.</summary>
    public LevelTables(int restaurant, string folder)
    {
        (this.restaurant, this.folder) = (restaurant, folder);
        rows = [.. Enumerable.Range(1, ExtraJob).Select(tier => Read<TableGameplay>(RowsOf(tier)))];
        orders = [.. Enumerable.Range(1, ExtraJob).Select(tier => Read<List<TableCusOrder>>(OrdersOf(tier)))];
    }

    /// <summary>The tables with which the game runs.</summary>
    public static string Built => Path.Combine(ContentFolder.Path, "tables");

    /// <summary>The tables from which those are built.</summary>
    public static string Source => Path.Combine(ContentFolder.Path, "..", "..", "content", "tables");

    /// <summary>The levels that both tables of a tier know.</summary>
    public IEnumerable<int> LevelsOf(int tier) => rows[tier - 1].Keys.Intersect(orders[tier - 1].Keys);

    /// <summary>Whether the tables of a tier hold these levels and no others.</summary>
    public bool HoldOnly(int[] levels, int tier) => levels.SequenceEqual(rows[tier - 1].Keys) && levels.SequenceEqual(orders[tier - 1].Keys);

    public Job JobOf(int level, int tier) => new(restaurant, level, tier, rows[tier - 1][level], orders[tier - 1][level]);

    /// <summary>Puts a level in its place; the one that stood there, if any.</summary>
    public Job? Put(Job job)
    {
        var before = LevelsOf(job.Tier).Contains(job.Level) ? JobOf(job.Level, job.Tier) : null;
        (rows[job.Tier - 1][job.Level], orders[job.Tier - 1][job.Level]) = (job.Row, job.Orders);
        return before;
    }

    public void Remove(int level, int tier)
    {
        rows[tier - 1].Remove(level);
        orders[tier - 1].Remove(level);
    }

    public void Save()
    {
        for (var tier = 1; tier <= ExtraJob; tier++)
        {
            Write(RowsOf(tier), rows[tier - 1]);
            Write(OrdersOf(tier), orders[tier - 1]);
        }
    }

    private string RowsOf(int tier) => $"GamePlay{restaurant}{tier}";

    private string OrdersOf(int tier) => $"Cus_Order{restaurant}{tier}";

    private string FileOf(string table) => Path.Combine(folder, table + ".json");

    private SortedDictionary<int, T> Read<T>(string name) => File.Exists(FileOf(name)) ? Json.Read<SortedDictionary<int, T>>(File.ReadAllText(FileOf(name)), name) : [];

    // One level a line, so that a change can be read.
    private void Write<T>(string name, SortedDictionary<int, T> levels) =>
        File.WriteAllText(FileOf(name), $"{{\n{string.Join(",\n", levels.Select(static level => $" \"{level.Key}\": {JsonSerializer.Serialize(level.Value)}"))}\n}}\n");
}

using System.Diagnostics;
using Talmoria.Engine;
using Talmoria.Levels;

namespace Talmoria.Tests;

/// <summary>What CONTRIBUTING tells about new dishes and levels leads to levels that keep all rules.</summary>
public sealed class NewLevelsTests : IDisposable
{
    private const int LastRestaurant = 8;
    private const int NewLevel = 131;

    /// <summary>Of dishes, likes and combos, and of coins.</summary>
    private static readonly int[] Goals = [.. Enumerable.Range(5, 30), .. Enumerable.Range(10, 40).Select(static tens => 10 * tens)];

    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("talmoria-levels-");

    /// <summary>What has to be changed for another dish and for another level: a file, what stands there, and what shall stand there.</summary>
    private static readonly (string File, string Old, string New)[] Changes =
    [
        ("game/kitchen/guides/Recipes.cs", "(11, [11, 12]), (12, [11, 13])", "(11, [11, 12]), (12, [11, 13]), (13, [11, 12, 13])"),
        ("game/kitchen/restaurant3/ConfigFoodRes3.cs", "[IDFOOD.ID12] = [new(0, static () => $\"res3/kemlv{GameSetting.Cream_Up}_top1\")],", "$0\n[IDFOOD.ID13] = [new(0, static () => $\"res3/kemlv{GameSetting.Cream_Up}_top1\")],"),
        ("game/kitchen/restaurant3/ConfigFoodRes3.cs", "[IDFOOD.ID12] = [new(0, static () => $\"res3/Kem{GameSetting.Cream_Up}2\")],", "$0\n[IDFOOD.ID13] = [new(0, static () => $\"res3/Kem{GameSetting.Cream_Up}2\")],"),
        ("game/kitchen/restaurant3/ConfigFoodRes3.cs", "(\"res3/Food\", 12)", "(\"res3/Food\", 13)"),
        ("content/tables/Restaurant.json", "\"Seafood Pier\",\"VolumeMusic\":5,\"versionDown\":1,\"Tips\":[0,", "$01,"),
        ("content/tables/Restaurant.json", "\"maxLevelRes\":40", "\"maxLevelRes\":41"),
        ("content/tables/Restaurant.json", "\"LevelStart\":131", "\"LevelStart\":132"),
        ("content/tables/Restaurant.json", "\"LevelScroll\":130", "\"LevelScroll\":131"),
        ("content/tables/Map.json", "\"maxLevelMap\":130", "\"maxLevelMap\":131"),
        ("content/tables/ControlKey_2.json", "\"130\": {\"Level\":130,\"Key\":1,\"Card\":2}", "$0,\n \"131\": {\"Level\":131,\"Key\":1,\"Card\":2}"),
        ("content/art/map/world2.json", "{\"level\": 130, \"x\": 22419, \"y\": 754}", "$0,\n  {\"level\": 131, \"x\": 22600, \"y\": 760}"),
    ];

    public void Dispose() => folder.Delete(true);

    [Fact]
    public void Another_level_can_keep_all_rules_for_each_star()
    {
        foreach (var table in Changes.Where(static change => change.File.StartsWith("content/tables", StringComparison.Ordinal)).GroupBy(static change => Path.GetFileName(change.File)))
        {
            Write($"tables/{table.Key}", table.Aggregate(ContentFolder.ReadText($"tables/{table.Key}")!, static (text, change) => Changed(text, change)));
        }
        using var game = new HeadlessGame(prepare: () => ContentFolder.Added = folder.FullName);
        ConnectDB.LoadDataGame();
        var (plan, tables) = (new LevelPlan(LastRestaurant), new LevelTables(LastRestaurant, LevelTables.Built));
        for (var star = 1; star <= LevelTables.Stars; star++)
        {
            var job = plan.Draw(NewLevel, star);
            tables.Put(job);
            Assert.True(Goals.Any(goal =>
            {
                job.Row.Goal = goal;
                return !LevelRules.FaultsOf(ResMap.dicRestaurant[LastRestaurant], tables).Any(static fault => fault.Level == NewLevel);
            }), $"star {star} can't keep all rules");
        }
    }

    /// <summary>Builds a changed copy of the house and lets the tool write its levels, which takes some minutes.</summary>
    [Fact]
    public void The_level_tool_ends_with_all_rules_kept_after_another_dish_and_another_level()
    {
        if (Environment.GetEnvironmentVariable("TALMORIA_LONG") == null) return;
        var house = Path.GetFullPath(Path.Combine(ContentFolder.Path, "..", ".."));
        foreach (var file in Run(house, "git", "ls-files").Split('\n', StringSplitOptions.RemoveEmptyEntries).Where(file => File.Exists(Path.Combine(house, file))))
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(folder.FullName, file))!);
            File.Copy(Path.Combine(house, file), Path.Combine(folder.FullName, file));
        }
        foreach (var change in Changes) Write(change.File, Changed(File.ReadAllText(Path.Combine(folder.FullName, change.File)), change));
        string[][] commands = [["make", "3", "59"], ["make", "8", $"{NewLevel}"], ["check"]];
        foreach (var command in commands) Run(folder.FullName, "dotnet", ["run", "--project", "tools/levels", "--", .. command]);
    }

    private static string Changed(string text, (string File, string Old, string New) change)
    {
        Assert.Contains(change.Old, text);
        return text.Replace(change.Old, change.New.Replace("$0", change.Old));
    }

    private static string Run(string folder, string program, params string[] words)
    {
        using var process = Process.Start(new ProcessStartInfo(program, words) { WorkingDirectory = folder, RedirectStandardOutput = true })!;
        var output = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        Assert.True(process.ExitCode == 0, $"{program} {string.Join(' ', words)}\n{output}");
        return output;
    }

    private void Write(string file, string text)
    {
        var path = Path.Combine(folder.FullName, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }
}

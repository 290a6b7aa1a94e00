/*
 * Makes the changes that a new level and a new dish need and checks that the level rules can still
 * be kept. The quick test lays changed tables over the content and draws the new level in memory.
 * The long one copies the whole house into a temporary folder, changes content and code there and
 * runs the level tool on it. Both take their changes from Content and write only below folder,
 * which Dispose deletes.
 */
using System.Diagnostics;
using System.Text.Json.Nodes;
using Talmoria.Engine;
using Talmoria.Levels;

namespace Talmoria.Tests;

/// <summary>What CONTRIBUTING tells about new dishes and levels leads to levels that keep all rules.</summary>
public sealed class NewLevelsTests : IDisposable
{
    /// <summary>Of dishes, likes and combos, and of coins.</summary>
    private static readonly int[] Goals = [.. Enumerable.Range(5, 30), .. Enumerable.Range(10, 40).Select(static tens => 10 * tens)];

    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("talmoria-levels-");

    /// <summary>The last restaurant that is open, and the level that comes after its last one.</summary>
    private static readonly (int Restaurant, int Level) New = ((int)Table("Map")["2"]!["ResEnd"]!, (int)Table("Map")["2"]!["maxLevelMap"]! + 1);

    /// <summary>What has to be changed in the content for another dish in the third restaurant and for another level.</summary>
    private static readonly (string File, Action<JsonNode> Change)[] Content =
    [
        ("tables/Restaurant.json", static table =>
        {
            table["3"]!["Tips"]!.AsArray().Add(1);
            table[$"{New.Restaurant}"]!["maxLevelRes"] = (int)table[$"{New.Restaurant}"]!["maxLevelRes"]! + 1;
            (table[$"{New.Restaurant + 1}"]!["LevelStart"], table[$"{New.Restaurant + 1}"]!["LevelScroll"]) = (New.Level + 1, New.Level);
        }),
        ("tables/Map.json", static table => table["2"]!["maxLevelMap"] = New.Level),
        ("tables/ControlKey_2.json", static table => table[$"{New.Level}"] = new JsonObject { ["Level"] = New.Level, ["Key"] = 1, ["Card"] = 2 }),
        ("art/map/world2.json", static land => land["levels"]!.AsArray().Add(new JsonObject { ["level"] = New.Level, ["x"] = 22600, ["y"] = 760 })),
    ];

    public void Dispose() => folder.Delete(true);

    [Fact]
    public void Another_level_can_keep_all_rules_for_each_star()
    {
        // Only the tables are needed here, as the picture of the map has no part in the rules.
        foreach (var (file, change) in Content.Where(static content => content.File.StartsWith("tables/", StringComparison.Ordinal)))
        {
            Write(file, Changed(ContentFolder.ReadText(file)!, change));
        }
        // The changed tables have to be written by now, since the game is told of their folder
        // while it is prepared and LoadDataGame follows.
        using var game = new HeadlessGame(prepare: () => ContentFolder.Added = folder.FullName);
        ConnectDB.LoadDataGame();
        var (plan, tables) = (new LevelPlan(New.Restaurant), new LevelTables(New.Restaurant, LevelTables.Built));
        for (var star = 1; star <= LevelTables.Stars; star++)
        {
            var job = plan.Draw(New.Level, star);
            tables.Put(job);
            // Tries the goals one after another on the same drawn job, from 5 to 34 and then from
            // 100 to 490 in tens, until one leaves the new level without a fault. Faults of other
            // levels don't count.
            Assert.True(Goals.Any(goal =>
            {
                job.Row.Goal = goal;
                return !LevelRules.FaultsOf(ResMap.dicRestaurant[New.Restaurant], tables).Any(static fault => fault.Level == New.Level);
            }), $"star {star} can't keep all rules");
        }
    }

    /// <summary>Builds a changed copy of the house and lets the tool write its levels, which takes some minutes.</summary>
    [LongFact]
    public void The_level_tool_ends_with_all_rules_kept_after_another_dish_and_another_level()
    {
        // The house is the folder two levels above the content.
        var house = Path.GetFullPath(Path.Combine(ContentFolder.Path, "..", ".."));
        // Takes the files known to git, which leaves out build output. Files that are listed but
        // deleted on disk are skipped, as copying them would fail.
        foreach (var file in Run(house, "git", "ls-files").Split('\n', StringSplitOptions.RemoveEmptyEntries).Where(file => File.Exists(Path.Combine(house, file))))
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(folder.FullName, file))!);
            File.Copy(Path.Combine(house, file), Path.Combine(folder.FullName, file));
        }
        // Reads from the copy, so the files have to be copied first and the house itself stays
        // unchanged.
        foreach (var (file, change) in Content) Write($"content/{file}", Changed(Read($"content/{file}"), change));
        AddDish();
        // Makes levels in the third restaurant and the new level first, then checks them all. Run
        // fails the test as soon as a command ends with an error, so the order matters.
        string[][] commands = [["make", "3", "59"], ["make", $"{New.Restaurant}", $"{New.Level}"], ["check"]];
        foreach (var command in commands) Run(folder.FullName, "dotnet", ["run", "--project", "tools/levels", "--", .. command]);
    }

    private static JsonNode Table(string name) => JsonNode.Parse(ContentFolder.ReadText($"tables/{name}.json")!)!;

    private static string Changed(string text, Action<JsonNode> change)
    {
        var content = JsonNode.Parse(text)!;
        change(content);
        return content.ToJsonString();
    }

    // Ice cream with something on it that nobody offers yet.
    private void AddDish()
    {
        var dishes = Recipes.DishesOf(3);
        // The new dish gets the highest number plus one. Its toppings are the first in the list
        // that no dish has on food 11 yet. Foods are compared as text, such as "11, 12, 13", so
        // their order counts, and First throws when all are taken.
        var (last, toppings) = (
            dishes.Max(),
            new[] { "12, 13", "9", "10", "6", "7" }.First(toppings => !dishes.Any(dish => string.Join(", ", Recipes.FoodsOf(3, dish)) == $"11, {toppings}")));
        Insert("game/kitchen/guides/Recipes.cs", "(12, [11, 13])", $", ({last + 1}, [11, {toppings}])");
        const string Pictures = "game/kitchen/restaurant3/ConfigFoodRes3.cs";
        foreach (var layers in new[] { "[new(0, static () => $\"res3/kemlv{GameSetting.Cream_Up}_top1\")],", "[new(0, static () => $\"res3/Kem{GameSetting.Cream_Up}2\")]," })
        {
            // Repeats the picture layers of dish 12 under the new number, right after the old
            // entry.
            Insert(Pictures, $"[IDFOOD.ID12] = {layers}", $"\n[IDFOOD.ID{last + 1}] = {layers}");
        }
        // Turns the last number into a sum, so that the range of pictures reaches one dish further
        // without a new literal.
        Insert(Pictures, $"(\"res3/Food\", {last}", " + 1");
    }

    private void Insert(string file, string after, string added)
    {
        var text = Read(file);
        // Replace would silently change nothing if the text were gone, so a source that has moved
        // on fails here. It changes every place where the text occurs, so the text has to be
        // unique.
        Assert.Contains(after, text);
        Write(file, text.Replace(after, after + added));
    }

    private string Read(string file) => File.ReadAllText(Path.Combine(folder.FullName, file));

    private static string Run(string folder, string program, params string[] words)
    {
        using var process = Process.Start(new ProcessStartInfo(program, words) { WorkingDirectory = folder, RedirectStandardOutput = true })!;
        // The output is read before waiting, because a program that fills the pipe would otherwise
        // never end.
        var output = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        Assert.True(process.ExitCode == 0, $"{program} {string.Join(' ', words)}\n{output}");
        return output;
    }

    private void Write(string file, string text)
    {
        var path = Path.Combine(folder.FullName, file);
        // The file may lie in folders that the temporary one doesn't have yet. An existing file is
        // overwritten.
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }
}

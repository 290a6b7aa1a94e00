using System.Text.Json;
using System.Text.RegularExpressions;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>Every name in the tables and texts leads somewhere.</summary>
public sealed partial class ContentTests : IDisposable
{
    private const int Tiers = 4;

    private static readonly string Tables = Path.Combine(ContentFolder.Path, "tables");

    private readonly HeadlessGame game = new();

    private static Dictionary<string, string> English { get; } = TextsOf("English");

    public void Dispose() => game.Dispose();

    [Fact]
    public void Every_language_has_every_text_with_the_same_gaps()
    {
        var faults = new List<string>();
        foreach (var language in Directory.GetFiles(Path.Combine(ContentFolder.Path, "texts"), "*.json").Select(Path.GetFileNameWithoutExtension).Where(static name => !name!.StartsWith('_')))
        {
            var texts = TextsOf(language!);
            faults.AddRange(English.Keys.Except(texts.Keys).Select(term => $"{language}: {term} is missing"));
            faults.AddRange(texts.Keys.Except(English.Keys).Select(term => $"{language}: {term} isn't in English"));
            faults.AddRange(texts.Where(text => text.Value.Length == 0 || English.TryGetValue(text.Key, out var english) && !Gaps(english).SequenceEqual(Gaps(text.Value))).Select(text => $"{language}: {text.Key} has other gaps"));
        }
        Assert.Empty(faults);
    }

    [Fact]
    public void Tables_name_only_texts_and_rewards_that_exist()
    {
        var groups = English.Keys.Where(static term => term.Contains('/')).Select(static term => term[..term.IndexOf('/')]).ToHashSet();
        var faults = new List<string>();
        foreach (var file in Directory.GetFiles(Tables, "*.json"))
        {
            using var table = JsonDocument.Parse(File.ReadAllText(file));
            foreach (var (name, value) in Leaves("", table.RootElement))
            {
                if (value.ValueKind != JsonValueKind.String) continue;
                var text = value.GetString()!;
                if (Term().IsMatch(text) && groups.Contains(text[..text.IndexOf('/')]) && !English.ContainsKey(text)) faults.Add($"{Path.GetFileName(file)}: there is no text {text}");
                if (name == nameof(RewardRow.LstIDReward)) faults.AddRange(JsonSerializer.Deserialize<int[]>(text)!.Where(static type => !Enum.IsDefined((REWARD_TYPE)type)).Select(type => $"{Path.GetFileName(file)}: there is no reward {type}"));
            }
        }
        Assert.Empty(faults);
    }

    [Fact]
    public void Upgrades_have_names_and_three_levels_that_never_get_worse()
    {
        ConnectDB.LoadDataGame();
        var faults = new List<string>();
        foreach (var restaurant in Enumerable.Range(1, 8))
        {
            var things = ConnectDB.GetUpgradeRes(restaurant);
            Assert.Equal(Enumerable.Range(1, things.Count), things.Keys.Order());
            Assert.True(ConnectDB._tblRevertUpgrade[restaurant].Revert_Time_Gem > 0 && ConnectDB.GetGemRestConvert(restaurant) > 0);
            foreach (var (item, rows) in things)
            {
                if (!English.ContainsKey($"Upgrade/Res{restaurant}Item{item}")) faults.Add($"thing {item} of restaurant {restaurant} has no name");
                var isBetter = rows.Zip(rows.Skip(1), static (row, next) => next.Time <= row.Time && next.CostCoin >= row.CostCoin && next.Slot >= row.Slot && next.PriceCoin + next.PriceGem > 0);
                if (rows.Count != 3 || isBetter.Contains(false)) faults.Add($"the levels of thing {item} of restaurant {restaurant} don't fit");
            }
        }
        Assert.Empty(faults);
    }

    [Fact]
    public void Every_level_of_an_open_restaurant_asks_for_what_its_kitchen_can_do()
    {
        ConnectDB.LoadDataGame();
        var faults = new List<string>();
        foreach (var restaurant in ResMap.dicRestaurant.Values.Where(static restaurant => restaurant.Status == 1))
        {
            var things = ConnectDB.GetUpgradeRes(restaurant.id);
            for (var tier = 1; tier <= Tiers; tier++)
            {
                var levels = ConnectDB.Read<Dictionary<int, TableGameplay>>($"GamePlay{restaurant.id}{tier}");
                using var orders = JsonDocument.Parse(File.ReadAllText(Path.Combine(Tables, $"Cus_Order{restaurant.id}{tier}.json")));
                for (var level = restaurant.LevelStart; level < restaurant.LevelStart + restaurant.maxLevelRes; level++)
                {
                    var place = $"level {level} at tier {tier}";
                    if (!levels.TryGetValue(level, out var row) || !orders.RootElement.TryGetProperty($"{level}", out var guests))
                    {
                        faults.Add($"{place} is missing");
                        continue;
                    }
                    if (row.Goal <= 0 || row.CusNum <= 0) faults.Add($"{place} has no goal");
                    var dishes = guests.EnumerateArray().SelectMany(static guest => guest.EnumerateObject()).Select(static dish => dish.Value.GetInt32());
                    if (dishes.Any(dish => dish < 0 || dish >= restaurant.Tips.Count)) faults.Add($"{place} orders a dish that doesn't exist");
                    var needs = row.NeedToUpgrade.Split(',').Where(static need => need.Contains('_')).Select(static need => need.Split('_').Select(int.Parse).ToArray());
                    if (needs.Any(need => !things.ContainsKey(need[0]) || need[1] is < 1 or > 3)) faults.Add($"{place} needs an upgrade that doesn't exist");
                }
            }
        }
        Assert.Empty(faults);
    }

    private static Dictionary<string, string> TextsOf(string language) =>
        JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllText(Path.Combine(ContentFolder.Path, "texts", language + ".json")))!;

    private static IEnumerable<string> Gaps(string text) => Gap().Matches(text).Select(static gap => gap.Value).Order();

    private static IEnumerable<(string Name, JsonElement Value)> Leaves(string name, JsonElement value) => value.ValueKind switch
    {
        JsonValueKind.Object => value.EnumerateObject().SelectMany(static member => Leaves(member.Name, member.Value)),
        JsonValueKind.Array => value.EnumerateArray().SelectMany(element => Leaves(name, element)),
        _ => [(name, value)],
    };

    [GeneratedRegex("^[A-Za-z]+/[A-Za-z0-9_]+$")]
    private static partial Regex Term();

    [GeneratedRegex(@"\{\d+\}")]
    private static partial Regex Gap();
}

using System.Text.Json;
using System.Text.RegularExpressions;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>Every name in the tables and texts leads somewhere.</summary>
public sealed partial class ContentTests : IDisposable
{
    private static readonly string Tables = Path.Combine(ContentFolder.Path, "tables");

    private readonly HeadlessGame game = new();

    private static Dictionary<string, string> English { get; } = TextsOf("English");

    public void Dispose() => game.Dispose();

    [Fact]
    public void Every_language_has_every_text_with_the_same_gaps()
    {
        var faults = new List<string>();
        var files = Directory.GetFiles(Path.Combine(ContentFolder.Path, "texts"), "*.json").Select(Path.GetFileNameWithoutExtension);
        foreach (var language in files.Where(static name => !name!.StartsWith('_')))
        {
            var texts = TextsOf(language!);
            faults.AddRange(English.Keys.Except(texts.Keys).Select(term => $"{language}: {term} is missing"));
            faults.AddRange(texts.Keys.Except(English.Keys).Select(term => $"{language}: {term} isn't in English"));
            faults.AddRange(texts.Where(HasOtherGaps).Select(text => $"{language}: {text.Key} has other gaps"));
        }
        Assert.Empty(faults);

        static bool HasOtherGaps(KeyValuePair<string, string> text) =>
            text.Value.Length == 0 || English.TryGetValue(text.Key, out var english) && !Gaps(english).SequenceEqual(Gaps(text.Value));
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
                if (Term().IsMatch(text) && groups.Contains(text[..text.IndexOf('/')]) && !English.ContainsKey(text))
                {
                    faults.Add($"{Path.GetFileName(file)}: there is no text {text}");
                }
                if (name == nameof(RewardRow.LstIDReward))
                {
                    faults.AddRange(JsonSerializer.Deserialize<int[]>(text)!.Where(static type => !Enum.IsDefined((REWARD_TYPE)type)).Select(type => $"{Path.GetFileName(file)}: there is no reward {type}"));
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

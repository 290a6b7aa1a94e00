using System.Text.Json;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>Rules that the shipped tables keep. A test tells all rules that are broken at once, at its end.</summary>
public abstract class DataFixture : IDisposable
{
    /// <summary>The boosters that players use, as the game explains them.</summary>
    protected static readonly HashSet<int> Boosters =
    [
        .. Enum.GetValues<REWARD_TYPE>().Where(static kind => ItemBoostInfor.TermOf(kind).Length > 0).Select(static kind => (int)kind),
    ];

    private readonly HeadlessGame game = new();
    private readonly List<string> faults = [];

    protected DataFixture()
    {
        AnyContent.Use();
        var given = Enum.GetValues<REWARD_TYPE>().Where(static kind => new RewardGrant("test").Give([(kind, 1)]).Given.Count > 0).Select(static kind => (int)kind);
        Givable = [.. given.Where(static kind => kind > (int)REWARD_TYPE.MusicPlayer || kind == 0 || Boosters.Contains(kind))];
    }

    /// <summary>Whatever a player gets by being given it, boosters only if they can be used.</summary>
    protected HashSet<int> Givable { get; }

    /// <summary>The boosters that cost nothing for some minutes.</summary>
    protected static HashSet<int> Timed => [(int)REWARD_TYPE.InfinityBoost1, (int)REWARD_TYPE.InfinityBoost6, (int)REWARD_TYPE.InfinityBoost3];

    protected static Dictionary<string, string> English { get; } =
        JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllText(ContentFolder.File("texts/English.json")))!;

    public void Dispose()
    {
        game.Dispose();
        Assert.True(faults.Count == 0, string.Join('\n', faults.Prepend($"{faults.Count} faults")));
    }

    protected static T Table<T>(string name) where T : new() => Json.Read<T>(ContentFolder.ReadText($"tables/{name}.json"), name);

    protected static Dictionary<int, T> Rows<T>(string name) => Table<Dictionary<int, T>>(name);

    protected void Rule(bool holds, string otherwise)
    {
        if (!holds) faults.Add(otherwise);
    }

    /// <summary>Rows are numbered without gaps.</summary>
    protected void Numbered<T>(string name, Dictionary<int, T> rows, int first, int count) =>
        Rule(rows.Keys.Order().SequenceEqual(Enumerable.Range(first, count)), $"{name}: its rows aren't {first} to {first + count - 1}");

    /// <summary>Every reward has an amount, comes once, and is one that its place really gives.</summary>
    protected void Rewards(string place, IReadOnlyCollection<int> kinds, IReadOnlyCollection<int> amounts, IReadOnlySet<int> given)
    {
        Rule(kinds.Count > 0 && kinds.Count == amounts.Count, $"{place}: {kinds.Count} rewards, {amounts.Count} amounts");
        Rule(kinds.Distinct().Count() == kinds.Count, $"{place}: a reward stands twice");
        foreach (var kind in kinds.Where(kind => !given.Contains(kind))) Rule(false, $"{place}: reward {kind} isn't given there");
        Rule(amounts.All(static amount => amount >= 1), $"{place}: an amount is below 1");
    }

    /// <summary>No booster comes before players can use it.</summary>
    protected void Usable(string place, IEnumerable<int> kinds, int level)
    {
        var boosters = Rows<TableBoostShop>("BoostShop");
        foreach (var kind in kinds)
        {
            var booster = kind switch { 50 => 1, 51 => 6, 52 => 3, _ => kind };
            if (Boosters.Contains(booster)) Rule(boosters[booster].LevelUnlock <= level, $"{place}: reward {kind} can't be used at level {level} yet");
        }
    }

    protected void Term(string term) => Rule(English.GetValueOrDefault(term, "").Length > 0, $"there is no text {term}");

    protected void Picture(string name) => Rule(AnyContent.PictureNames.Contains(name), $"there is no picture {name}");

    protected static List<int> List(string numbers) => JsonSerializer.Deserialize<List<int>>($"[{numbers.Trim('[', ']')}]")!;
}

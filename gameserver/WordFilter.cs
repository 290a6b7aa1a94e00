using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Talmoria.GameServer;

/// <summary>Keeps what players write to each other friendly: hides insults and web addresses, calms down capitals and rows of marks.</summary>
public sealed partial class WordFilter
{
    // Languages without blanks have marks between their words that nobody sees.
    private const string BreakMark = "\u200B*";

    private readonly Regex? insults;

    /// <summary>A filter from the list of one language: whole words, parts of words, and what contains one but means no harm.</summary>
    public WordFilter(string? list)
    {
        var known = Texts.Object(list) ?? [];
        var bad = new[] { Any(known, "words", @"(?<!\w)", @"(?!\w)"), Any(known, "parts", "", "") }.Where(static part => part.Length > 0).ToArray();
        if (bad.Length == 0) return;
        var kept = Any(known, "keep", "", "");
        insults = new Regex((kept.Length == 0 ? "" : $"(?<kept>{kept})|") + string.Join('|', bad), RegexOptions.IgnoreCase | RegexOptions.CultureInvariant);
    }

    /// <summary>The text as others may read it.</summary>
    public string Clean(string text)
    {
        if (insults != null) text = insults.Replace(text, static found => found.Groups["kept"].Success ? found.Value : Hide(found));
        text = Address().Replace(text, Hide);
        text = Shouting().Replace(text, static found => found.Value.ToLowerInvariant());
        return ManyMarks().Replace(text, "$1$1$1");
    }

    /// <summary>Whether something in the text has to be hidden.</summary>
    public bool Minds(string text) => Address().IsMatch(text) || insults?.Matches(text).Any(static found => !found.Groups["kept"].Success) == true;

    private static string Hide(Match found) => new('*', found.Length);

    private static string Any(JsonObject list, string kind, string before, string after)
    {
        var words = (list[kind] as JsonArray ?? []).Select(static word => string.Join(BreakMark, $"{word}".Select(static letter => Regex.Escape($"{letter}")))).ToArray();
        return words.Length == 0 ? "" : $"{before}(?:{string.Join('|', words)}){after}";
    }

    [GeneratedRegex(@"(?:https?://|www\.)\S+|(?<![\w.])(?:[\w-]+\.)+(?:com|net|org|info|biz|io|gg|tv|xyz|fr|ru|jp|kr|cn|uk)(?![\w])(?:/\S*)?", RegexOptions.IgnoreCase)]
    private static partial Regex Address();

    [GeneratedRegex(@"\p{Lu}{8,}")]
    private static partial Regex Shouting();

    [GeneratedRegex(@"([!?.,;:])\1{3,}")]
    private static partial Regex ManyMarks();
}

using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Talmoria.Texts;

/// <summary>The texts of the game in all languages, one file for each, and the notes for who translates them.</summary>
internal sealed partial class TextFiles
{
    private const string Original = "English";
    private const string Notes = "_where";
    private const string Place = "where";
    private const string Length = "max";

    private readonly string folder;
    private readonly Dictionary<string, JsonObject> languages;
    private readonly JsonObject notes;

    private TextFiles(string folder)
    {
        this.folder = folder;
        languages = Directory.GetFiles(folder, "*.json").Select(static file => Path.GetFileNameWithoutExtension(file)).Where(static name => name != Notes)
            .OrderBy(static name => name == Original ? "" : name, StringComparer.Ordinal).ToDictionary(static name => name, Parse);
        notes = Parse(Notes);
    }

    /// <summary>Reads the texts of the checkout to which this program belongs.</summary>
    public static TextFiles Read()
    {
        for (var above = AppContext.BaseDirectory; above != null; above = Path.GetDirectoryName(above))
        {
            if (Path.Combine(above, "content", "texts") is var folder && Directory.Exists(folder)) return new TextFiles(folder);
        }
        throw new DirectoryNotFoundException("there is no content/texts above this program");
    }

    public bool Has(string term) => languages[Original].ContainsKey(term);

    /// <summary>Some texts, in the form in which <see cref="Take"/> reads them.</summary>
    public string Print(IEnumerable<string> terms) => Block(terms.Where(Has).Select(term => (term, Block(
    [
        (Place, Quote($"{notes[term]?[Place]}")),
        (Length, notes[term]?[Length]?.ToJsonString() ?? "null"),
        .. languages.Select(language => (language.Key, Quote($"{language.Value[term]}"))),
    ], "  "))), " ");

    /// <summary>Takes over new and changed texts. Nothing changes when one lacks something; then it tells what.</summary>
    public List<string> Take(string json)
    {
        var given = JsonNode.Parse(json)!.AsObject();
        var faults = given.SelectMany(text => FaultsOf(text.Key, text.Value!.AsObject())).ToList();
        if (faults.Count > 0) return faults;
        foreach (var (term, text) in given)
        {
            var place = PlaceFor(term);
            foreach (var (name, texts) in languages) Put(texts, place, term, text![name]!);
            Put(notes, place, term, new JsonObject { [Place] = text![Place]!.DeepClone(), [Length] = text[Length]?.DeepClone() });
        }
        foreach (var (name, texts) in languages) Write(name, texts.Select(static text => (text.Key, Quote($"{text.Value}"))), " ");
        Write(Notes, notes.Select(static note => (note.Key, Block([(Place, Quote($"{note.Value![Place]}")), (Length, note.Value[Length]?.ToJsonString() ?? "null")], ""))), "");
        return [];
    }

    private IEnumerable<string> FaultsOf(string term, JsonObject text)
    {
        if ($"{text[Place]}".Length == 0) yield return $"{term}: \"{Place}\" doesn't tell where players read it";
        foreach (var name in languages.Keys)
        {
            var said = $"{text[name]}";
            if (said.Length == 0) yield return $"{term}: {name} is missing";
            else if (ValuesIn(said) is var values && values != ValuesIn($"{text[Original]}")) yield return $"{term}: {name} has the values \"{values}\" and {Original} others";
            else if (text[Length] is { } most && LettersOf(said) is var length && length > most.GetValue<int>()) yield return $"{term}: {name} has {length} letters, and {most} fit";
        }
        foreach (var name in text.Select(static field => field.Key).Where(name => name is not (Place or Length) && !languages.ContainsKey(name)))
        {
            yield return $"{term}: there is no language {name}";
        }
    }

    private static int LettersOf(string text) => Invisible().Replace(text, "").Length;

    private static string ValuesIn(string text) => string.Join(' ', Value().Matches(text).Select(static match => match.Value).Distinct().Order(StringComparer.Ordinal));

    // A new text stands after the last one whose term begins most like its own.
    private int PlaceFor(string term)
    {
        var terms = languages[Original].Select(static text => text.Key).ToList();
        var known = terms.IndexOf(term);
        return known >= 0
            ? known
            : 1 + terms.IndexOf(terms.Reverse<string>().MaxBy(other => other.Zip(term).TakeWhile(static letters => letters.First == letters.Second).Count())!);
    }

    private static void Put(JsonObject texts, int place, string term, JsonNode text)
    {
        if (texts.ContainsKey(term)) texts[term] = text.DeepClone();
        else texts.Insert(place, term, text.DeepClone());
    }

    private JsonObject Parse(string name) => JsonNode.Parse(File.ReadAllText(Path.Combine(folder, $"{name}.json")))!.AsObject();

    private void Write(string name, IEnumerable<(string, string)> entries, string indent) => File.WriteAllText(Path.Combine(folder, $"{name}.json"), Block(entries, indent) + "\n");

    private static string Block(IEnumerable<(string Name, string Value)> entries, string indent) =>
        $"{{\n{string.Join(",\n", entries.Select(entry => $"{indent}{Quote(entry.Name)}: {entry.Value}"))}\n{(indent.Length > 0 ? indent[1..] : "")}}}";

    // The serializer would write the invisible characters, at which lines may or may not break, as numbers.
    private static string Quote(string text) => $"\"{text.Replace("\\", "\\\\").Replace("\"", "\\\"").Replace("\n", "\\n")}\"";

    [GeneratedRegex(@"\{.*?\}")]
    private static partial Regex Value();

    // Values, and the marks at which lines may or may not break.
    [GeneratedRegex(@"\{.*?\}|[\u200B\u2060]")]
    private static partial Regex Invisible();
}

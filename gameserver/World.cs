using System.Text.Json.Nodes;

namespace Talmoria.GameServer;

/// <summary>What all parts of a server share.</summary>
internal sealed class World(Store store, ServerOptions options)
{
    private readonly Dictionary<string, JsonObject> texts = [];
    private readonly Dictionary<string, WordFilter> filters = [];

    public Store Store => store;

    public ServerOptions Options => options;

    public DateTime Now => options.Time.GetUtcNow().UtcDateTime;

    /// <summary>The open connections of players.</summary>
    public Sockets Sockets { get; } = new();

    public Newcomers Newcomers { get; } = new();

    /// <summary>Help that simulated players have got and not yet thanked for.</summary>
    public Queue<(int Asker, int Helper, int Team)> Thanks { get; } = [];

    /// <summary>The country where the players of this server are, as the game asks for it.</summary>
    public JsonObject Country
    {
        get
        {
            var code = options.Country.ToUpperInvariant();
            var name = $"{Texts.Object(Content("people/countries.json"))?[code]}";
            return new JsonObject { ["countryCode"] = name.Length == 0 ? "" : code, ["country"] = name };
        }
    }

    /// <summary>A file of the built content; null when it isn't there.</summary>
    public string? Content(string name)
    {
        var path = Path.Combine(options.ContentFolder, name);
        return File.Exists(path) ? File.ReadAllText(path) : null;
    }

    /// <summary>The text of a term in a language of the game; the term itself when there is none.</summary>
    public string Translate(string term, string language) => $"{TextsOf(language)[term] ?? TextsOf("English")[term] ?? term}";

    /// <summary>A name that others may read; null when it can't be seen, or insults them.</summary>
    public string? Name(string text, string language = "English") =>
        Texts.Name(text) is { } name && !FilterOf(language).Minds(name) && !FilterOf("English").Minds(name) ? name : null;

    public JsonObject Table(string name) => Texts.Object(Content($"tables/{name}.json")) ?? [];

    private WordFilter FilterOf(string language)
    {
        if (!filters.TryGetValue(language, out var known)) filters[language] = known = new WordFilter(Content($"people/filter/{language}.json"));
        return known;
    }

    private JsonObject TextsOf(string language)
    {
        if (!texts.TryGetValue(language, out var known)) texts[language] = known = Texts.Object(Content($"texts/{language}.json")) ?? [];
        return known;
    }
}

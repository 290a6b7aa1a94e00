using System.Text.Json;
using System.Text.Json.Nodes;

namespace Talmoria;

/// <summary>What the game server has answered.</summary>
public sealed class APIResultBase
{
    private APIResultBase(string status, JsonNode? data) => (this.status, this.data) = (status, data);

    /// <summary>"0" when it was done.</summary>
    public string status { get; }

    /// <summary>An object, an array, or nothing.</summary>
    public JsonNode? data { get; }

    public bool IsSucessRequest() => status == "0";

    /// <summary>Reads an answer; one that can't be read has no status.</summary>
    public static APIResultBase Parse(string json) => Of(ParseAny(json));

    /// <summary>Reads an object from elsewhere; null when it isn't one.</summary>
    public static JsonObject? ParseObject(string? json) => ParseAny(json) as JsonObject;

    /// <summary>Takes an answer whose data are a value or the text of one.</summary>
    public static APIResultBase Of(JsonNode? reply)
    {
        if (reply is not JsonObject) return new APIResultBase("", null);
        var data = reply["data"];
        return new APIResultBase($"{reply["status"]}", data?.GetValueKind() == JsonValueKind.String ? ParseAny($"{data}") : data);
    }

    // A name that stands twice in an object would only show when somebody looks into it.
    private static JsonNode? ParseAny(string? json)
    {
        try
        {
            return string.IsNullOrEmpty(json) ? null : JsonNode.Parse(json, documentOptions: new JsonDocumentOptions { AllowDuplicateProperties = false });
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>A whole number of the data; 0 when there is none.</summary>
    public int Number(string key) => int.TryParse(Text(key), out var number) ? number : 0;

    /// <summary>A text of the data; empty when there is none.</summary>
    public string Text(string key) => data is JsonObject found ? $"{found[key]}" : "";

    /// <summary>The data as a record; null when they aren't one.</summary>
    public T? Read<T>() where T : class => data != null && Json.TryRead<T>(data.ToJsonString(), typeof(T).Name, out var record) ? record : null;

    /// <summary>A record inside the data that was sent as a text; null when there is none.</summary>
    public T? Read<T>(string key) where T : class => Text(key) is { Length: > 0 } json && Json.TryRead<T>(json, key, out var record) ? record : null;

    /// <summary>Records that were sent as texts, by their number or name.</summary>
    public Dictionary<TKey, T> ReadMap<TKey, T>()
        where TKey : notnull, IParsable<TKey>
        where T : class
    {
        var found = new Dictionary<TKey, T>();
        foreach (var (name, text) in data as JsonObject ?? [])
        {
            var json = text is JsonValue ? $"{text}" : text?.ToJsonString() ?? "";
            if (TKey.TryParse(name, null, out var key) && Json.TryRead<T>(json, name, out var record)) found[key] = record;
        }
        return found;
    }
}

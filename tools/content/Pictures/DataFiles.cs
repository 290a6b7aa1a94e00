using System.Text.Json.Nodes;

namespace Talmoria.ContentTool.Pictures;

/// <summary>Effects, layouts and maps: names of pictures and rigs lose their extension and are tested, notes are left out.</summary>
internal sealed class DataFiles(IReadOnlySet<string> pictures, IReadOnlySet<string> rigs)
{
    public JsonObject Rewrite(string file, JsonObject data)
    {
        data.Remove("note");
        foreach (var (key, value) in data.ToList()) data[key] = Rewrite(file, value);
        return data;
    }

    private JsonNode? Rewrite(string file, JsonNode? node)
    {
        switch (node)
        {
            case JsonObject part:
                return Rewrite(file, part);
            case JsonArray list:
                for (var i = 0; i < list.Count; i++)
                {
                    if (Rewrite(file, list[i]) is var item && item != list[i]) list[i] = item;
                }
                return list;
            case JsonValue value when value.TryGetValue(out string? text):
                return NameOf(file, text) is { } name ? JsonValue.Create(name) : value;
            default:
                return node;
        }
    }

    // The name of a picture or rig when the text is a path to one. Braces stand for numbers that only the game knows.
    private string? NameOf(string file, string text)
    {
        var extension = Path.GetExtension(text);
        if (text.Contains(' ') || extension is not (".svg" or ".json")) return null;
        var name = Path.ChangeExtension(text, null);
        if (!text.Contains('{') && !(extension == ".svg" ? pictures : rigs).Contains(name)) throw new ContentException(file, $"there is no \"{text}\"");
        return name;
    }
}

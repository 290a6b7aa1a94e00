using System.Text.Json;
using System.Text.Json.Nodes;

namespace Talmoria.ContentTool;

/// <summary>Reads JSON sources, in which comments and trailing commas are allowed.</summary>
internal static class JsonFile
{
    private static readonly JsonDocumentOptions Tolerant = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    public static JsonObject Read(string folder, string file)
    {
        try
        {
            return JsonNode.Parse(File.ReadAllText(Path.Combine(folder, file)), null, Tolerant) as JsonObject ?? throw new ContentException(file, "holds no JSON object");
        }
        catch (JsonException exception)
        {
            throw new ContentException(file, exception.Message);
        }
        catch (FileNotFoundException)
        {
            throw new ContentException(file, "is missing");
        }
    }
}

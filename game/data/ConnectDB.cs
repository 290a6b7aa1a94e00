namespace Talmoria;

/// <summary>Reads the configuration tables.</summary>
public static partial class ConnectDB
{
    /// <summary>The text of a table.</summary>
    public static string LoadFileJson(string name) => ContentFolder.ReadText($"tables/{name}.json") ?? "{}";
}

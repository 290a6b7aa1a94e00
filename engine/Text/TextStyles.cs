namespace Talmoria.Engine;

/// <summary>The looks of all texts, by name.</summary>
public static class TextStyles
{
    private const float EdgeWidth = 0.07f;
    private const float EdgeDrop = 0.055f;

    private static readonly Dictionary<string, TextStyle> Known = new TextStyle[]
    {
        new() { Name = "Plain" },
        Edged("Plum", "#4A2145"),
        Edged("Pink", "#7A1238"),
        Edged("Orange", "#8A2E05"),
        Edged("Green", "#17601A"),
        Edged("Blue", "#12397A"),
        Edged("Purple", "#45208A"),
        Edged("Red", "#8E1022"),
        Edged("Brown", "#6B3328"),
        Edged("Gold", "#8A2E05") with { Top = Color.Parse("#FFF6B0"), Bottom = Color.Parse("#FFC21F") },
        new() { Name = "Ink", Face = Color.Parse("#6B3328") },
        new() { Name = "Body", Face = Color.Parse("#6B3328"), Heavy = false, Rounding = 0 },
    }.ToDictionary(style => style.Name, StringComparer.Ordinal);

    /// <summary>Whether this machine has a letter for everything in a text.</summary>
    public static bool CanWrite(string text) => Fonts.CanWrite(text);

    /// <summary>The names of all styles.</summary>
    public static IEnumerable<string> Names => Known.Keys;

    /// <summary>The language of the texts, as the game names it; it decides which shapes shared Chinese characters take.</summary>
    public static string? Language { get; set; }

    /// <summary>The style of this name; the plain one and a log line when there is none.</summary>
    public static TextStyle Get(string name)
    {
        if (Known.TryGetValue(name, out var style)) return style;
        Log.WarningOnce($"there is no text style \"{name}\"");
        return Known["Plain"];
    }

    [OnGameStart]
    private static void Reset() => Language = null;

    private static TextStyle Edged(string name, string edge) =>
        new() { Name = name, Edge = Color.Parse(edge), EdgeWidth = EdgeWidth, EdgeDrop = EdgeDrop };
}

namespace Talmoria;

/// <summary>The texts of the game in the present language, by term.</summary>
public static class Localization
{
    /// <summary>The language whose texts stand in where another one has none.</summary>
    public const string Fallback = "English";

    /// <summary>The languages in their fixed order.</summary>
    public static readonly IReadOnlyList<string> Languages =
        ["English", "Vietnamese", "French", "Japanese", "German", "Spanish", "Italian", "Korean", "Russian", "Thai", "Chinese", "Indionesia"];

    private static readonly Dictionary<string, Dictionary<string, string>> Loaded = [];

    private static string currentLanguage = "";
    private static Dictionary<string, string> current = [];

    /// <summary>The language in force; a new one translates all labels at once.</summary>
    public static string CurrentLanguage
    {
        get => currentLanguage;
        set
        {
            if (currentLanguage == value) return;
            Take(value);
            LocalizeAll();
        }
    }

    /// <summary>Whether there is a text for this term.</summary>
    public static bool HasTerm(string term) => current.ContainsKey(term) || TextsOf(Fallback).ContainsKey(term);

    /// <summary>The text of a term; the term itself when there is none.</summary>
    public static string Translate(string term) =>
        current.TryGetValue(term, out var text) || TextsOf(Fallback).TryGetValue(term, out text) ? text : term;

    /// <summary>Translates all labels again that are bound to a term.</summary>
    public static void LocalizeAll()
    {
        foreach (var label in GameLoop.All<Localize>().ToArray()) label.Apply();
    }

    [OnGameStart]
    private static void Reset() => Take(Fallback);

    private static void Take(string language)
    {
        currentLanguage = language;
        current = TextsOf(Languages.Contains(language) ? language : Fallback);
        TextStyles.Language = language;
    }

    private static Dictionary<string, string> TextsOf(string language)
    {
        if (Loaded.TryGetValue(language, out var texts)) return texts;
        var name = $"texts/{language}.json";
        return Loaded[language] = Json.Read<Dictionary<string, string>>(ContentFolder.ReadText(name), name);
    }
}

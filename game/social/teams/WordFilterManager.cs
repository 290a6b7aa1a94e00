using Talmoria.GameServer;

namespace Talmoria;

/// <summary>Cleans what the player writes with the word list of the game's language.</summary>
public static class WordFilterManager
{
    private static WordFilter filter = null!;
    private static string language = "";

    /// <summary>The text as others may read it.</summary>
    public static string Replace(string text)
    {
        if (language != Localization.CurrentLanguage)
        {
            language = Localization.CurrentLanguage;
            filter = new WordFilter(ContentFolder.ReadText($"people/filter/{language}.json"));
        }
        return filter.Clean(text);
    }

    [OnGameStart]
    private static void Reset() => (filter, language) = (new WordFilter(null), "");
}

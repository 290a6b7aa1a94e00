namespace Talmoria;

// Which languages the player may choose; the table "Language" can switch each of them off with a value other than 1.
public static partial class GameSetting
{
    public static int Language_English { get; set; }

    public static int Language_Vietnamese { get; set; }

    public static int Language_French { get; set; }

    public static int Language_Japanese { get; set; }

    public static int Language_German { get; set; }

    public static int Language_Spanish { get; set; }

    public static int Language_Italian { get; set; }

    public static int Language_Korean { get; set; }

    public static int Language_Russian { get; set; }

    public static int Language_Thai { get; set; }

    public static int Language_Chinese { get; set; }

    public static int Language_Indonesian { get; set; }

    /// <summary>The languages of the texts, taken over when the language popup opens.</summary>
    public static IReadOnlyList<string> lstLanguage { get; set; } = null!;

    /// <summary>Whether a language, by its place in <see cref="Localization.Languages"/>, is offered: it is switched on, and this machine has its letters.</summary>
    public static bool IsLanguageOffered(int index)
    {
        ReadOnlySpan<int> switches =
        [
            Language_English, Language_Vietnamese, Language_French, Language_Japanese, Language_German, Language_Spanish,
            Language_Italian, Language_Korean, Language_Russian, Language_Thai, Language_Chinese, Language_Indonesian,
        ];
        return index >= 0 && index < switches.Length && switches[index] == 1 && TextStyles.CanWrite(SettingLanguage.OwnNames[index]);
    }

    [OnGameStart]
    private static void ResetLanguages()
    {
        Language_English = Language_Vietnamese = Language_French = Language_Japanese = Language_German = Language_Spanish = 1;
        Language_Italian = Language_Korean = Language_Russian = Language_Thai = Language_Chinese = Language_Indonesian = 1;
        lstLanguage = [];
    }
}

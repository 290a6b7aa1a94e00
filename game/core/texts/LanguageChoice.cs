namespace Talmoria;

/// <summary>Which language the game speaks: the stored choice, or at the first start that of the device.</summary>
public static class LanguageChoice
{
    /// <summary>The stored setting with the chosen language.</summary>
    public const string Key = "SetCurrentLanguage";

    /// <summary>Sets the language of this start, before the first screen.</summary>
    public static void ChooseAtStart()
    {
        if (StoredSettings.Has(Key))
        {
            Localization.CurrentLanguage = StoredSettings.GetText(Key);
            return;
        }
        var index = Localization.Languages.ToList().IndexOf(NameOf(Services.Device.Language));
        Choose(GameSetting.IsLanguageOffered(index) ? Localization.Languages[index] : Localization.Fallback);
    }

    /// <summary>Speaks another language from now on, also after the next start.</summary>
    public static void Choose(string language)
    {
        Localization.CurrentLanguage = language;
        StoredSettings.SetText(Key, language);
        EventDispatcher.Instance.Dispatch(EventName.ChangeLanguage, language == Localization.Fallback);
    }

    private static string NameOf(string device) => device switch
    {
        "zh" => "Chinese",
        "fr" => "French",
        "de" => "German",
        "id" or "in" => "Indionesia",
        "it" => "Italian",
        "ja" => "Japanese",
        "ko" => "Korean",
        "ru" => "Russian",
        "es" => "Spanish",
        "th" => "Thai",
        "vi" => "Vietnamese",
        _ => Localization.Fallback,
    };
}

namespace Talmoria;

public static partial class GameConstan
{
    /// <summary>The store page of the game; empty until there is one.</summary>
    public static string URL_UPDATE => StoredSettings.GetText("URL_UPDATE");

    /// <summary>The address that players write to; empty until there is one. Whatever could add something to the mail is no address.</summary>
    public static string MailSupport
    {
        get => StoredSettings.GetText("MailSupport");
        set => StoredSettings.SetText("MailSupport", value.Any(static letter => letter is '?' or '&' || char.IsWhiteSpace(letter)) ? "" : value);
    }

    /// <summary>A page of the game's web site; the site is a setting, and without it there is none.</summary>
    public static string WebPage(string name) => StoredSettings.GetText("WEB_SITE") is { Length: > 0 } site ? $"{site.TrimEnd('/')}/{name}/" : "";

    public static bool HasInternet() => SkeletonIRVExample.HasInternet();
}

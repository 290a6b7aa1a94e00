namespace Talmoria;

/// <summary>Short ways to bind labels to terms.</summary>
public static class I18nExtension
{
    public static void SetTextI18n(this Label label, string term, IReadOnlyDictionary<string, string>? parameters = null, bool disableBestFit = false) =>
        I18nManager.Instance?.SetLabelTerm(label, term, parameters, disableBestFit);
}

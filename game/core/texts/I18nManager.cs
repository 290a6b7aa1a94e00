namespace Talmoria;

/// <summary>Binds labels to terms and reads or changes the language.</summary>
public sealed class I18nManager : Singleton<I18nManager>
{
    public string GetCurrentLanguage() => Localization.CurrentLanguage;

    public void ChangeLanguage(string language) => Localization.CurrentLanguage = language;

    public bool CheckTermExist(string term) => Localization.HasTerm(term);

    /// <summary>The text of a term with every {[name]} replaced by its value.</summary>
    public string GetTextI18n(string term, IReadOnlyDictionary<string, string>? parameters = null)
    {
        var text = Localization.Translate(term);
        foreach (var (name, value) in parameters ?? new Dictionary<string, string>()) text = text.Replace($"{{[{name}]}}", value, StringComparison.Ordinal);
        return text;
    }

    /// <summary>Keeps a label translated; what is no term is shown as it is.</summary>
    public void SetLabelTerm(Label label, string term, IReadOnlyDictionary<string, string>? parameters = null, bool disableBestFit = false)
    {
        if (term.Length == 0 || !CheckTermExist(term))
        {
            label.Get<Localize>()?.Destroy();
            label.Text = term;
            return;
        }
        label.Bind(term);
        if (parameters is not { Count: > 0 }) return;
        var values = label.GameObject.GetOrAdd<LocalizationParams>();
        foreach (var (name, value) in parameters) values.SetParameterValue(name, value);
    }
}

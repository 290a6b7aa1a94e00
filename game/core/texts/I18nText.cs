namespace Talmoria;

/// <summary>Binds the label on its own object to a term when it starts.</summary>
public sealed class I18nText : Component
{
    public string key { get; set; } = "";

    public List<KeyValueObj> i18n_params { get; } = [];

    protected override void OnStart()
    {
        if (Get<Label>() is not { } label) return;
        var parameters = new Dictionary<string, string>();
        foreach (var parameter in i18n_params) parameters[parameter.key] = parameter.value;
        label.SetTextI18n(key, parameters);
    }
}

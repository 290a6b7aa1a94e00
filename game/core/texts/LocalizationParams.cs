namespace Talmoria;

/// <summary>The values that stand for the names in the text of a label, such as {[TIME]}.</summary>
public sealed class LocalizationParams : Component
{
    private readonly Dictionary<string, string> values = new(StringComparer.Ordinal);

    /// <summary>Sets a value; it is translated when it is a term itself.</summary>
    public void SetParameterValue(string name, string value)
    {
        values[name] = value;
        Get<Localize>()?.Apply();
    }

    internal string FillIn(string text)
    {
        foreach (var (name, value) in values) text = text.Replace($"{{[{name}]}}", Localization.Translate(value), StringComparison.Ordinal);
        return text;
    }
}

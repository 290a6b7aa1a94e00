namespace Talmoria;

/// <summary>Keeps the label on the same object translated.</summary>
public sealed class Localize : Component
{
    private string term = "";

    /// <summary>The term whose text is shown.</summary>
    public string Term
    {
        get => term;
        set
        {
            term = value;
            Apply();
        }
    }

    /// <summary>Shows the text of the present language.</summary>
    public void Apply()
    {
        if (term.Length == 0 || GameObject?.Get<Label>() is not { } label) return;
        if (!Localization.HasTerm(term)) Log.WarningOnce($"there is no text \"{term}\"");
        var text = Localization.Translate(term);
        label.Text = Get<LocalizationParams>()?.FillIn(text) ?? text;
    }

    protected override void OnEnable() => Apply();
}

namespace Talmoria;

/// <summary>Gives many labels another look at once.</summary>
public sealed class Autofont : Component
{
    private const string Vietnamese = "Vietnamese";

    public List<Label> listText { get; } = [];

    /// <summary>The looks to choose from.</summary>
    public List<string> ltstFont { get; } = [];

    public void SetFont(int index)
    {
        foreach (var label in listText) label.Style = ltstFont[index];
    }

    public void SetFontALL()
    {
        var style = ltstFont[Localization.CurrentLanguage == Vietnamese ? 0 : 1];
        foreach (var label in GameLoop.All<Label>()) label.Style = style;
    }
}

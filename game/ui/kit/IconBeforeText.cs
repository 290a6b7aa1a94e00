namespace Talmoria;

/// <summary>Keeps a picture right before the first letter of a text, so that both stand together in the middle of their button.</summary>
public sealed class IconBeforeText : Component
{
    public Label Text { get; set; } = null!;

    /// <summary>From the picture's middle to the text.</summary>
    public float Distance { get; set; }

    protected override void OnFrame()
    {
        var text = Text.GameObject;
        var start = text.ActiveSelf ? text.LocalPosition.X + Text.LettersRect.X : Distance;
        GameObject.LocalPosition = GameObject.LocalPosition with { X = start - Distance };
    }
}

namespace Talmoria;

/// <summary>Writes the same text into a plain label, a styled one, or both.</summary>
public sealed class TextStyle : Component
{
    public TYPE_TEXT TypeText { get; set; }

    /// <summary>The plain label.</summary>
    public Label? text { get; set; }

    /// <summary>The styled label.</summary>
    public Label? txtMesh { get; set; }

    public void ChangeContent(string content)
    {
        if (text != null) text.Text = content;
        if (txtMesh != null) txtMesh.Text = content;
    }

    /// <summary>What the plain label shows.</summary>
    public string GetCurrentContent() => text?.Text ?? "";

    public void SetColor(Color color)
    {
        if (text != null) text.Color = color;
    }
}

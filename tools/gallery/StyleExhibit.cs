namespace Talmoria.Gallery;

/// <summary>A text style in several sizes.</summary>
internal sealed class StyleExhibit(string name) : Exhibit("text style", name)
{
    private const string Sample = "Tap quick, big pepper: 12 coins! рубрика";

    private static readonly float[] Sizes = [64, 42, 32, 24, 18, 14];

    public override void Show(GameObject stage, GameObject popups, string? state)
    {
        var top = 220f;
        foreach (var size in Sizes)
        {
            var line = new GameObject("Sample", stage) { AnchoredPosition = new Vector2(0, top), Size = new Vector2(stage.Size.X, size * 1.4f) };
            line.Add<Label>(label =>
            {
                label.Text = Sample;
                label.Style = Name;
                label.Size = size;
            });
            top -= size * 1.5f + 20;
        }
    }
}

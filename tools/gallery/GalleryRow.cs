/*
 * Builds a clickable line once from its template and lets Fill give it a new text, colour and
 * action at each use, so that the list can recycle it.
 */
namespace Talmoria.Gallery;

/// <summary>A line of the list, also used for the buttons of the states.</summary>
internal sealed class GalleryRow : Component
{
    public const string Template = "Gallery/Row";

    private static readonly Color Plain = new(1, 1, 1, 0.08f);
    private static readonly Color Chosen = Color.Parse("#E2568C");

    private Image back = null!;
    private Label text = null!;
    private Button button = null!;

    public void Fill(string newText, bool isChosen, Action click)
    {
        text.Text = newText;
        back.Color = isChosen ? Chosen : Plain;
        button.Click = click;
    }

    [Template(Template)]
    private static GameObject Build()
    {
        // The width is the panel's 330 less a margin of 12 on both sides, 306, and the height
        // equals the list's RowHeight of 26, so change them together.
        var row = new GameObject("Row") { Size = new Vector2(GalleryPanel.Width - 24, 26) };
        var line = new GameObject("Text", row);
        line.Stretch(8);
        line.SizeDelta = new Vector2(-16, 0);
        row.Add<GalleryRow>(view =>
        {
            view.back = row.Add<Image>();
            view.button = row.Add<Button>();
            view.text = line.Add<Label>(label =>
            {
                label.Size = 15;
                label.Align = HorizontalAlign.Left;
                label.Wraps = false;
                label.Overflow = Overflow.Shorten;
            });
        });
        return row;
    }
}

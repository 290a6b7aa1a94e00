namespace Talmoria.Gallery;

/// <summary>A sound, played at once, with its length and loudness over time.</summary>
internal sealed class SoundExhibit(string name) : Exhibit("sound", name)
{
    private const string Again = "Again and again";

    public override IReadOnlyList<string> States => ["Once", Again, "Stop"];

    public override void Show(GameObject stage, GameObject popups, string? state)
    {
        var clip = Sounds.Get(Name);
        var text = new GameObject("Length", stage) { Size = new Vector2(600, 60) };
        text.Add<Label>(label =>
        {
            label.Text = clip == null ? "can't be read" : string.Create(System.Globalization.CultureInfo.InvariantCulture, $"{clip.Length:0.00} seconds");
            label.Style = "Ink";
            label.Size = 32;
        });
        if (state == "Stop") return;
        var source = text.Add<SoundSource>(source =>
        {
            source.Clip = clip;
            source.Loop = state == Again;
        });
        source.Play();
    }
}

namespace Talmoria;

/// <summary>Buttons of which one is chosen: that one is green, the others are red.</summary>
internal static class ChoiceButtons
{
    public static void Choose(this Button chosen, params ReadOnlySpan<Button> all)
    {
        foreach (var button in all)
        {
            var tone = button == chosen ? Tone.Green : Tone.Red;
            var picture = "ui/button/wide_" + Theme.NameOf(tone);
            (button.Image!.PictureName, button.PressedPicture, button.LabelOf().Style) = (picture, Pictures.Get(picture + "_pressed"), Theme.TextOn(tone));
        }
    }
}

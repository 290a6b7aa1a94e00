namespace Talmoria;

/// <summary>Buttons whose colour follows what the player does.</summary>
internal static class ButtonTones
{
    /// <summary>Makes the chosen one of several buttons green and the others red.</summary>
    public static void Choose(this Button chosen, params ReadOnlySpan<Button> all)
    {
        foreach (var button in all) Show(button, button == chosen ? Tone.Green : Tone.Red);
    }

    /// <summary>Keeps a button grey while something is missing. It answers all the same, mostly by telling what.</summary>
    public static void ShowReady(this Button button, bool isReady, Tone ready = Tone.Green) => Show(button, isReady ? ready : Tone.Grey);

    private static void Show(Button button, Tone tone)
    {
        var picture = "ui/button/wide_" + Theme.NameOf(tone);
        (button.Image!.PictureName, button.PressedPicture, button.LabelOf().Style) = (picture, Pictures.Find(picture + "_pressed"), Theme.TextOn(tone));
    }
}

namespace Talmoria;

/// <summary>Colours, sizes and text styles that all screens share; lengths in canvas units.</summary>
public static class Theme
{
    public const float TitleSize = 41;
    public const float ButtonTextSize = 36;
    public const float RowTextSize = 28;
    public const float SmallTextSize = 21;
    public const float SmallestTextSize = 11;

    public const float ButtonHeight = 78;
    public const float CloseButtonSize = 61;

    /// <summary>What covers the screen behind a popup.</summary>
    public static readonly Color Dark = Color.Parse("#2A1030");

    /// <summary>How much of the dark is seen through at most.</summary>
    public const float DarkStrength = 0.7f;

    /// <summary>The text style that stands out on an area of a tone.</summary>
    public static string TextOn(Tone tone) => tone switch
    {
        Tone.Gold => "Orange",
        Tone.Mint => "Green",
        Tone.Grey => "Plum",
        _ => tone.ToString(),
    };

    internal static string NameOf(Tone tone) => tone switch
    {
        Tone.Green => "green",
        Tone.Orange => "orange",
        Tone.Blue => "blue",
        Tone.Pink => "pink",
        Tone.Purple => "purple",
        Tone.Red => "red",
        Tone.Gold => "gold",
        Tone.Mint => "mint",
        _ => "grey",
    };
}

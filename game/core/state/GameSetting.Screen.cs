namespace Talmoria;

// The shape of the window, by which many screens choose their layout.
public static partial class GameSetting
{
    private const float WidestTablet = 1.55f;
    private const float WidestPhone = 2;

    /// <summary>The window has the shape of a tablet.</summary>
    public static bool isSceneIPAD => Ratio <= WidestTablet;

    /// <summary>The window is very wide.</summary>
    public static bool isIphoneX => Ratio > WidestPhone;

    private static float Ratio => Math.Max(Screen.Proportion, 1 / Screen.Proportion);
}

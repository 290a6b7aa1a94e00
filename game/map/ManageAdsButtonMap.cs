namespace Talmoria;

/// <summary>The balloons over the map that bring ads.</summary>
public sealed partial class ManageAdsButtonMap : Component
{
    /// <summary>1 when they fly.</summary>
    public static int OpenAdsButton { get; set; }

    [OnGameStart]
    private static void Reset() => OpenAdsButton = 0;
}

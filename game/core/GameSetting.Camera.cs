namespace Talmoria;

// How near and how far the cameras of map and decoration go.
public static partial class GameSetting
{
    public const int MaxSizeCamera = 100;
    public const int MinSizeCamera = 5;

    /// <summary>The map is as near as it can be.</summary>
    public static bool isMinSizeCamera { get; set; }

    public static void showNoInternetPopup() => UIController.Instance?.InitNoInternet();

    [OnGameStart]
    private static void ResetCamera() => isMinSizeCamera = true;
}

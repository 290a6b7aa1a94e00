namespace Talmoria;

// The places of the row of tickets.
public static partial class PositionTarget
{
    public static GameObject? RewardAds => PopupWatchAds.Instance?.WatchButton;
}

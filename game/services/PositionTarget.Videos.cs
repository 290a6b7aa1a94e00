namespace Talmoria;

// The places of the row of tickets.
public static partial class PositionTarget
{
    public static GameObject? RewardAds => PopupWatchAds.Instance?.NextStep;

    public static GameObject? DiamondAvailable => PopupWatchAds.Instance?.Gems;

    public static GameObject? LastGiftPopupAds => PopupWatchAds.Instance?.GetPosItemAdsMax();
}

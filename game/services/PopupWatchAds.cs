namespace Talmoria;

/// <summary>Offers rewards for watching ads.</summary>
public sealed partial class PopupWatchAds : PopupBase
{
    /// <summary>The rewards by group of players.</summary>
    public static Dictionary<int, ItemRewardAdsMap> dicReward { get; set; } = null!;

    [OnGameStart]
    private static void Reset() => dicReward = [];
}

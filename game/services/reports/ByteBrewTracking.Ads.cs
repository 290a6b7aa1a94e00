namespace Talmoria;

// Each step of an ad: asked for, shown, over.
public static partial class ByteBrewTracking
{
    public static void TrackClickAdsInter(Dictionary<string, string>? param, string location) => Send("ClickAdsInter", param, [.. Place, ("Location", location)]);

    public static void TrackShowAdsInter(Dictionary<string, string>? param, string location) => Send("ShowAdsInter", param, [.. Place, ("Location", location)]);

    public static void TrackCompleteAdsInter(Dictionary<string, string>? param) => Send("CompleteAdsInter", param, Place);

    public static void TrackClickAdsReward(Dictionary<string, string>? param, string location) => Send("ClickAdsReward", param, [.. Place, ("Location", location)]);

    public static void TrackShowAdsReward(Dictionary<string, string>? param, string location) => Send("ShowAdsReward", param, [.. Place, ("Location", location)]);

    /// <summary>The reward of a video was given.</summary>
    public static void TrackAdsRewardComplete(Dictionary<string, string>? param, string location) => Send("CompleteAdsReward", param, [.. Place, ("Location", location)]);

    /// <summary>An ad of a kind was shown at a place.</summary>
    public static void TrackAd(string kind, string place) => Send("Ad", null, ("Kind", kind), ("Placement", place));
}

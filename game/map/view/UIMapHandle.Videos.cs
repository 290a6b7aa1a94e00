namespace Talmoria;

// When the videos of the balloons are used up, the next day brings new ones.
public sealed partial class UIMapHandle
{
    private const float CheckVideosEvery = 1;

    private bool hasUsedVideos;

    /// <summary>Lets new balloons fly once there are videos for them again.</summary>
    public void CheckTimeWatchAds()
    {
        GameController.Instance?.CheckLastTimeLogin();
        var hadUsedVideos = hasUsedVideos;
        hasUsedVideos = GameSetting.LeftWatchAds == 0;
        if (hadUsedVideos && !hasUsedVideos) ManageAdsButtonMap.Instance?.InitAdsButton();
    }
}

namespace Talmoria;

// How many videos the balloons still bring today, and how long it takes until there are new ones, for the sign that shows it.
public sealed partial class UIMapHandle
{
    private const float PauseAfterVideo = 7;
    private const float CheckVideosEvery = 10;

    private bool isCountingToNewVideos;

    /// <summary>Tells how many videos are left; once they are used up, how long until the next day.</summary>
    public void CheckTimeWatchAds()
    {
        GameController.Instance?.CheckLastTimeLogin();
        ShowNumAds();
        if (GameSetting.LeftWatchAds == 0 && !isCountingToNewVideos) StartRoutine(CountDownTimeWatch());
    }

    public void ShowNumAds()
    {
        if (ManageAdsButtonMap.OpenAdsButton == 0) return;
        var left = GameSetting.LeftWatchAds;
        Tell(EventName.ChangeActiveBtnVideo, left > 0);
        if (left > 0) Tell(EventName.ChangeTextNumVideo, $"{left}");
        Tell(EventName.ChangeActiveobjectvideo, true);
    }

    /// <summary>Lets the sign rest for a moment after a video.</summary>
    public void deactive_btn_video()
    {
        Tell(EventName.ChangeActiveBtnVideo, false);
        WatchVideos(PauseAfterVideo);
    }

    // A new day may begin while the map is open.
    private void WatchVideos(float first)
    {
        Cancel(CheckTimeWatchAds);
        Repeat(CheckTimeWatchAds, first, CheckVideosEvery);
    }

    private static void Tell(EventName what, object value) => EventDispatcher.Instance.Dispatch(what, value);

    private IEnumerator<Wait> CountDownTimeWatch()
    {
        isCountingToNewVideos = true;
        while (GameSetting.TimeToNewWatchAds is var left && left > TimeSpan.Zero)
        {
            Tell(EventName.ChangeTextTimeVideo, TimeLeft.ShortClock(left));
            yield return Wait.Real(1);
            GameController.Instance?.CheckLastTimeLogin();
        }
        isCountingToNewVideos = false;
        ShowNumAds();
        ManageAdsButtonMap.Instance?.InitAdsButton();
    }
}

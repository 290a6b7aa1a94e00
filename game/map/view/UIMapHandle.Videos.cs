namespace Talmoria;

// The button that offers videos: how many are left today, and how long until there are new ones.
public sealed partial class UIMapHandle
{
    private const string LockedSince = "WatchAds1";
    private const float PauseAfterVideo = 7;

    private DateTime newDate;
    private bool isCounting;

    /// <summary>Shows whether there is a video to watch, or how long until the next one.</summary>
    public void CheckTimeWatchAds()
    {
        GameSetting.isCheckTimeAdsPause = false;
        var stored = StoredSettings.GetText(LockedSince);
        Tell(EventName.ChangeActiveBtnVideo, stored.Length == 0);
        if (stored.Length == 0)
        {
            Tell(EventName.ChangeTextTimeVideo, "");
        }
        else if (GameSetting.TryParseExactFormat(stored, out var oldDate))
        {
            if (Clock.Now.Date > oldDate.Date)
            {
                EndLock();
                Tell(EventName.ChangeActiveBtnVideo, true);
            }
            else
            {
                newDate = Clock.Now.Date.AddHours(23).AddMinutes(59);
                if (!isCounting) StartRoutine(CountDownTimeWatch());
            }
        }
        ShowNumAds();
    }

    /// <summary>Shows how many videos are left today.</summary>
    public void ShowNumAds()
    {
        var left = GameSetting.MaxWatchAds - GameSetting.WatchAds;
        if (left < 1)
        {
            Tell(EventName.ChangeActiveBtnVideo, false);
            return;
        }
        Tell(EventName.ChangeTextNumVideo, $"{left}");
        Tell(EventName.ChangeActiveobjectvideo, true);
    }

    /// <summary>Lets the button rest for a moment after a video.</summary>
    public void deactive_btn_video()
    {
        Tell(EventName.ChangeActiveBtnVideo, false);
        GameSetting.isCheckTimeAdsPause = true;
        Delay(CheckTimeWatchAds, PauseAfterVideo);
    }

    private static void Tell(EventName what, object value) => EventDispatcher.Instance.Dispatch(what, value);

    private void EndLock()
    {
        isCounting = false;
        StoredSettings.Delete(LockedSince);
        GameSetting.WatchAds = 0;
        Tell(EventName.ChangeTextTimeVideo, "");
    }

    private IEnumerator<Wait> CountDownTimeWatch()
    {
        isCounting = true;
        while (isCounting)
        {
            var left = newDate - Clock.Now;
            if (left.TotalSeconds < 1) break;
            Tell(EventName.ChangeTextTimeVideo, left.Hours < 1 ? $"{left:mm\\:ss}" : $"{left:hh\\:mm\\:ss}");
            yield return Wait.Real(1);
        }
        if (isCounting) EndLock();
    }
}

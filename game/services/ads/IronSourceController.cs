/*
 * Carries the game's requests for ads to Services.Ads and the notices back. A rewarded video is
 * shown at once or waited for by RetryLoadAds; OnRewarded remembers the reward until the close,
 * when FinishVideo passes it to the callback. Interstitials aren't waited for:
 * DoPreloadInterstitial fetches one ahead, after initSDK and after a close, and tries again with
 * growing pauses. Both kinds share the cached volume, so one ad has to close before the next
 * opens.
 */
namespace Talmoria;

/// <summary>Between the game and the service that has the ads: waits for videos that aren't ready, keeps an interstitial at hand, and silences the game meanwhile.</summary>
public sealed class IronSourceController : Singleton<IronSourceController>
{
    private const float OverlayTime = 5;
    private const float FirstCheck = 0.5f;
    private const float CheckEvery = 1;
    private const int MostChecks = 5;

    private static readonly int[] TIME_TO_RETRY_PRELOAD = [1, 3, 5, 10, 15, 20, 30];

    private Action<bool>? m_OnVideoFinish;
    private Action? m_OnInterstitialFinish;
    private bool inited;
    private bool isLoadingInterstitial;
    private bool rewardedDidGiven;
    private int retryPreloadInterstitialTimes;
    private int _countLoadAds;
    private float cacheVolume = 1;
    private string InterstitialAdName = "Default";
    private string RewardVideAdPlace = "Default";
    private string location = "";

    /// <summary>Fetches the first interstitial.</summary>
    public void initSDK()
    {
        if (inited) return;
        inited = true;
        DoPreloadInterstitial();
    }

    /// <summary>Shows a rewarded video as soon as there is one. When none comes, the player is told and the callback waits for the next video.</summary>
    public void showRewardVideo(Action<bool>? action, string AdPlace, string location)
    {
        // A null action keeps the callback that still waits from an earlier request.
        if (action != null) m_OnVideoFinish = action;
        (this.location, RewardVideAdPlace, _countLoadAds, rewardedDidGiven) = (location, AdPlace, 0, false);
        MyFirebaseTracking.ClickViewRewardAds("Load_" + AdPlace);
        if (Services.Ads.IsRewardedReady)
        {
            ShowRewarded();
            return;
        }
        GameSetting.InitLoadAds(OverlayTime);
        // The checks come at 0.5, 1.5, 2.5, 3.5 and 4.5 seconds, so the fifth falls within the 5
        // given to the overlay. A request made while they run sets the count back to 0 and starts
        // no second series.
        if (!IsPending(RetryLoadAds)) Repeat(RetryLoadAds, FirstCheck, CheckEvery);
    }

    /// <summary>Shows an interstitial, if the player sees ads and one is ready.</summary>
    public void ShowInterstitial(Action? action, string AdPlace)
    {
        if (DataManager.GetInstance().m_DataCurrency.NoAds.Length > 0 || GameSetting.Ads_On == 0) return;
        InterstitialAdName = AdPlace;
        // Runs when an interstitial closes; if none is ready now, it stays for the next one that
        // does.
        if (action != null) m_OnInterstitialFinish = action;
        if (!Services.Ads.IsInterstitialReady)
        {
            DoPreloadInterstitial();
            return;
        }
        ByteBrewTracking.TrackShowAdsInter(null, "");
        Services.Ads.ShowInterstitial(OnInterstitial);
    }

    private void RetryLoadAds()
    {
        _countLoadAds++;
        if (Services.Ads.IsRewardedReady)
        {
            Cancel(RetryLoadAds);
            ShowRewarded();
        }
        else if (_countLoadAds >= MostChecks)
        {
            Cancel(RetryLoadAds);
            GameSetting.popupLoadAds?.GameObject.Destroy();
            UINoAds.Open();
        }
    }

    private void ShowRewarded()
    {
        ByteBrewTracking.TrackShowAdsReward(null, location);
        Services.Ads.ShowRewarded(OnRewarded);
    }

    private void OnRewarded(AdNotice notice)
    {
        switch (notice)
        {
            case AdNotice.Opened:
                MuteSoundWhenShowAds();
                break;
            case AdNotice.Rewarded:
                rewardedDidGiven = true;
                MyFirebaseTracking.ClickViewRewardAds("Reward_" + RewardVideAdPlace);
                break;
            case AdNotice.Closed:
                GameSetting.RemoveLoadAds();
                UnMuteSoundWhenCloseAds();
                // Copied first, since the callback in FinishVideo may ask for another video and
                // overwrite RewardVideAdPlace.
                var place = RewardVideAdPlace;
                FinishVideo(rewardedDidGiven);
                ByteBrewTracking.TrackAd("Rewarded", place);
                MyFirebaseTracking.ClickViewRewardAds("Close_" + place);
                break;
            // HouseAds sends Failed in place of Opened, so nothing was muted and the volume is
            // left as it is.
            case AdNotice.Failed:
                GameSetting.RemoveLoadAds();
                FinishVideo(false);
                break;
        }
    }

    // The callback may ask for the next video.
    private void FinishVideo(bool isEarned)
    {
        // Taken out before the call: clearing the fields afterwards would wipe the callback that a
        // new request has just stored.
        var finish = m_OnVideoFinish;
        (m_OnVideoFinish, rewardedDidGiven) = (null, false);
        finish?.Invoke(isEarned);
    }

    private void OnInterstitial(AdNotice notice)
    {
        switch (notice)
        {
            case AdNotice.Opened:
                AllAdsController.isShowInterAds = true;
                MuteSoundWhenShowAds();
                break;
            case AdNotice.Closed:
                AllAdsController.isShowInterAds = false;
                GameSetting.RemoveLoadAds();
                UnMuteSoundWhenCloseAds();
                var finish = m_OnInterstitialFinish;
                m_OnInterstitialFinish = null;
                finish?.Invoke();
                ByteBrewTracking.TrackAd("Interstitial", InterstitialAdName);
                DoPreloadInterstitial();
                ByteBrewTracking.TrackCompleteAdsInter(null);
                break;
        }
    }

    private void DoPreloadInterstitial()
    {
        if (isLoadingInterstitial || Services.Ads.IsInterstitialReady) return;
        // Set before the call, because HouseAds answers inside LoadInterstitial; set afterwards,
        // it would stay true after a success and block later loads. After a failure it stays true
        // through the pause, so other calls start no second load.
        isLoadingInterstitial = true;
        Services.Ads.LoadInterstitial(isLoaded =>
        {
            if (isLoaded) (isLoadingInterstitial, retryPreloadInterstitialTimes) = (false, 0);
            else StartRoutine(IERetryPreloadInterstitial());
        });
    }

    private IEnumerator<Wait> IERetryPreloadInterstitial()
    {
        // The pause grows with the failures in a row: 1, 3, 5 and so on, and from the seventh on
        // it stays at 30 seconds.
        var delay = TIME_TO_RETRY_PRELOAD[Math.Min(retryPreloadInterstitialTimes, TIME_TO_RETRY_PRELOAD.Length - 1)];
        retryPreloadInterstitialTimes++;
        yield return Wait.Real(delay);
        // Has to be cleared first, or DoPreloadInterstitial would return at once.
        isLoadingInterstitial = false;
        if (Services.Ads.IsInterstitialReady) retryPreloadInterstitialTimes = 0;
        else DoPreloadInterstitial();
    }

    /// <summary>
    /// The right side is read before either assignment, so cacheVolume gets the volume from before
    /// the mute.
    /// </summary>
    private void MuteSoundWhenShowAds() => (cacheVolume, Mixer.MasterVolume) = (Mixer.MasterVolume, 0);

    private void UnMuteSoundWhenCloseAds() => Mixer.MasterVolume = cacheVolume;
}

namespace Talmoria;

// What else there is: a gift for a video, a mail to us, a newer version.
public sealed partial class MissionController
{
    private const int AdsRow = 13;

    private GameObject itemWatchAds = null!;
    private Button btnWatchAds = null!;
    private Label txtUpdateVersion = null!;
    private Button btnUpdateVersion = null!;

    private static DataDecorateSync Saved => DataManager.GetInstance().m_DataDecorate;

    private static bool HasAds => Saved.NumAdsDecoMissionWatched < ConnectDB.FreeAds(AdsRow);

    /// <summary>Shows a video that ends in a gift.</summary>
    public void WatchAds()
    {
        if (BoxReward2020.Instance is { HoldsUp: true } || !HasAds) return;
        AudioManage.instance.PlayButtonNormalClick();
        VideoOffer.Watch("Rw_DecorateReward", "MissionDecorate", static () =>
        {
            RewardAds();
            Instance?.PlaceAds();
            MyFirebaseTracking.TrackAdsDecorate();
        });
    }

    /// <summary>Opens a mail to us.</summary>
    public void clickBtnContact()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (UIController.RequireInternet()) FeedbackMail.Open();
    }

    public void ClickBtnUpdate()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (GameConstan.URL_UPDATE.Length > 0)
        {
            Services.Device.OpenLink(GameConstan.URL_UPDATE);
            return;
        }
        UIController.Thank();
        Hide();
    }

    private static void RewardAds()
    {
        Saved.NumAdsDecoMissionWatched++;
        VideoOffer.CountForTasks();
        ConnectDB.LoadAdsDecoMission();
        if (GameSetting._AdsDecoMission is not [var gift, ..]) return;
        (REWARD_TYPE, int)[] rewards = [(REWARD_TYPE.Coins, gift.NumType1), (REWARD_TYPE.Gems, gift.NumType2), (REWARD_TYPE.HeartIntiny, gift.NumType3)];
        Present(new RewardGrant("ADS_DECORATE", "Reward_Ads_Decomission").Give([rewards[Chance.Range(0, rewards.Length)]]));
    }

    // With a single mission left in its phase, the video stands below it too.
    private void PlaceAds()
    {
        var isInbox = tabs.Selected == 1;
        itemWatchAds.SetParent(isInbox ? inbox : list);
        itemWatchAds.AnchoredPosition = new Vector2(0, isInbox ? 0 : -itemmission.Step);
        var isBelowMission = HasAds && Open.Count() == 1;
        itemWatchAds.SetActive(isInbox || isBelowMission);
        btnWatchAds.Interactable = HasAds;
        PlaceOutlook(lstItemmissionClone.Count + (isBelowMission ? 1 : 0));
    }

    private void SetActivebtnUpdate()
    {
        var isNewer = GameConstan.compareString(Services.Device.AppVersion, GameSetting.strVersion);
        txtUpdateVersion.Bind(isNewer ? "Decorate/update_version" : "Decorate/MissionPage12");
        btnUpdateVersion.GameObject.SetActive(isNewer);
    }
}

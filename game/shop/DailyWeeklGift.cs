namespace Talmoria;

/// <summary>A gift in the shop, free for a video once a day or once a week; until it is free again it can be had for gems.</summary>
public sealed partial class DailyWeeklGift : Component
{
    public TypeGift type { get; private set; }

    private Button btnWatch = null!;
    private Button btnBuy = null!;
    private Label txtPrice = null!;

    /// <summary>Whether one of the gifts is free now.</summary>
    public static bool IsAnyFree => IsFree(TypeGift.Daily) || IsFree(TypeGift.Weekly);

    private string Location => type == TypeGift.Daily ? "Ads_DailyGift" : "Ads_WeeklyGift";

    /// <summary>Shows a video, and opens the gift.</summary>
    public void WatchAds()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (BoxReward2020.Instance is { HoldsUp: true }) return;
        VideoOffer.Watch("Rw_DailyWeekly", Location, () =>
        {
            StoredSettings.SetText(KeyOf(type), Moments.Now);
            RewardAds();
        });
    }

    /// <summary>Opens a gift for gems, as often as the player likes.</summary>
    public void BuyGift()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (BoxReward2020.Instance is { HoldsUp: true }) return;
        var price = GiftTerms.Of(type).Price;
        if (!UIController.HasGems(price)) return;
        if (type == TypeGift.Daily) GameConstan.AddGem("BoostShop", "Buy_daily_gift", "Buy_daily_gift", -price, false);
        else GameConstan.AddGem("BUY_WEEKLY_GIF", "earned", "BUY_WEEKLY_GIF", -price, false);
        RewardFlight.RefreshCounters();
        RewardAds();
    }

    public void ShowInfo()
    {
        AudioManage.instance.PlayButtonNormalClick();
        UIController.Instance?.InitPopupWarning(
            1, GameObject, Localization.Translate(type == TypeGift.Daily ? "Weekly Gift/InfoDailyGift" : "Weekly Gift/InfoWeeklyGift"), new Vector2(0, 160), 1);
    }

    protected override void OnEnable() => Refresh();

    // The gift is the player's before the chest opens.
    private void RewardAds()
    {
        var grant = type == TypeGift.Daily ? new RewardGrant("ADS_DAILY_GIF", "Reward_DailyTask", "DailyGift") : new RewardGrant("ADS_WEEKLY_GIF", "earned", "ADS_WEEKLY_GIF");
        var gifts = GiftTerms.Of(type).Gifts;
        if (gifts.Count > 0) grant.Give(RewardList.Usable(gifts[Chance.Range(0, gifts.Count)]));
        StoredSettings.Flush();
        BoxReward2020.Present(grant.Given);
        Refresh();
        ShopController.Instance?.CheckShowNotice();
    }

    private void Refresh()
    {
        if (!Alive(this)) return;
        var isFree = IsFree(type);
        btnWatch.GameObject.SetActive(isFree);
        btnBuy.GameObject.SetActive(!isFree);
        txtPrice.Text = $"{GiftTerms.Of(type).Price}";
    }

    private void End()
    {
        Refresh();
        ShopController.Instance?.CheckShowNotice();
    }
}

namespace Talmoria;

// A level that is on its way: a van brings it, gems bring it at once, a video makes the van faster.
public sealed partial class InfoUpgrade
{
    private const float TrackEnd = 116;

    /// <summary>The buttons that spare the time appear where the upgrade was just bought; a second tap in a hurry isn't meant for them.</summary>
    private const float TimeToLetGo = 0.8f;

    private double offeredFrom;

    /// <summary>Whether there are gems enough to have at once what is on its way.</summary>
    public bool CanGetNow => Deliveries.TimeLeft(Restaurant, IDItem) is { } left && Deliveries.GemsToFinish(Restaurant, left) <= GameConstan.GetGem();

    /// <summary>Shows the time that is left and what it costs to spare it.</summary>
    public void UpdateStateTime(int secondsLeft)
    {
        if (_itemUpgrade is not { } item) return;
        var part = 1 - (float)secondsLeft / item.Next.TimeWait;
        txtGemSpeed.Text = $"{Deliveries.GemsToFinish(Restaurant, secondsLeft)}";
        txtGetAds.Term = Deliveries.IsNear(Restaurant, secondsLeft) ? "Upgrade/btn_GetNow" : "Upgrade/btn_watchvideo";
        progress.Text.Text = GetTimeInfo(secondsLeft - 1);
        progress.Bar.Value = part;
        imgCar.GameObject.AnchoredPosition = imgCar.GameObject.AnchoredPosition with { X = (2 * part - 1) * TrackEnd };
    }

    private void WhenSettled(Action spare)
    {
        if (Clock.UnscaledTime >= offeredFrom) spare();
    }

    /// <summary>Pays gems for what is on its way.</summary>
    public void GetNowGem()
    {
        AudioManage.instance.PlayButtonClick();
        if (_itemUpgrade is not { } item || Deliveries.TimeLeft(Restaurant, item.id) is not { } left) return;
        var gems = Deliveries.GemsToFinish(Restaurant, left);
        if (!HasGems(gems)) return;
        AddCoinsGem(0, gems);
        item.Arrive();
    }

    /// <summary>Shows a video for what is on its way.</summary>
    public void GetNowAds()
    {
        AudioManage.instance.PlayButtonClick();
        var (restaurant, item) = (Restaurant, IDItem);
        VideoOffer.Watch("Rw_FastDelivery", "Ads_Delivery", () => Hurry(restaurant, item));
    }

    public static string GetTimeInfo(int time) => TimeLeft.ShortClock(TimeSpan.FromSeconds(time));

    // The player has earned it, even if the screen has closed meanwhile.
    private void Hurry(int restaurant, int item)
    {
        if (Deliveries.Hurry(restaurant, item)) UpgradeController.ShowArrived(item, restaurant);
        else Refresh();
    }

    private void ShowDelivery(ItemUpgrade next, int? left)
    {
        if (left > 0 && !groupCountTime.ActiveSelf) offeredFrom = Clock.UnscaledTime + TimeToLetGo;
        groupCountTime.SetActive(left > 0);
        groupInfoTime.SetActive(btnUpgrade.GameObject.ActiveSelf && next.TimeWait > 0);
        txtUntilThen.SetActive(!txtEnoughCoins.GameObject.ActiveSelf);
        txtTimeInfo.Text = $"{Localization.Translate("Upgrade/ContentTime")} {TimeLeft.InMinutes(next.TimeWait)}";
        if (left == null) return;
        if (left == 0)
        {
            _itemUpgrade!.Arrive();
            return;
        }
        btnGetNowAds.GameObject.SetActive(next.Double_Speed_ad > 0);
        btnGetnowGem.GameObject.AnchoredPosition = btnGetnowGem.GameObject.AnchoredPosition with { X = next.Double_Speed_ad > 0 ? -ButtonDistance : 0 };
        _itemUpgrade!.OnSetItemData();
        MoreTutorialBase.Begin(TypeMoreTutorial.TutorialUpgradeDone);
    }
}

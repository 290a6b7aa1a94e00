namespace Talmoria;

// What the next level costs, and paying it. Gems take the place of missing coins.
public sealed partial class InfoUpgrade
{
    private const string Source = "BUY_UPGRADE";
    private const float DoubleTapTime = 0.4f;

    private static readonly VideoOffer FreeCoins = new(4, PlayerPrefKey.CONVERT_ADS_QUANTITY);

    /// <summary>The restaurants whose upgrades are noted with their price when they come at once.</summary>
    private static readonly int[] Tracked = [1, 2, 3, 4, 6];

    // What the price was made for: gems take the place of the coins that are missing.
    private (int Coins, int Gems) owned;

    private static (int Coins, int Gems) Owned => (GameConstan.GetCoin(), GameConstan.GetGem());

    /// <summary>Buys the next level of a thing that isn't shown here.</summary>
    internal void Buy(ItemUpgradeHandlde item)
    {
        _itemUpgrade = item;
        OnClickUpgradeButton();
        _itemUpgrade = null;
    }

    /// <summary>Buys the next level: it is there at once, or it is ordered.</summary>
    public void OnClickUpgradeButton()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (_itemUpgrade is not { IsLocked: false, IsFull: false } item || Deliveries.TimeLeft(Restaurant, item.id) != null) return;
        ByteBrewTracking.TrackClickUpgradeItem(item.id, item.Level + 1);
        var next = item.Next;
        var (coins, gems) = PriceOf(next);
        if (!HasGems(gems)) return;
        if (next.TimeWait == 0)
        {
            UpgradeRes(coins, gems);
            return;
        }
        AddCoinsGem(coins, gems);
        Deliveries.Order(Restaurant, item.id, next);
        item.OnSetItemData();
        if (GameObject.ActiveSelf) Refresh();
    }

    /// <summary>Pays for the next level of the thing shown and puts it into the kitchen.</summary>
    public void UpgradeRes(int _coinUp, int _gemup)
    {
        if (_itemUpgrade is not { } item || GameConstan.GetCoin() < _coinUp || GameConstan.GetGem() < _gemup) return;
        AddCoinsGem(_coinUp, _gemup);
        ManageUpgrade.UpgradeRes(item.id, Restaurant);
        AudioManage.instance.PlayButtonUpgrade();
        if (Tracked.Contains(Restaurant)) Tracking(_coinUp, _gemup);
        UpgradeController.Instance?.UpdateItem(item.id);
        // The button of this window lies over prices, and whoever means another price needs longer to get there.
        if (GameObject.ActiveSelf) UpgradeController.Instance?.LstItemUpgrade.ForEach(static tile => tile.LetGo(DoubleTapTime));
        PopupExit.Hide(GameObject);
    }

    /// <summary>Gives coins for a video, a few times a day.</summary>
    public void WatchAds()
    {
        AudioManage.instance.PlayButtonNormalClick();
        VideoOffer.Watch("Rw_Ads_Convert", "Ads_ConvertUpgrade", RewardAds);
    }

    // Another window over this one may have brought something.
    protected override void OnFrame()
    {
        if (btnUpgrade.GameObject.ActiveInHierarchy && owned != Owned && _itemUpgrade is { } item) ShowPrice(item.Next, true);
    }

    private (int Coins, int Gems) PriceOf(ItemUpgrade next)
    {
        var coinsPerGem = ConnectDB.GetGemRestConvert(Restaurant);
        var missing = Math.Max(0, next.PriceCoin - GameConstan.GetCoin());
        return (next.PriceCoin - missing, next.PriceGem + (missing + coinsPerGem - 1) / coinsPerGem);
    }

    // Says when there are too few gems, and offers more.
    private bool HasGems(int gems)
    {
        if (GameConstan.GetGem() < gems) txtEnoughCoins.Text = GemsMissing(gems);
        return UIController.HasGems(gems);
    }

    private static string GemsMissing(int gems) => $"{Localization.Translate("Upgrade/NotEnoughGems")} ({GameConstan.GetGem()}/{gems})";

    private void AddCoinsGem(int _coins, int _gems)
    {
        var detail = $"Res_{Restaurant}_Item_{IDItem}";
        GameSetting.AddScoreDailyTask(DailyTaskId.Upgrades, 1);
        GameConstan.AddCoin(Source, "spent", detail, -_coins, false);
        GameConstan.AddGem(Source, "spent", detail, -_gems, false);
        GameSetting.AddScoreDailyTask(DailyTaskId.CoinsForUpgrades, _coins);
        RewardFlight.RefreshCounters();
        MoreTutorialBase.NoticeUpgrade();
    }

    private void ShowPrice(ItemUpgrade next, bool isForSale)
    {
        btnUpgrade.GameObject.SetActive(isForSale);
        var (coins, gems) = PriceOf(next);
        owned = Owned;
        var lacksCoins = coins < next.PriceCoin;
        var isShort = isForSale && (lacksCoins || owned.Gems < gems);
        GameSetting.ChangeUICoin(imgCoins);
        (txtCoins.Text, txtGems.Text) = ($"{coins}", $"{gems}");
        ObjGems.SetActive(gems > 0);
        ObjCoins.AnchoredPosition = ObjCoins.AnchoredPosition with { X = gems > 0 ? -58 : 0 };
        txtEnoughCoins.GameObject.SetActive(isShort);
        txtEnoughCoins.Text = lacksCoins
            ? $"{Localization.Translate("Upgrade/NotEnoughCoins")} ({owned.Coins}/{next.PriceCoin})"
            : GemsMissing(gems);
        var isOffered = isShort && FreeCoins.IsOpen;
        btnWatchAds.GameObject.SetActive(isOffered);
        btnWatchAds.LabelOf().Text = $"+{FreeCoins.Terms.Reward}";
        btnUpgrade.GameObject.AnchoredPosition = btnUpgrade.GameObject.AnchoredPosition with { X = isOffered ? -ButtonDistance : 0 };
    }

    // The coins are the player's as soon as the video was seen, whatever is open by then.
    private void RewardAds()
    {
        var coins = FreeCoins.Terms.Reward;
        if (GameSetting.STATUSGAME == STATUSGAME.SceneMap) VideoOffer.CountForTasks();
        FreeCoins.Use();
        GameConstan.AddCoin("ADS_CONVERT", "earned", $"Upgrade_Res{Restaurant}", coins, false);
        SetUIBlur(false);
        BoxReward2020.Present([(REWARD_TYPE.Coins, coins)], () =>
        {
            SetUIBlur(true);
            Refresh();
        });
    }

    private void Tracking(int coinup, int gemup)
    {
        var (coins, gems, level) = (GameConstan.GetCoin(), GameConstan.GetGem(), GameSetting.Num_LevelsTmp);
        if (level == 0) GameSetting.SetLevelStartEndGroup(0);
        var played = level == 0
            ? $"Res{GameSetting.IDResTracking}_{StarsOf(GameSetting.LevelFindKey)}_{GameSetting.LevelFindKey}"
            : $"Res{Restaurant}_{StarsOf(level) + 1}_{level}";
        var name = ConnectDB.GetUpgradeRes(Restaurant)[IDItem][0].NameItem;
        MyFirebaseTracking.SpenCurrencyUpgrade(
            played, $"Res{Restaurant}Item{IDItem}_{name}", coins + coinup, -coinup, coins, gems + gemup, -gemup, gems, $"{DataLoginUtils.SyncUserId}",
            GameSetting.isUserTest);
    }

    private static int StarsOf(int level) => DataManager.GetInstance().GetLevelStage(GameSetting.IDWorldMap, level);
}

namespace Talmoria.Gallery;

/// <summary>Popups of the popup framework with something in them.</summary>
internal static class PopupExamples
{
    [Example(typeof(UIWarningHandle), "Above")]
    private static void Above(GameObject toast) => Warn(toast, 3, 105);

    [Example(typeof(UIWarningHandle), "Below")]
    private static void Below(GameObject toast) => Warn(toast, 2, -105);

    [Example(typeof(Message), "Damaged save")]
    private static void Trouble(GameObject message) => message.Get<Message>()!.Tell("Storage/Title", "Storage/Damaged");

    [Example(TipText.Path, "Message")]
    private static void Tip(GameObject tip) => tip.Get<TipText>()!.Init(tip.Parent, TipDirection.Up, "Setting/Thanks");

    [Example(TipText.ErrorPath, "Error")]
    private static void SocialTip(GameObject tip) => tip.Get<TipText>()!.Init(tip.Parent, TipDirection.Up, "Social/UNEXPECTED_ERROR_MSG");

    [Example(typeof(UIInstructionHandle), "Three things")]
    private static void Recipe(GameObject panel)
    {
        panel.SetActive(true);
        panel.Get<UIInstructionHandle>()!.OnSetInstruction("dish/burger", ["dish/fries", "dish/ham", "dish/eggs"]);
        panel.Get<UIInstructionHandle>()!.OnMoveOut();
    }

    [Example(typeof(MiniTopbar), "Everything")]
    private static void Strip(GameObject strip) => strip.Get<MiniTopbar>()!.onShow(true, true, false, true);

    [Example(ReviewRewardMSB.FoodFestPath, "Three rewards")]
    private static void Bubble(GameObject bubble)
    {
        var shown = bubble.Get<ReviewRewardMSB>()!;
        foreach (var (type, count) in new[] { (REWARD_TYPE.Coins, 200), (REWARD_TYPE.Gems, 8), (REWARD_TYPE.DoubleCoins, 2) }) shown.CreateOneItem(type, count);
    }

    [Example(typeof(UIBoostInfo), "Easy combo")]
    private static void Booster(GameObject info)
    {
        ConnectDB.LoadInfoBosster();
        info.SetActive(true);
        info.Get<UIBoostInfo>()!.ShowInfoBoost(11);
    }

    [Example(typeof(PopupWatchAds), "Three taken")]
    private static void Tickets(GameObject popup)
    {
        StoredSettings.SetText("DayLogin", GameSetting.ConvertTimeToString(TimeUtils.StableServerTime));
        StoredSettings.SetInt("CountWatchAdsReward", 3);
    }

    [Example(typeof(ThankUpdateVersion), "Gift")]
    private static void Thanks(GameObject popup) => ConnectDB.LoadThanksUpdate();

    [Example(typeof(PopupWatchVideo), "Gems")]
    private static void Video(GameObject popup)
    {
        GameSetting.MaxWatchAds = 3;
        popup.Get<PopupWatchVideo>()!.HasGems = true;
    }

    [Example(typeof(MorgameManage), "Four games")]
    private static void Games(GameObject popup)
    {
        GameSetting.LstAppName = ["Soup Rush", "Noodle Night", "Bäckerei am Meer", "雪のカフェ"];
        GameSetting.LstLinkGoodglePlay = [.. GameSetting.LstAppName.Select(static _ => "https://example.org/")];
    }

    [Example(typeof(LoadingNew), "To the fourth restaurant")]
    private static void Way(GameObject cover) => GameSetting.GoTo(1, 4);

    [Example(typeof(MorgameManage), "None")]
    private static void NoGames(GameObject popup) => GameSetting.LstAppName = [];

    [Example(typeof(UIComingSoonHandle), "With a page")]
    private static void News(GameObject popup) => StoredSettings.SetText("WEB_SITE", "https://example.org");

    [Example(typeof(BackpackController), "Some boosters")]
    private static void Boosters(GameObject popup)
    {
        foreach (var booster in new[] { BOOST_TYPE.BOOST1, BOOST_TYPE.BOOST3, BOOST_TYPE.BOOST5, BOOST_TYPE.BOOST7, BOOST_TYPE.BOOST9, BOOST_TYPE.BOOST11, BOOST_TYPE.BOOST26 })
        {
            DataManager.GetInstance().m_DataCurrency.AddBooster(booster, 3, "", "");
        }
    }

    private static void Warn(GameObject toast, int type, float height)
    {
        toast.SetActive(true);
        toast.Get<UIWarningHandle>()!.ShowWarning(type, toast.Parent!, Localization.Translate("Social/UNEXPECTED_ERROR_MSG"), new Vector2(0, height), 60);
    }
}

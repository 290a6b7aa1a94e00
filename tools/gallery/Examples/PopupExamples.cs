namespace Talmoria.Gallery;

/// <summary>Popups of the popup framework with something in them.</summary>
internal static class PopupExamples
{
    [Example("Prefabs/UIWarning", "Above")]
    private static void Above(GameObject toast) => Warn(toast, 3, 105);

    [Example("Prefabs/UIWarning", "Below")]
    private static void Below(GameObject toast) => Warn(toast, 2, -105);

    [Example("Prefab/Social/UITips", "Message")]
    private static void Tip(GameObject tip) => tip.Get<TipText>()!.Init(tip.Parent, TipDirection.Up, "Setting/Thanks");

    [Example("Prefab/Social/UITipsSocial", "Error")]
    private static void SocialTip(GameObject tip) => tip.Get<TipText>()!.Init(tip.Parent, TipDirection.Up, "Social/UNEXPECTED_ERROR_MSG");

    [Example("UI/Gameplay/Instruction", "Three things")]
    private static void Recipe(GameObject panel)
    {
        panel.SetActive(true);
        panel.Get<UIInstructionHandle>()!.OnSetInstruction("food/burger", ["food/bread_roll", "food/cheese", "food/tomato"]);
        panel.Get<UIInstructionHandle>()!.OnMoveOut();
    }

    [Example("Prefabs/MiniTopbar", "Everything")]
    private static void Strip(GameObject strip) => strip.Get<MiniTopbar>()!.onShow(true, true, false, true);

    [Example("Prefabs/ReviewRewardFoodFest", "Three rewards")]
    private static void Bubble(GameObject bubble)
    {
        var shown = bubble.Get<ReviewRewardMSB>()!;
        foreach (var (type, count) in new[] { (REWARD_TYPE.Coins, 200), (REWARD_TYPE.Gems, 8), (REWARD_TYPE.DoubleCoins, 2) }) shown.CreateOneItem(type, count);
    }

    [Example("UI/Gameplay/BoostInfo", "Easy combo")]
    private static void Booster(GameObject info)
    {
        ConnectDB.LoadInfoBosster();
        info.SetActive(true);
        info.Get<UIBoostInfo>()!.ShowInfoBoost(11);
    }

    [Example("Prefabs/PopupWatchAds", "Three taken")]
    private static void Tickets(GameObject popup) => StoredSettings.SetInt("CountWatchAdsReward", 3);

    [Example("Prefabs/ThankUpdate", "Gift")]
    private static void Thanks(GameObject popup) => ConnectDB.LoadThanksUpdate();

    [Example("Prefabs/PopupWatchVideo", "Gems")]
    private static void Video(GameObject popup)
    {
        GameSetting.MaxWatchAds = 3;
        popup.Get<PopupWatchVideo>()!.HasGems = true;
    }

    [Example("Prefabs/Backpack", "Some boosters")]
    private static void Boosters(GameObject popup)
    {
        foreach (var booster in new[] { BOOST_TYPE.BOOST1, BOOST_TYPE.BOOST3, BOOST_TYPE.BOOST5, BOOST_TYPE.BOOST7, BOOST_TYPE.BOOST9, BOOST_TYPE.BOOST11, BOOST_TYPE.BOOST26 }) DataManager.GetInstance().m_DataCurrency.AddBooster(booster, 3, "", "");
    }

    private static void Warn(GameObject toast, int type, float height)
    {
        toast.SetActive(true);
        toast.Get<UIWarningHandle>()!.ShowWarning(type, toast.Parent!, Localization.Translate("Social/UNEXPECTED_ERROR_MSG"), new Vector2(0, height), 60);
    }
}

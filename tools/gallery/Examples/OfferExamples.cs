namespace Talmoria.Gallery;

/// <summary>Offers as players meet them.</summary>
internal static class OfferExamples
{
    [Example(typeof(IAPStaterPack), "With time")]
    private static void StarterPack(GameObject popup)
    {
        GameData.OnSetLevelUnlock(1, 10);
        IAPStaterPack.Begin();
    }

    [Example(typeof(IAPStarterKit), "One taken")]
    private static void StarterKit(GameObject _) => Helping.NoteTaken("IAP_StarterKit1");

    [Example(typeof(IAPSpinPackController), "One taken")]
    private static void SpinPack(GameObject _) => Helping.NoteTaken("LUCKY_WHEEL_PACK_01");

    [Example(typeof(IAPLimitedOffer), "Taken")]
    private static void LimitedOffer(GameObject _) => Helping.NoteTaken("LIMITED_OFFER");

    [Example(typeof(IAPWelcomePack), "Third restaurant")]
    private static void WelcomePack(GameObject popup) => GameData.OnSetLevelUnlock(1, 35);

    [Example(typeof(FeaturePackController), "Fourth pack")]
    private static void FeaturePack(GameObject popup)
    {
        GameData.OnSetLevelUnlock(1, 30);
        StoredSettings.SetInt("IDPack", 4);
        FeaturePackController.Begin();
    }

    [Example(typeof(DailyOfferController), "One pack taken")]
    private static void DailyOffer(GameObject popup)
    {
        DailyOfferController.CheckDay();
        StoredSettings.SetText("BuyPackUpgrade", "[2]");
        StoredSettings.SetInt("CountAds", 1);
    }

    [Example(typeof(FlashSaleManager), "After a loss")]
    private static void AfterLoss(GameObject popup) => FlashSaleManager.TypeLose = 4;

    [Example(typeof(FlashSaleManager), "Question")]
    private static void FlashSale(GameObject popup)
    {
        popup.SetActive(true);
        popup.Get<FlashSaleManager>()!.ShowPopupWarning();
    }

    [Example(typeof(HelperPack), "Patience")]
    private static void HelperPack(GameObject popup) => StoredSettings.SetInt("Helper", 4);

    [Example(typeof(GroupRewardIAP), "Master pack")]
    private static void GroupReward(GameObject popup) => popup.Get<GroupRewardIAP>()!.setValue(PACK_IAP.COMBO_PACK4);
}

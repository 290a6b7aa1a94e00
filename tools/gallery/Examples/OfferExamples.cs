namespace Talmoria.Gallery;

/// <summary>Offers as players meet them.</summary>
internal static class OfferExamples
{
    [Example("Prefab/IAPPopup/IAPStaterPack", "With time")]
    private static void StarterPack(GameObject popup)
    {
        GameData.OnSetLevelUnlock(1, 10);
        IAPStaterPack.Begin();
    }

    [Example("Prefab/IAPPopup/IAPWelcomePack", "Third restaurant")]
    private static void WelcomePack(GameObject popup) => GameData.OnSetLevelUnlock(1, 35);

    [Example("Prefab/IAPPopup/FeaturePack", "Fourth pack")]
    private static void FeaturePack(GameObject popup)
    {
        GameData.OnSetLevelUnlock(1, 30);
        StoredSettings.SetInt("IDPack", 4);
        FeaturePackController.Begin();
    }

    [Example("Prefabs/DailyOffer", "One pack taken")]
    private static void DailyOffer(GameObject popup)
    {
        DailyOfferController.CheckDay();
        StoredSettings.SetText("BuyPackUpgrade", "[2]");
        StoredSettings.SetInt("CountAds", 1);
    }

    [Example("Prefab/FlashSale", "After a loss")]
    private static void AfterLoss(GameObject popup) => FlashSaleManager.TypeLose = 4;

    [Example("Prefab/FlashSale", "Question")]
    private static void FlashSale(GameObject popup)
    {
        popup.SetActive(true);
        popup.Get<FlashSaleManager>()!.ShowPopupWarning();
    }

    [Example("Prefabs/HelperPack", "Patience")]
    private static void HelperPack(GameObject popup) => StoredSettings.SetInt("Helper", 4);

    [Example("Prefabs/GroupRewardIAP", "Master pack")]
    private static void GroupReward(GameObject popup) => popup.Get<GroupRewardIAP>()!.setValue(PACK_IAP.COMBO_PACK4);
}

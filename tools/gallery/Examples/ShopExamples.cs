namespace Talmoria.Gallery;

/// <summary>The shop and the exchanges as players meet them.</summary>
internal static class ShopExamples
{
    [Example(typeof(ShopController), "Gems")]
    private static void Gems(GameObject shop) => Open(shop, TAB_IAP.GEM);

    [Example(typeof(ShopController), "Packs")]
    private static void Packs(GameObject shop) => Open(shop, TAB_IAP.BUNDLES);

    [Example(typeof(ShopController), "Gems taken today")]
    private static void TakenGems(GameObject shop)
    {
        foreach (var pack in new[] { 2, 3, 5 }) Helping.NoteTaken(ItemShopGem.NameOf(pack));
        Open(shop, TAB_IAP.GEM);
    }

    [Example(typeof(ShopController), "Packs taken today")]
    private static void TakenPacks(GameObject shop)
    {
        foreach (var pack in new[] { "PRO_PACK", "MASTER_PACK", "APPRENTICE_PACK" }) Helping.NoteTaken(pack);
        Open(shop, TAB_IAP.BUNDLES);
    }

    [Example(typeof(ShopController), "Packs, with ads between levels")]
    private static void PacksWithAds(GameObject shop)
    {
        GameSetting.showNoAds = true;
        Open(shop, TAB_IAP.BUNDLES);
    }

    [Example(typeof(ShopController), "Boosters")]
    private static void Boosters(GameObject shop)
    {
        ConnectDB.LoadInfoBosster();
        GameData.OnSetLevelUnlock(1, 21);
        Open(shop, TAB_IAP.BOOST);
    }

    [Example(typeof(ShopController), "With its lesson")]
    private static void Taught(GameObject shop)
    {
        ConnectDB.LoadInfoBosster();
        GameData.OnSetLevelUnlock(1, 8);
        Open(shop, TAB_IAP.BOOST);
        var (overlay, gift) = (TutorialManage.AddTo(shop.Parent!), shop.Get<ShopController>()!.itemShopBoost[0].Buy);
        overlay.Take(shop.Add<PlaySmoke>());
        // She speaks when the window has opened.
        shop.Get<ShopController>()!.Delay(
            () => overlay.SetTarget(gift, null, true).SetConversation(new Vector2(0, -245), Localization.Translate("Tut/Shop_2"), false, about: gift), 0.6f);
    }

    [Example(typeof(BoostShopController), "Level 21")]
    private static void BoostersAlone(GameObject shop)
    {
        ConnectDB.LoadInfoBosster();
        GameData.OnSetLevelUnlock(1, 21);
    }

    [Example(typeof(ShopAI), "Twelve missing")]
    private static void Missing(GameObject popup)
    {
        GameSetting.STATUSGAME = STATUSGAME.SceneMap;
        popup.SetActive(true);
        popup.Get<ShopAI>()!.OpenWith(12);
    }

    [Example(typeof(ShopAI), "All taken but one")]
    private static void AllTaken(GameObject popup)
    {
        popup.Destroy();
        for (var pack = 1; pack < 8; pack++) Helping.NoteTaken(ItemShopGem.NameOf(pack));
        GameSetting.STATUSGAME = STATUSGAME.SceneMap;
        UIController.Instance!.InitShopAI(12);
    }

    [Example(typeof(ConvertCoinToGem), "Some coins")]
    private static void Convert(GameObject popup)
    {
        GameSetting.GoTo(1, 1);
        popup.SetActive(true);
        popup.Get<ConvertCoinToGem>()!.OpenWith(350, 1);
    }

    [Example(typeof(PiggyBankManage), "Can be opened")]
    private static void Piggy(GameObject popup) => Fill(35);

    [Example(typeof(PiggyBankManage), "Full")]
    private static void FullPiggy(GameObject popup) => Fill(50);

    private static void Open(GameObject shop, TAB_IAP tab)
    {
        shop.SetActive(true);
        shop.Get<ShopController>()!.OnShowShop(tab);
    }

    private static void Fill(int gems)
    {
        GameData.OnSetLevelUnlock(1, 20);
        PiggyBankManage.CheckPiggyData();
        StoredSettings.SetInt("GEM_COLLECT01", gems);
    }
}

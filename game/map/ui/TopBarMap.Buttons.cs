namespace Talmoria;

public sealed partial class TopBarMap
{
    public void ShowSetting()
    {
        AudioManage.instance.PlayButtonClick();
        UIController.Instance?.InitSetting();
    }

    /// <summary>Offers hearts, unless there is room for none.</summary>
    public void BuyHeart()
    {
        if (GameConstan.GetHeart() >= GameConstan.maxHeart || GameSetting.CheckImmortalHeart() || DownloadBundleMap.Instance != null) return;
        AudioManage.instance.PlayButtonClick();
        UIController.Instance?.InitPopupHeart();
    }

    /// <summary>Leads from the coins to the shop's packs.</summary>
    public void BuyGems() => BuyIn(TAB_IAP.BUNDLES);

    /// <summary>Leads from the gems to the shop's gems.</summary>
    public void BuyGemsOnSelect() => BuyIn(TAB_IAP.GEM);

    public void ShowTutKey()
    {
        if (CanExplain()) UIController.Instance?.InitPopupTutKey();
    }

    public void ShowTutCard()
    {
        if (CanExplain()) UIController.Instance?.InitPopupTutCard();
    }

    private static bool CanExplain()
    {
        if (GameSetting.STATUSGAME != STATUSGAME.SceneMap || DownloadBundleMap.Instance != null) return false;
        AudioManage.instance.PlayButtonClick();
        return true;
    }

    private static void BuyIn(TAB_IAP tab)
    {
        ShowShop(tab);
        GameSetting.OnLogEvent("Click_ShowShop", "1");
    }

    private static void ShowShop() => ShowShop(TAB_IAP.BUNDLES);

    // A mission's looks come first from the moment at which its card sets out.
    private static void ShowShop(TAB_IAP tab)
    {
        if (DownloadBundleMap.Instance != null || MissionController.Instance is { FlyingCard: true } || SelectOptionController.Instance != null) return;
        AudioManage.instance.PlayButtonClick();
        UIController.Instance?.InitPopupShop(tab);
    }
}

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

    public void BuyGems() => OpenShop(TAB_IAP.BUNDLES);

    public void BuyCoins() => OpenShop(TAB_IAP.BUNDLES);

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

    private static void OpenShop(TAB_IAP tab)
    {
        if (DownloadBundleMap.Instance != null) return;
        AudioManage.instance.PlayButtonClick();
        UIController.Instance?.InitPopupShop(tab);
    }
}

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

    /// <summary>Leads from the coins and gems to the shop.</summary>
    public void BuyGems()
    {
        ShowShop();
        GameSetting.OnLogEvent("Click_ShowShop", "1");
    }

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

    private static void ShowShop()
    {
        if (DownloadBundleMap.Instance != null) return;
        AudioManage.instance.PlayButtonClick();
        UIController.Instance?.InitPopupShop(TAB_IAP.BUNDLES);
    }
}

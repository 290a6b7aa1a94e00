using System.Diagnostics.CodeAnalysis;

namespace Talmoria;

// The popups of which there is one at a time, or one in a scene.
public sealed partial class UIController
{
    private const string ShopPath = "Prefabs/Shop";
    private const float ShopIsGone = 0.2f;

    private readonly Dictionary<string, GameObject> kept = [];

    public void InitDailyBonus() => OpenUnlessOpen("Prefabs/DailyBonus");

    public void InitPopupLeaderBroad() => OpenUnlessOpen("Prefab/EventLeaderBoard");

    public void InitFoodFest() => ShowAgain("Prefabs/FoodFest");

    public void InitSpinWheelPack() => ShowAgain("Prefab/IAPPopup/IAPSpinPack");

    public void InitBonusPass() => ShowAgain("BonusPass");

    public void InitSSP() => ShowAgain("SeasonPass");

    public void OnShowUpgrade() => ShowAgain("Prefabs/UIUpgrade", _upgradeController);

    public void InitLevelScreen() => _objLevelScreen?.GameObject.SetActive(true);

    /// <summary>Opens the shop with a tab in front; without its effects when the second argument is false.</summary>
    public void InitPopupShop(TAB_IAP tabIAP, bool offEF = true)
    {
        OpenUnlessOpen(ShopPath);
        Give(kept[ShopPath], (tabIAP, offEF));
    }

    /// <summary>Opens the offer without ads as soon as no shop is open any more.</summary>
    public void InitIAPAds() => StartRoutine(OpenAfterShop());

    private IEnumerator<Wait> OpenAfterShop()
    {
        yield return Wait.Until(() => !IsKept(ShopPath, out _));
        yield return Wait.Seconds(ShopIsGone);
        Open("Prefabs/IAPAds");
    }

    private void OpenUnlessOpen(string path)
    {
        if (!IsKept(path, out _)) kept[path] = Open(path);
    }

    private void ShowAgain(string path, PopupBase? placed = null)
    {
        if (Alive(placed)) kept[path] = placed.GameObject;
        if (!IsKept(path, out var popup)) kept[path] = popup = Create(path);
        popup.SetActive(true);
    }

    private bool IsKept(string path, [NotNullWhen(true)] out GameObject? popup) => kept.TryGetValue(path, out popup) && Alive(popup);
}

namespace Talmoria;

// The popups of which there is one at a time, or one in a scene.
public sealed partial class UIController
{
    private const float ShopIsGone = 0.2f;

    private readonly Dictionary<Type, Component> kept = [];

    public void InitDailyBonus() => OpenUnlessOpen<DailyBonusController>();

    public void InitPopupLeaderBroad() => OpenUnlessOpen<EventLeaderboard>();

    public void InitFoodFest() => ShowAgain<FoodFestController>();

    public void InitSpinWheelPack() => ShowAgain<IAPSpinPackController>();

    public void InitBonusPass() => ShowAgain<BonusPassController>();

    public void InitSSP() => ShowAgain<SeasonPassControl>();

    /// <summary>Opens a kitchen's upgrades; without a number those of the restaurant in which the player is.</summary>
    public void OnShowUpgrade(int? restaurant = null) => ShowAgain(_upgradeController, screen => screen.Restaurant = restaurant ?? GameSetting.IDRestaurant);

    public void InitLevelScreen() => _objLevelScreen?.GameObject.SetActive(true);

    /// <summary>Opens the shop with a tab in front; without its effects when the second argument is false.</summary>
    public void InitPopupShop(TAB_IAP tabIAP, bool offEF = true) => OpenUnlessOpen<ShopController>().OpenWith(tabIAP, offEF);

    /// <summary>Offers gems for a video once the shop has gone, unless something else has begun since.</summary>
    public void InitIAPAds() => StartRoutine(OpenAfterShop());

    private IEnumerator<Wait> OpenAfterShop()
    {
        yield return Wait.Until(() => Kept<ShopController>() == null);
        yield return Wait.Seconds(ShopIsGone);
        yield return Wait.Until(static () => !MapCourse.IsQuiet || !MapCourse.IsAiming);
        if (MapCourse.IsQuiet) Open<IAPAds>();
    }

    private T OpenUnlessOpen<T>() where T : Component
    {
        var popup = Kept<T>() ?? Open<T>();
        kept[typeof(T)] = popup;
        return popup;
    }

    private void ShowAgain<T>(T? placed = null, Action<T>? fill = null) where T : Component
    {
        var popup = Alive(placed) ? placed : Kept<T>() ?? Templates.Create<T>(_parent);
        kept[typeof(T)] = popup;
        fill?.Invoke(popup);
        popup.GameObject.SetActive(true);
    }

    private T? Kept<T>() where T : Component => kept.TryGetValue(typeof(T), out var popup) && Alive(popup) ? (T)popup : null;
}

/*
 * Serves restaurant 4 from its upgrade items, 1 to 4 for times and 5 to 14 for prices. The times
 * are fixed when LoadDataRes4 runs, through LoadFoodPrice(4), and are 0 after the reset until
 * then. Prices are looked up at each reading, so after an upgrade they can be newer than the
 * times.
 */
namespace Talmoria;

// The times and prices of restaurant 4, as its kitchen is upgraded.
public static partial class Common
{
    public static float Res4_TimeCookCoffee { get; set; }
    public static float Res4_TimeCookBurger { get; set; }
    public static float Res4_TimeBurntBurger { get; set; }
    public static float Res4_TimeCookHotdog { get; set; }
    public static float Res4_TimeBurntHotdog { get; set; }
    public static float Res4_TimeCookPotato { get; set; }

    public static int Res4_CoffeePrice => Price(4, 5);
    public static int Res4_BunBurgerPrice => Price(4, 6);
    public static int Res4_MeatPrice => Price(4, 7);
    public static int Res4_TomatoPrice => Price(4, 8);
    /// <summary>
    /// Items 9 and 12 are upgraded apart from each other, so VegeB and VegeH can differ in price.
    /// </summary>
    public static int Res4_VegeB_Price => Price(4, 9);
    public static int Res4_BunHotdogPrice => Price(4, 10);
    public static int Res4_HotdogPrice => Price(4, 11);
    public static int Res4_VegeH_Price => Price(4, 12);
    public static int Res4_TuongPrice => Price(4, 13);
    public static int Res4_PotatoPrice => Price(4, 14);

    public static void LoadDataRes4()
    {
        Res4_TimeCookCoffee = TimeOf(4, 1, nameof(Res4_TimeCookCoffee));
        Res4_TimeCookBurger = TimeOf(4, 2, nameof(Res4_TimeCookBurger));
        Res4_TimeBurntBurger = BurnTimeOf(4, 2, nameof(Res4_TimeBurntBurger));
        Res4_TimeCookHotdog = TimeOf(4, 3, nameof(Res4_TimeCookHotdog));
        Res4_TimeBurntHotdog = BurnTimeOf(4, 3, nameof(Res4_TimeBurntHotdog));
        Res4_TimeCookPotato = TimeOf(4, 4, nameof(Res4_TimeCookPotato));
        // The item number here must match the one in the property, or the stored copy would be the
        // price of another food.
        StorePrice(4, 5, nameof(Res4_CoffeePrice));
        StorePrice(4, 6, nameof(Res4_BunBurgerPrice));
        StorePrice(4, 7, nameof(Res4_MeatPrice));
        StorePrice(4, 8, nameof(Res4_TomatoPrice));
        StorePrice(4, 9, nameof(Res4_VegeB_Price));
        StorePrice(4, 10, nameof(Res4_BunHotdogPrice));
        StorePrice(4, 11, nameof(Res4_HotdogPrice));
        StorePrice(4, 12, nameof(Res4_VegeH_Price));
        StorePrice(4, 13, nameof(Res4_TuongPrice));
        StorePrice(4, 14, nameof(Res4_PotatoPrice));
    }

    /// <summary>
    /// With foods of 8, 5 and 3 a dish costs 16, or 32 with double coins; a dish without foods
    /// costs 0.
    /// </summary>
    public static int GetPriceRes4(int idFood) => Paid(PriceOfDish(4, idFood));

    [OnGameStart]
    private static void ResetRes4()
    {
        Res4_TimeCookCoffee = Res4_TimeCookBurger = Res4_TimeBurntBurger = Res4_TimeCookHotdog = 0;
        Res4_TimeBurntHotdog = Res4_TimeCookPotato = 0;
    }
}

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

    public static int Res4_CoffeePrice { get; set; }
    public static int Res4_BunBurgerPrice { get; set; }
    public static int Res4_MeatPrice { get; set; }
    public static int Res4_TomatoPrice { get; set; }
    public static int Res4_VegeB_Price { get; set; }
    public static int Res4_BunHotdogPrice { get; set; }
    public static int Res4_HotdogPrice { get; set; }
    public static int Res4_VegeH_Price { get; set; }
    public static int Res4_TuongPrice { get; set; }
    public static int Res4_PotatoPrice { get; set; }

    public static void LoadDataRes4()
    {
        Res4_TimeCookCoffee = TimeOf(4, 1, nameof(Res4_TimeCookCoffee));
        Res4_TimeCookBurger = TimeOf(4, 2, nameof(Res4_TimeCookBurger));
        Res4_TimeBurntBurger = BurnTimeOf(4, 2, nameof(Res4_TimeBurntBurger));
        Res4_TimeCookHotdog = TimeOf(4, 3, nameof(Res4_TimeCookHotdog));
        Res4_TimeBurntHotdog = BurnTimeOf(4, 3, nameof(Res4_TimeBurntHotdog));
        Res4_TimeCookPotato = TimeOf(4, 4, nameof(Res4_TimeCookPotato));
        Res4_CoffeePrice = PriceOf(4, 5, nameof(Res4_CoffeePrice));
        Res4_BunBurgerPrice = PriceOf(4, 6, nameof(Res4_BunBurgerPrice));
        Res4_MeatPrice = PriceOf(4, 7, nameof(Res4_MeatPrice));
        Res4_TomatoPrice = PriceOf(4, 8, nameof(Res4_TomatoPrice));
        Res4_VegeB_Price = PriceOf(4, 9, nameof(Res4_VegeB_Price));
        Res4_BunHotdogPrice = PriceOf(4, 10, nameof(Res4_BunHotdogPrice));
        Res4_HotdogPrice = PriceOf(4, 11, nameof(Res4_HotdogPrice));
        Res4_VegeH_Price = PriceOf(4, 12, nameof(Res4_VegeH_Price));
        Res4_TuongPrice = PriceOf(4, 13, nameof(Res4_TuongPrice));
        Res4_PotatoPrice = PriceOf(4, 14, nameof(Res4_PotatoPrice));
    }

    public static int GetPriceRes4(int idFood) => Paid(idFood switch
    {
        1 => Res4_CoffeePrice,
        2 => Res4_BunBurgerPrice + Res4_MeatPrice,
        3 => Res4_BunBurgerPrice + Res4_MeatPrice + Res4_VegeB_Price,
        4 => Res4_BunBurgerPrice + Res4_MeatPrice + Res4_TomatoPrice,
        5 => Res4_BunBurgerPrice + Res4_MeatPrice + Res4_VegeB_Price + Res4_TomatoPrice,
        6 => Res4_BunHotdogPrice + Res4_HotdogPrice,
        7 => Res4_BunHotdogPrice + Res4_HotdogPrice + Res4_VegeH_Price,
        8 => Res4_BunHotdogPrice + Res4_HotdogPrice + Res4_TuongPrice,
        9 => Res4_BunHotdogPrice + Res4_HotdogPrice + Res4_VegeH_Price + Res4_TuongPrice,
        10 => Res4_PotatoPrice,
        _ => Unpriced(idFood),
    });

    [OnGameStart]
    private static void ResetRes4()
    {
        Res4_TimeCookCoffee = Res4_TimeCookBurger = Res4_TimeBurntBurger = Res4_TimeCookHotdog = 0;
        Res4_TimeBurntHotdog = Res4_TimeCookPotato = 0;
        Res4_CoffeePrice = Res4_BunBurgerPrice = Res4_MeatPrice = Res4_TomatoPrice = 0;
        Res4_VegeB_Price = Res4_BunHotdogPrice = Res4_HotdogPrice = Res4_VegeH_Price = 0;
        Res4_TuongPrice = Res4_PotatoPrice = 0;
    }
}

namespace Talmoria;

// The times and prices of restaurant 7, as its kitchen is upgraded.
public static partial class Common
{
    public static float Res7_TimeCookJuice { get; set; }
    public static float Res7_TimeCookMeat { get; set; }
    public static float Res7_TimeBurntMeat { get; set; }
    public static float Res7_TimeCookRedCabbage { get; set; }
    public static float Res7_TimeBurntRedCabbage { get; set; }
    public static float Res7_TimeCookFruit { get; set; }
    public static float Res7_TimeCookBread { get; set; }

    public static int Res7_JuicePrice { get; set; }
    public static int Res7_MeatPrice { get; set; }
    public static int Res7_RedCabbagePrice { get; set; }
    public static int Res7_BroccoliPrice { get; set; }
    public static int Res7_DumplingsPrice { get; set; }
    public static int Res7_FruitPrice { get; set; }
    public static int Res7_BreadPrice { get; set; }
    public static int Res7_SausagePrice { get; set; }
    public static int Res7_CheesePrice { get; set; }

    public static void LoadDataRes7()
    {
        Res7_TimeCookJuice = TimeOf(7, 1, nameof(Res7_TimeCookJuice));
        Res7_TimeCookMeat = TimeOf(7, 2, nameof(Res7_TimeCookMeat));
        Res7_TimeBurntMeat = BurnTimeOf(7, 2, nameof(Res7_TimeBurntMeat));
        Res7_TimeCookRedCabbage = TimeOf(7, 3, nameof(Res7_TimeCookRedCabbage));
        Res7_TimeBurntRedCabbage = BurnTimeOf(7, 3, nameof(Res7_TimeBurntRedCabbage));
        Res7_TimeCookFruit = TimeOf(7, 4, nameof(Res7_TimeCookFruit));
        Res7_TimeCookBread = TimeOf(7, 5, nameof(Res7_TimeCookBread));
        Res7_JuicePrice = PriceOf(7, 8, nameof(Res7_JuicePrice));
        Res7_MeatPrice = PriceOf(7, 9, nameof(Res7_MeatPrice));
        Res7_RedCabbagePrice = PriceOf(7, 10, nameof(Res7_RedCabbagePrice));
        Res7_BroccoliPrice = PriceOf(7, 11, nameof(Res7_BroccoliPrice));
        Res7_DumplingsPrice = PriceOf(7, 12, nameof(Res7_DumplingsPrice));
        Res7_FruitPrice = PriceOf(7, 13, nameof(Res7_FruitPrice));
        Res7_BreadPrice = PriceOf(7, 14, nameof(Res7_BreadPrice));
        Res7_SausagePrice = PriceOf(7, 15, nameof(Res7_SausagePrice));
        Res7_CheesePrice = PriceOf(7, 16, nameof(Res7_CheesePrice));
    }

    public static int GetPriceRes7(int idFood) => Paid(idFood switch
    {
        1 => Res7_JuicePrice,
        2 => Res7_FruitPrice,
        3 => Res7_MeatPrice,
        4 => Res7_MeatPrice + Res7_RedCabbagePrice,
        5 => Res7_MeatPrice + Res7_BroccoliPrice,
        6 => Res7_MeatPrice + Res7_RedCabbagePrice + Res7_BroccoliPrice,
        7 => Res7_MeatPrice + Res7_DumplingsPrice,
        8 => Res7_MeatPrice + Res7_RedCabbagePrice + Res7_DumplingsPrice,
        9 => Res7_MeatPrice + Res7_BroccoliPrice + Res7_DumplingsPrice,
        10 => Res7_MeatPrice + Res7_RedCabbagePrice + Res7_BroccoliPrice + Res7_DumplingsPrice,
        11 => Res7_BreadPrice,
        12 => Res7_BreadPrice + Res7_SausagePrice,
        13 => Res7_BreadPrice + Res7_CheesePrice,
        _ => Unpriced(idFood),
    });

    [OnGameStart]
    private static void ResetRes7()
    {
        Res7_TimeCookJuice = Res7_TimeCookMeat = Res7_TimeBurntMeat = Res7_TimeCookRedCabbage = 0;
        Res7_TimeBurntRedCabbage = Res7_TimeCookFruit = Res7_TimeCookBread = 0;
        Res7_JuicePrice = Res7_MeatPrice = Res7_RedCabbagePrice = Res7_BroccoliPrice = 0;
        Res7_DumplingsPrice = Res7_FruitPrice = Res7_BreadPrice = Res7_SausagePrice = 0;
        Res7_CheesePrice = 0;
    }
}

namespace Talmoria;

// The times and prices of restaurant 2, as its kitchen is upgraded.
public static partial class Common
{
    public static float Res2_TimeCookJuice { get; set; }
    public static float Res2_TimeCookEgg { get; set; }
    public static float Res2_TimeBurntEgg { get; set; }
    public static float Res2_TimeCookFlour { get; set; }
    public static float Res2_TimeBurntFlour { get; set; }
    public static float Res2_TimeCookBread { get; set; }

    public static int Res2_PriceJuice { get; set; }
    public static int Res2_PriceEgg { get; set; }
    public static int Res2_PriceBread { get; set; }
    public static int Res2_PriceMeat { get; set; }
    public static int Res2_PriceFlour { get; set; }
    public static int Res2_PriceSauce { get; set; }
    public static int Res2_PriceFruit { get; set; }
    public static int Res2_PriceYogurt { get; set; }

    public static void LoadDataRes2()
    {
        Res2_TimeCookJuice = TimeOf(2, 1, nameof(Res2_TimeCookJuice));
        Res2_TimeCookEgg = TimeOf(2, 2, nameof(Res2_TimeCookEgg));
        Res2_TimeBurntEgg = BurnTimeOf(2, 2, nameof(Res2_TimeBurntEgg));
        Res2_TimeCookFlour = TimeOf(2, 3, nameof(Res2_TimeCookFlour));
        Res2_TimeBurntFlour = BurnTimeOf(2, 3, nameof(Res2_TimeBurntFlour));
        Res2_TimeCookBread = TimeOf(2, 4, nameof(Res2_TimeCookBread));
        Res2_PriceJuice = PriceOf(2, 5, nameof(Res2_PriceJuice));
        Res2_PriceEgg = PriceOf(2, 6, nameof(Res2_PriceEgg));
        Res2_PriceBread = PriceOf(2, 7, nameof(Res2_PriceBread));
        Res2_PriceMeat = PriceOf(2, 8, nameof(Res2_PriceMeat));
        Res2_PriceFlour = PriceOf(2, 9, nameof(Res2_PriceFlour));
        Res2_PriceSauce = PriceOf(2, 10, nameof(Res2_PriceSauce));
        Res2_PriceFruit = PriceOf(2, 11, nameof(Res2_PriceFruit));
        Res2_PriceYogurt = PriceOf(2, 12, nameof(Res2_PriceYogurt));
    }

    public static int GetPriceRes2(int idFood) => Paid(idFood switch
    {
        1 => Res2_PriceJuice,
        2 => Res2_PriceEgg,
        3 => Res2_PriceEgg + Res2_PriceBread,
        4 => Res2_PriceEgg + Res2_PriceMeat,
        5 => Res2_PriceEgg + Res2_PriceMeat + Res2_PriceBread,
        6 => Res2_PriceFlour,
        7 => Res2_PriceFlour + Res2_PriceSauce,
        8 => Res2_PriceFlour + Res2_PriceFruit,
        9 => Res2_PriceFlour + Res2_PriceSauce + Res2_PriceFruit,
        10 => Res2_PriceYogurt,
        _ => Unpriced(idFood),
    });

    [OnGameStart]
    private static void ResetRes2()
    {
        Res2_TimeCookJuice = Res2_TimeCookEgg = Res2_TimeBurntEgg = Res2_TimeCookFlour = 0;
        Res2_TimeBurntFlour = Res2_TimeCookBread = 0;
        Res2_PriceJuice = Res2_PriceEgg = Res2_PriceBread = Res2_PriceMeat = 0;
        Res2_PriceFlour = Res2_PriceSauce = Res2_PriceFruit = Res2_PriceYogurt = 0;
    }
}

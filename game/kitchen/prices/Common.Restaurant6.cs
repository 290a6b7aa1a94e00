namespace Talmoria;

// The times and prices of restaurant 6, as its kitchen is upgraded.
public static partial class Common
{
    public static float Res6_TimeCookJuice { get; set; }
    public static float Res6_TimeCookBread { get; set; }
    public static float Res6_TimeBurntBread { get; set; }
    public static float Res6_TimeCookEgg { get; set; }
    public static float Res6_TimeBurntEgg { get; set; }
    public static float Res6_TimeCookCake { get; set; }
    public static float Res6_TimeCookFood { get; set; }

    public static int Res6_JuicePrice { get; set; }
    public static int Res6_EggPrice { get; set; }
    public static int Res6_OlivePrice { get; set; }
    public static int Res6_TomatoPrice { get; set; }
    public static int Res6_BreadPrice { get; set; }
    public static int Res6_CheesePrice { get; set; }
    public static int Res6_MeatPrice { get; set; }
    public static int Res6_CakePrice { get; set; }
    public static int Res6_KemdauPrice { get; set; }
    public static int Res6_SocolaPrice { get; set; }

    public static void LoadDataRes6()
    {
        Res6_TimeCookJuice = TimeOf(6, 1, nameof(Res6_TimeCookJuice));
        Res6_TimeCookBread = TimeOf(6, 2, nameof(Res6_TimeCookBread));
        Res6_TimeBurntBread = BurnTimeOf(6, 2, nameof(Res6_TimeBurntBread));
        Res6_TimeCookEgg = TimeOf(6, 3, nameof(Res6_TimeCookEgg));
        Res6_TimeBurntEgg = BurnTimeOf(6, 3, nameof(Res6_TimeBurntEgg));
        Res6_TimeCookCake = TimeOf(6, 4, nameof(Res6_TimeCookCake));
        Res6_TimeCookFood = TimeOf(6, 5, nameof(Res6_TimeCookFood));
        Res6_JuicePrice = PriceOf(6, 8, nameof(Res6_JuicePrice));
        Res6_EggPrice = PriceOf(6, 9, nameof(Res6_EggPrice));
        Res6_OlivePrice = PriceOf(6, 10, nameof(Res6_OlivePrice));
        Res6_TomatoPrice = PriceOf(6, 11, nameof(Res6_TomatoPrice));
        Res6_BreadPrice = PriceOf(6, 12, nameof(Res6_BreadPrice));
        Res6_CheesePrice = PriceOf(6, 13, nameof(Res6_CheesePrice));
        Res6_MeatPrice = PriceOf(6, 14, nameof(Res6_MeatPrice));
        Res6_CakePrice = PriceOf(6, 15, nameof(Res6_CakePrice));
        Res6_KemdauPrice = PriceOf(6, 16, nameof(Res6_KemdauPrice));
        Res6_SocolaPrice = PriceOf(6, 17, nameof(Res6_SocolaPrice));
    }

    public static int GetPriceRes6(int idFood) => Paid(idFood switch
    {
        1 => Res6_JuicePrice,
        2 => Res6_BreadPrice,
        3 => Res6_BreadPrice + Res6_CheesePrice,
        4 => Res6_BreadPrice + Res6_MeatPrice,
        5 => Res6_BreadPrice + Res6_CheesePrice + Res6_MeatPrice,
        6 => Res6_EggPrice,
        7 => Res6_EggPrice + Res6_OlivePrice,
        8 => Res6_EggPrice + Res6_TomatoPrice,
        9 => Res6_EggPrice + Res6_OlivePrice + Res6_TomatoPrice,
        10 => Res6_CakePrice,
        11 => Res6_CakePrice + Res6_KemdauPrice,
        12 => Res6_CakePrice + Res6_SocolaPrice,
        _ => Unpriced(idFood),
    });

    [OnGameStart]
    private static void ResetRes6()
    {
        Res6_TimeCookJuice = Res6_TimeCookBread = Res6_TimeBurntBread = Res6_TimeCookEgg = 0;
        Res6_TimeBurntEgg = Res6_TimeCookCake = Res6_TimeCookFood = 0;
        Res6_JuicePrice = Res6_EggPrice = Res6_OlivePrice = Res6_TomatoPrice = 0;
        Res6_BreadPrice = Res6_CheesePrice = Res6_MeatPrice = Res6_CakePrice = 0;
        Res6_KemdauPrice = Res6_SocolaPrice = 0;
    }
}

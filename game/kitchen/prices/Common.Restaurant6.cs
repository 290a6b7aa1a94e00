/*
 * Serves restaurant 6 with seven times and ten prices. LoadDataRes6 takes the times from items 1
 * to 5 and keeps them in fields until the next load. The prices, items 8 to 17, are worked out at
 * each reading for the current upgrade level, and loading merely stores a copy of them.
 */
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

    public static int Res6_JuicePrice => Price(6, 8);
    public static int Res6_EggPrice => Price(6, 9);
    public static int Res6_OlivePrice => Price(6, 10);
    public static int Res6_TomatoPrice => Price(6, 11);
    public static int Res6_BreadPrice => Price(6, 12);
    public static int Res6_CheesePrice => Price(6, 13);
    public static int Res6_MeatPrice => Price(6, 14);
    public static int Res6_CakePrice => Price(6, 15);
    public static int Res6_KemdauPrice => Price(6, 16);
    public static int Res6_SocolaPrice => Price(6, 17);

    public static void LoadDataRes6()
    {
        // Five items give seven times, because items 2 and 3 give a burning time as well as a
        // cooking time.
        Res6_TimeCookJuice = TimeOf(6, 1, nameof(Res6_TimeCookJuice));
        Res6_TimeCookBread = TimeOf(6, 2, nameof(Res6_TimeCookBread));
        Res6_TimeBurntBread = BurnTimeOf(6, 2, nameof(Res6_TimeBurntBread));
        Res6_TimeCookEgg = TimeOf(6, 3, nameof(Res6_TimeCookEgg));
        Res6_TimeBurntEgg = BurnTimeOf(6, 3, nameof(Res6_TimeBurntEgg));
        Res6_TimeCookCake = TimeOf(6, 4, nameof(Res6_TimeCookCake));
        Res6_TimeCookFood = TimeOf(6, 5, nameof(Res6_TimeCookFood));
        // Items 6 and 7 are passed over, so the first price is that of item 8.
        StorePrice(6, 8, nameof(Res6_JuicePrice));
        StorePrice(6, 9, nameof(Res6_EggPrice));
        StorePrice(6, 10, nameof(Res6_OlivePrice));
        StorePrice(6, 11, nameof(Res6_TomatoPrice));
        StorePrice(6, 12, nameof(Res6_BreadPrice));
        StorePrice(6, 13, nameof(Res6_CheesePrice));
        StorePrice(6, 14, nameof(Res6_MeatPrice));
        StorePrice(6, 15, nameof(Res6_CakePrice));
        StorePrice(6, 16, nameof(Res6_KemdauPrice));
        StorePrice(6, 17, nameof(Res6_SocolaPrice));
    }

    /// <summary>
    /// Goes by the recipe: the dish number picks a list of foods, and each food is priced at its
    /// own upgrade level before the sum is doubled or not.
    /// </summary>
    public static int GetPriceRes6(int idFood) => Paid(PriceOfDish(6, idFood));

    /// <summary>
    /// After this the times are 0 until LoadDataRes6 has run.
    /// </summary>
    [OnGameStart]
    private static void ResetRes6()
    {
        Res6_TimeCookJuice = Res6_TimeCookBread = Res6_TimeBurntBread = Res6_TimeCookEgg = 0;
        Res6_TimeBurntEgg = Res6_TimeCookCake = Res6_TimeCookFood = 0;
    }
}

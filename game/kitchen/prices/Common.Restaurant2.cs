/*
 * Keeps the station times of restaurant 2 as a snapshot, but works out its prices at each reading.
 * LoadFoodPrice(2) leads to LoadDataRes2, which has to run before the times are used and again
 * after an upgrade. Items 1 to 4 carry times, items 5 to 12 prices.
 */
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

    /// <summary>
    /// Without a field behind it, a price follows the upgrade level at once and needs no loading.
    /// </summary>
    public static int Res2_PriceJuice => Price(2, 5);
    public static int Res2_PriceEgg => Price(2, 6);
    public static int Res2_PriceBread => Price(2, 7);
    public static int Res2_PriceMeat => Price(2, 8);
    public static int Res2_PriceFlour => Price(2, 9);
    public static int Res2_PriceSauce => Price(2, 10);
    public static int Res2_PriceFruit => Price(2, 11);
    public static int Res2_PriceYogurt => Price(2, 12);

    public static void LoadDataRes2()
    {
        // TimeOf and BurnTimeOf store the value and hand it back, so field and stored copy agree.
        // Only items 2 and 3 have a burning time taken.
        Res2_TimeCookJuice = TimeOf(2, 1, nameof(Res2_TimeCookJuice));
        Res2_TimeCookEgg = TimeOf(2, 2, nameof(Res2_TimeCookEgg));
        Res2_TimeBurntEgg = BurnTimeOf(2, 2, nameof(Res2_TimeBurntEgg));
        Res2_TimeCookFlour = TimeOf(2, 3, nameof(Res2_TimeCookFlour));
        Res2_TimeBurntFlour = BurnTimeOf(2, 3, nameof(Res2_TimeBurntFlour));
        Res2_TimeCookBread = TimeOf(2, 4, nameof(Res2_TimeCookBread));
        StorePrice(2, 5, nameof(Res2_PriceJuice));
        StorePrice(2, 6, nameof(Res2_PriceEgg));
        StorePrice(2, 7, nameof(Res2_PriceBread));
        StorePrice(2, 8, nameof(Res2_PriceMeat));
        StorePrice(2, 9, nameof(Res2_PriceFlour));
        StorePrice(2, 10, nameof(Res2_PriceSauce));
        StorePrice(2, 11, nameof(Res2_PriceFruit));
        StorePrice(2, 12, nameof(Res2_PriceYogurt));
    }

    public static int GetPriceRes2(int idFood) => Paid(PriceOfDish(2, idFood));

    /// <summary>
    /// Clears only the times, as the prices keep nothing here.
    /// </summary>
    [OnGameStart]
    private static void ResetRes2()
    {
        Res2_TimeCookJuice = Res2_TimeCookEgg = Res2_TimeBurntEgg = Res2_TimeCookFlour = 0;
        Res2_TimeBurntFlour = Res2_TimeCookBread = 0;
    }
}

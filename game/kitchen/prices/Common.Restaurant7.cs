/*
 * Serves restaurant 7, with times from upgrade items 1 to 5 and prices from items 8 to 16.
 * LoadFoodPrice(7) calls LoadDataRes7, which sets the time fields and stores times and prices
 * under their property names. The fields don't follow a later upgrade by themselves, but the price
 * properties do.
 */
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

    public static int Res7_JuicePrice => Price(7, 8);
    public static int Res7_MeatPrice => Price(7, 9);
    public static int Res7_RedCabbagePrice => Price(7, 10);
    public static int Res7_BroccoliPrice => Price(7, 11);
    public static int Res7_DumplingsPrice => Price(7, 12);
    public static int Res7_FruitPrice => Price(7, 13);
    public static int Res7_BreadPrice => Price(7, 14);
    public static int Res7_SausagePrice => Price(7, 15);
    public static int Res7_CheesePrice => Price(7, 16);

    public static void LoadDataRes7()
    {
        Res7_TimeCookJuice = TimeOf(7, 1, nameof(Res7_TimeCookJuice));
        // Both times of the meat come from item 2 at its present level, so they belong to the same
        // upgrade.
        Res7_TimeCookMeat = TimeOf(7, 2, nameof(Res7_TimeCookMeat));
        Res7_TimeBurntMeat = BurnTimeOf(7, 2, nameof(Res7_TimeBurntMeat));
        Res7_TimeCookRedCabbage = TimeOf(7, 3, nameof(Res7_TimeCookRedCabbage));
        Res7_TimeBurntRedCabbage = BurnTimeOf(7, 3, nameof(Res7_TimeBurntRedCabbage));
        Res7_TimeCookFruit = TimeOf(7, 4, nameof(Res7_TimeCookFruit));
        Res7_TimeCookBread = TimeOf(7, 5, nameof(Res7_TimeCookBread));
        // Writes the price as it is now, without double coins, which are counted only when a dish
        // is priced.
        StorePrice(7, 8, nameof(Res7_JuicePrice));
        StorePrice(7, 9, nameof(Res7_MeatPrice));
        StorePrice(7, 10, nameof(Res7_RedCabbagePrice));
        StorePrice(7, 11, nameof(Res7_BroccoliPrice));
        StorePrice(7, 12, nameof(Res7_DumplingsPrice));
        StorePrice(7, 13, nameof(Res7_FruitPrice));
        StorePrice(7, 14, nameof(Res7_BreadPrice));
        StorePrice(7, 15, nameof(Res7_SausagePrice));
        StorePrice(7, 16, nameof(Res7_CheesePrice));
    }

    /// <summary>
    /// The restaurant number is fixed, so the answer is the same whichever restaurant is current.
    /// </summary>
    public static int GetPriceRes7(int idFood) => Paid(PriceOfDish(7, idFood));

    /// <summary>
    /// Sets the fields alone; the copies in the stored settings stay.
    /// </summary>
    [OnGameStart]
    private static void ResetRes7()
    {
        Res7_TimeCookJuice = Res7_TimeCookMeat = Res7_TimeBurntMeat = Res7_TimeCookRedCabbage = 0;
        Res7_TimeBurntRedCabbage = Res7_TimeCookFruit = Res7_TimeCookBread = 0;
    }
}

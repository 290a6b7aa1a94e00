/*
 * Serves restaurant 5: LoadDataRes5 copies the times of items 1 to 4 into fields, and the price
 * properties read items 7 to 14 live. Load again after an upgrade, or the stations keep their
 * former times. Dishes are priced from their recipes, not from the properties.
 */
namespace Talmoria;

// The times and prices of restaurant 5, as its kitchen is upgraded.
public static partial class Common
{
    public static float Res5_TimeCookJuice { get; set; }
    public static float Res5_TimeCookFish { get; set; }
    public static float Res5_TimeBurntFish { get; set; }
    public static float Res5_TimeCookDuck { get; set; }
    public static float Res5_TimeBurntDuck { get; set; }
    public static float Res5_TimeCookMacaron { get; set; }

    public static int Res5_JuicePrice => Price(5, 7);
    public static int Res5_DuckPrice => Price(5, 8);
    public static int Res5_PotatoesPrice => Price(5, 9);
    public static int Res5_BeanPrice => Price(5, 10);
    public static int Res5_FishPrice => Price(5, 11);
    public static int Res5_AvocadoPrice => Price(5, 12);
    public static int Res5_Caviar_Price => Price(5, 13);
    public static int Res5_MacaronPrice => Price(5, 14);

    public static void LoadDataRes5()
    {
        Res5_TimeCookJuice = TimeOf(5, 1, nameof(Res5_TimeCookJuice));
        Res5_TimeCookFish = TimeOf(5, 2, nameof(Res5_TimeCookFish));
        Res5_TimeBurntFish = BurnTimeOf(5, 2, nameof(Res5_TimeBurntFish));
        Res5_TimeCookDuck = TimeOf(5, 3, nameof(Res5_TimeCookDuck));
        Res5_TimeBurntDuck = BurnTimeOf(5, 3, nameof(Res5_TimeBurntDuck));
        Res5_TimeCookMacaron = TimeOf(5, 4, nameof(Res5_TimeCookMacaron));
        // Prices begin at item 7, not right after the last time; items 5 and 6 are not loaded, so
        // the numbers must not be closed up.
        StorePrice(5, 7, nameof(Res5_JuicePrice));
        StorePrice(5, 8, nameof(Res5_DuckPrice));
        StorePrice(5, 9, nameof(Res5_PotatoesPrice));
        // The key lacks the prefix of its neighbours and doesn't follow the property when that is
        // renamed.
        StorePrice(5, 10, "BeanPrice");
        StorePrice(5, 11, nameof(Res5_FishPrice));
        StorePrice(5, 12, nameof(Res5_AvocadoPrice));
        StorePrice(5, 13, nameof(Res5_Caviar_Price));
        StorePrice(5, 14, nameof(Res5_MacaronPrice));
    }

    public static int GetPriceRes5(int idFood) => Paid(PriceOfDish(5, idFood));

    /// <summary>
    /// A time added to this restaurant has to be cleared here too, or it would carry over.
    /// </summary>
    [OnGameStart]
    private static void ResetRes5()
    {
        Res5_TimeCookJuice = Res5_TimeCookFish = Res5_TimeBurntFish = Res5_TimeCookDuck = 0;
        Res5_TimeBurntDuck = Res5_TimeCookMacaron = 0;
    }
}

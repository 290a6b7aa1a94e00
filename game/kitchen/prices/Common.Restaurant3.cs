/*
 * Serves the times and prices of restaurant 3 from its upgrade items: 1 to 4 for times, 5 to 14
 * for prices. LoadDataRes3 fills the time fields, which then stay as they are until it runs again,
 * while the price properties ask the table afresh. GetPriceRes3 adds up the prices of a whole
 * dish.
 */
namespace Talmoria;

// The times and prices of restaurant 3, as its kitchen is upgraded.
public static partial class Common
{
    public static float Res3_TimeCookJuice { get; set; }
    public static float Res3_TimeCookCrab { get; set; }
    public static float Res3_TimeBurntCrab { get; set; }
    public static float Res3_TimeCookLobster { get; set; }
    public static float Res3_TimeBurntLobster { get; set; }
    public static float Res3_TimeCookCream { get; set; }

    public static int Res3_CrabPrice => Price(3, 5);
    public static int Res3_CrabVegePrice => Price(3, 6);
    public static int Res3_CrabSaucePrice => Price(3, 7);
    public static int Res3_LobsterPrice => Price(3, 8);
    public static int Res3_LemonPrice => Price(3, 9);
    public static int Res3_LobsterSaucePrice => Price(3, 10);
    public static int Res3_CreamPrice => Price(3, 11);
    public static int Res3_SocolaPrice => Price(3, 12);
    public static int Res3_CherryPrice => Price(3, 13);
    public static int Res3_JuicePrice => Price(3, 14);

    public static void LoadDataRes3()
    {
        Res3_TimeCookJuice = TimeOf(3, 1, nameof(Res3_TimeCookJuice));
        Res3_TimeCookCrab = TimeOf(3, 2, nameof(Res3_TimeCookCrab));
        // Takes the second entry of the row whose first entry is the cooking time above, hence
        // item 2 again.
        Res3_TimeBurntCrab = BurnTimeOf(3, 2, nameof(Res3_TimeBurntCrab));
        Res3_TimeCookLobster = TimeOf(3, 3, nameof(Res3_TimeCookLobster));
        Res3_TimeBurntLobster = BurnTimeOf(3, 3, nameof(Res3_TimeBurntLobster));
        Res3_TimeCookCream = TimeOf(3, 4, nameof(Res3_TimeCookCream));
        StorePrice(3, 5, nameof(Res3_CrabPrice));
        StorePrice(3, 6, nameof(Res3_CrabVegePrice));
        StorePrice(3, 7, nameof(Res3_CrabSaucePrice));
        StorePrice(3, 8, nameof(Res3_LobsterPrice));
        StorePrice(3, 9, nameof(Res3_LemonPrice));
        StorePrice(3, 10, nameof(Res3_LobsterSaucePrice));
        StorePrice(3, 11, nameof(Res3_CreamPrice));
        StorePrice(3, 12, nameof(Res3_SocolaPrice));
        StorePrice(3, 13, nameof(Res3_CherryPrice));
        // This key is written out and differs from the property's name: whoever reads the stored
        // juice price must ask for this text, not for nameof(Res3_JuicePrice).
        StorePrice(3, 14, "Res3_PriceJuice");
    }

    /// <summary>
    /// The price properties above give a single food without the doubling; only the sum for a dish
    /// is doubled.
    /// </summary>
    public static int GetPriceRes3(int idFood) => Paid(PriceOfDish(3, idFood));

    [OnGameStart]
    private static void ResetRes3()
    {
        Res3_TimeCookJuice = Res3_TimeCookCrab = Res3_TimeBurntCrab = Res3_TimeCookLobster = 0;
        Res3_TimeBurntLobster = Res3_TimeCookCream = 0;
    }
}

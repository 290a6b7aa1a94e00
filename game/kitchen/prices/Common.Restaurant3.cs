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

    public static int Res3_CrabPrice { get; set; }
    public static int Res3_CrabVegePrice { get; set; }
    public static int Res3_CrabSaucePrice { get; set; }
    public static int Res3_LobsterPrice { get; set; }
    public static int Res3_LemonPrice { get; set; }
    public static int Res3_LobsterSaucePrice { get; set; }
    public static int Res3_CreamPrice { get; set; }
    public static int Res3_SocolaPrice { get; set; }
    public static int Res3_CherryPrice { get; set; }
    public static int Res3_JuicePrice { get; set; }

    public static void LoadDataRes3()
    {
        Res3_TimeCookJuice = TimeOf(3, 1, nameof(Res3_TimeCookJuice));
        Res3_TimeCookCrab = TimeOf(3, 2, nameof(Res3_TimeCookCrab));
        Res3_TimeBurntCrab = BurnTimeOf(3, 2, nameof(Res3_TimeBurntCrab));
        Res3_TimeCookLobster = TimeOf(3, 3, nameof(Res3_TimeCookLobster));
        Res3_TimeBurntLobster = BurnTimeOf(3, 3, nameof(Res3_TimeBurntLobster));
        Res3_TimeCookCream = TimeOf(3, 4, nameof(Res3_TimeCookCream));
        Res3_CrabPrice = PriceOf(3, 5, nameof(Res3_CrabPrice));
        Res3_CrabVegePrice = PriceOf(3, 6, nameof(Res3_CrabVegePrice));
        Res3_CrabSaucePrice = PriceOf(3, 7, nameof(Res3_CrabSaucePrice));
        Res3_LobsterPrice = PriceOf(3, 8, nameof(Res3_LobsterPrice));
        Res3_LemonPrice = PriceOf(3, 9, nameof(Res3_LemonPrice));
        Res3_LobsterSaucePrice = PriceOf(3, 10, nameof(Res3_LobsterSaucePrice));
        Res3_CreamPrice = PriceOf(3, 11, nameof(Res3_CreamPrice));
        Res3_SocolaPrice = PriceOf(3, 12, nameof(Res3_SocolaPrice));
        Res3_CherryPrice = PriceOf(3, 13, nameof(Res3_CherryPrice));
        Res3_JuicePrice = PriceOf(3, 14, "Res3_PriceJuice");
    }

    public static int GetPriceRes3(int idFood) => Paid(idFood switch
    {
        1 => Res3_JuicePrice,
        2 => Res3_CrabPrice,
        3 => Res3_CrabPrice + Res3_CrabVegePrice,
        4 => Res3_CrabPrice + Res3_CrabSaucePrice,
        5 => Res3_CrabPrice + Res3_CrabVegePrice + Res3_CrabSaucePrice,
        6 => Res3_LobsterPrice,
        7 => Res3_LobsterPrice + Res3_LemonPrice,
        8 => Res3_LobsterPrice + Res3_LobsterSaucePrice,
        9 => Res3_LobsterPrice + Res3_LobsterSaucePrice + Res3_LemonPrice,
        10 => Res3_CreamPrice,
        11 => Res3_CreamPrice + Res3_SocolaPrice,
        12 => Res3_CreamPrice + Res3_CherryPrice,
        _ => Unpriced(idFood),
    });

    [OnGameStart]
    private static void ResetRes3()
    {
        Res3_TimeCookJuice = Res3_TimeCookCrab = Res3_TimeBurntCrab = Res3_TimeCookLobster = 0;
        Res3_TimeBurntLobster = Res3_TimeCookCream = 0;
        Res3_CrabPrice = Res3_CrabVegePrice = Res3_CrabSaucePrice = Res3_LobsterPrice = 0;
        Res3_LemonPrice = Res3_LobsterSaucePrice = Res3_CreamPrice = Res3_SocolaPrice = 0;
        Res3_CherryPrice = Res3_JuicePrice = 0;
    }
}

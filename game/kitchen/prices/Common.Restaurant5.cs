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

    public static int Res5_JuicePrice { get; set; }
    public static int Res5_DuckPrice { get; set; }
    public static int Res5_PotatoesPrice { get; set; }
    public static int Res5_BeanPrice { get; set; }
    public static int Res5_FishPrice { get; set; }
    public static int Res5_AvocadoPrice { get; set; }
    public static int Res5_Caviar_Price { get; set; }
    public static int Res5_MacaronPrice { get; set; }

    public static void LoadDataRes5()
    {
        Res5_TimeCookJuice = TimeOf(5, 1, nameof(Res5_TimeCookJuice));
        Res5_TimeCookFish = TimeOf(5, 2, nameof(Res5_TimeCookFish));
        Res5_TimeBurntFish = BurnTimeOf(5, 2, nameof(Res5_TimeBurntFish));
        Res5_TimeCookDuck = TimeOf(5, 3, nameof(Res5_TimeCookDuck));
        Res5_TimeBurntDuck = BurnTimeOf(5, 3, nameof(Res5_TimeBurntDuck));
        Res5_TimeCookMacaron = TimeOf(5, 4, nameof(Res5_TimeCookMacaron));
        Res5_JuicePrice = PriceOf(5, 7, nameof(Res5_JuicePrice));
        Res5_DuckPrice = PriceOf(5, 8, nameof(Res5_DuckPrice));
        Res5_PotatoesPrice = PriceOf(5, 9, nameof(Res5_PotatoesPrice));
        Res5_BeanPrice = PriceOf(5, 10, "BeanPrice");
        Res5_FishPrice = PriceOf(5, 11, nameof(Res5_FishPrice));
        Res5_AvocadoPrice = PriceOf(5, 12, nameof(Res5_AvocadoPrice));
        Res5_Caviar_Price = PriceOf(5, 13, nameof(Res5_Caviar_Price));
        Res5_MacaronPrice = PriceOf(5, 14, nameof(Res5_MacaronPrice));
    }

    public static int GetPriceRes5(int idFood) => Paid(idFood switch
    {
        1 => Res5_JuicePrice,
        2 => Res5_DuckPrice,
        3 => Res5_DuckPrice + Res5_PotatoesPrice,
        4 => Res5_DuckPrice + Res5_BeanPrice,
        5 => Res5_DuckPrice + Res5_PotatoesPrice + Res5_BeanPrice,
        6 => Res5_FishPrice,
        7 => Res5_FishPrice + Res5_AvocadoPrice,
        8 => Res5_FishPrice + Res5_Caviar_Price,
        9 => Res5_FishPrice + Res5_AvocadoPrice + Res5_Caviar_Price,
        10 => Res5_MacaronPrice,
        _ => Unpriced(idFood),
    });

    [OnGameStart]
    private static void ResetRes5()
    {
        Res5_TimeCookJuice = Res5_TimeCookFish = Res5_TimeBurntFish = Res5_TimeCookDuck = 0;
        Res5_TimeBurntDuck = Res5_TimeCookMacaron = 0;
        Res5_JuicePrice = Res5_DuckPrice = Res5_PotatoesPrice = Res5_BeanPrice = 0;
        Res5_FishPrice = Res5_AvocadoPrice = Res5_Caviar_Price = Res5_MacaronPrice = 0;
    }
}

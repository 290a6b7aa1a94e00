namespace Talmoria;

// The times and prices of restaurants 8 and up, which all use the same fields.
public static partial class Common
{
    public static float Res_TimeCookPan1 { get; set; }
    public static float Res_TimeCookPan2 { get; set; }
    public static float Res_TimeCookPan3 { get; set; }
    public static float Res_TimeCookPan4 { get; set; }
    public static float Res_TimeCookPan5 { get; set; }

    public static float Res_TimeBurntPan1 { get; set; }
    public static float Res_TimeBurntPan2 { get; set; }
    public static float Res_TimeBurntPan3 { get; set; }
    public static float Res_TimeBurntPan4 { get; set; }
    public static float Res_TimeBurntPan5 { get; set; }

    public static int Res_Price_Item1 { get; set; }
    public static int Res_Price_Item2 { get; set; }
    public static int Res_Price_Item3 { get; set; }
    public static int Res_Price_Item4 { get; set; }
    public static int Res_Price_Item5 { get; set; }
    public static int Res_Price_Item6 { get; set; }
    public static int Res_Price_Item7 { get; set; }
    public static int Res_Price_Item8 { get; set; }
    public static int Res_Price_Item9 { get; set; }
    public static int Res_Price_Item10 { get; set; }
    public static int Res_Price_Item11 { get; set; }
    public static int Res_Price_Item12 { get; set; }
    public static int Res_Price_Item13 { get; set; }
    public static int Res_Price_Item14 { get; set; }
    public static int Res_Price_Item15 { get; set; }
    public static int Res_Price_Item16 { get; set; }
    public static int Res_Price_Item17 { get; set; }
    public static int Res_Price_Item18 { get; set; }

    public static void LoadDataRes(int restaurant)
    {
        Res_TimeCookPan1 = TimeOf(restaurant, 1, nameof(Res_TimeCookPan1) + restaurant);
        Res_TimeBurntPan1 = BurnTimeOf(restaurant, 1, nameof(Res_TimeBurntPan1) + restaurant);
        Res_TimeCookPan2 = TimeOf(restaurant, 2, nameof(Res_TimeCookPan2) + restaurant);
        Res_TimeBurntPan2 = BurnTimeOf(restaurant, 2, nameof(Res_TimeBurntPan2) + restaurant);
        Res_TimeCookPan3 = TimeOf(restaurant, 3, nameof(Res_TimeCookPan3) + restaurant);
        Res_TimeBurntPan3 = BurnTimeOf(restaurant, 3, nameof(Res_TimeBurntPan3) + restaurant);
        Res_TimeCookPan4 = TimeOf(restaurant, 4, nameof(Res_TimeCookPan4) + restaurant);
        Res_TimeBurntPan4 = BurnTimeOf(restaurant, 4, nameof(Res_TimeBurntPan4) + restaurant);
        Res_TimeCookPan5 = TimeOf(restaurant, 5, nameof(Res_TimeCookPan5) + restaurant);
        Res_TimeBurntPan5 = BurnTimeOf(restaurant, 5, nameof(Res_TimeBurntPan5) + restaurant);
        Res_Price_Item1 = PriceOf(restaurant, 1, nameof(Res_Price_Item1) + restaurant);
        Res_Price_Item2 = PriceOf(restaurant, 2, nameof(Res_Price_Item2) + restaurant);
        Res_Price_Item3 = PriceOf(restaurant, 3, nameof(Res_Price_Item3) + restaurant);
        Res_Price_Item4 = PriceOf(restaurant, 4, nameof(Res_Price_Item4) + restaurant);
        Res_Price_Item5 = PriceOf(restaurant, 5, nameof(Res_Price_Item5) + restaurant);
        Res_Price_Item6 = PriceOf(restaurant, 6, nameof(Res_Price_Item6) + restaurant);
        Res_Price_Item7 = PriceOf(restaurant, 7, nameof(Res_Price_Item7) + restaurant);
        Res_Price_Item8 = PriceOf(restaurant, 8, nameof(Res_Price_Item8) + restaurant);
        Res_Price_Item9 = PriceOf(restaurant, 9, nameof(Res_Price_Item9) + restaurant);
        Res_Price_Item10 = PriceOf(restaurant, 10, nameof(Res_Price_Item10) + restaurant);
        Res_Price_Item11 = PriceOf(restaurant, 11, nameof(Res_Price_Item11) + restaurant);
        Res_Price_Item12 = PriceOf(restaurant, 12, nameof(Res_Price_Item12) + restaurant);
        Res_Price_Item13 = PriceOf(restaurant, 13, nameof(Res_Price_Item13) + restaurant);
        Res_Price_Item14 = PriceOf(restaurant, 14, nameof(Res_Price_Item14) + restaurant);
        Res_Price_Item15 = PriceOf(restaurant, 15, nameof(Res_Price_Item15) + restaurant);
        Res_Price_Item16 = PriceOf(restaurant, 16, nameof(Res_Price_Item16) + restaurant);
        Res_Price_Item17 = PriceOf(restaurant, 17, nameof(Res_Price_Item17) + restaurant);
        Res_Price_Item18 = PriceOf(restaurant, 18, nameof(Res_Price_Item18) + restaurant);
    }

    public static int GetPriceRes8(int idFood) => Paid(idFood switch
    {
        1 => Res_Price_Item7,
        2 => Res_Price_Item8 + Res_Price_Item9,
        3 => Res_Price_Item8 + Res_Price_Item9 + Res_Price_Item10,
        4 => Res_Price_Item8 + Res_Price_Item9 + Res_Price_Item11,
        5 => Res_Price_Item8 + Res_Price_Item9 + Res_Price_Item10 + Res_Price_Item11,
        6 => Res_Price_Item8 + Res_Price_Item9 + Res_Price_Item12,
        7 => Res_Price_Item8 + Res_Price_Item9 + Res_Price_Item10 + Res_Price_Item12,
        8 => Res_Price_Item8 + Res_Price_Item9 + Res_Price_Item11 + Res_Price_Item12,
        9 => Res_Price_Item8 + Res_Price_Item9 + Res_Price_Item10 + Res_Price_Item11 + Res_Price_Item12,
        10 => Res_Price_Item8 + Res_Price_Item9 + Res_Price_Item13,
        11 => Res_Price_Item8 + Res_Price_Item9 + Res_Price_Item10 + Res_Price_Item13,
        12 => Res_Price_Item8 + Res_Price_Item9 + Res_Price_Item11 + Res_Price_Item13,
        13 => Res_Price_Item8 + Res_Price_Item9 + Res_Price_Item12 + Res_Price_Item13,
        14 => Res_Price_Item8 + Res_Price_Item9 + Res_Price_Item10 + Res_Price_Item11 + Res_Price_Item13,
        15 => Res_Price_Item8 + Res_Price_Item9 + Res_Price_Item10 + Res_Price_Item12 + Res_Price_Item13,
        16 => Res_Price_Item8 + Res_Price_Item9 + Res_Price_Item11 + Res_Price_Item12 + Res_Price_Item13,
        17 => Res_Price_Item8 + Res_Price_Item9 + Res_Price_Item10 + Res_Price_Item11 + Res_Price_Item12 + Res_Price_Item13,
        18 => Res_Price_Item14,
        19 => Res_Price_Item14 + Res_Price_Item15,
        20 => Res_Price_Item14 + Res_Price_Item16,
        21 => Res_Price_Item14 + Res_Price_Item15 + Res_Price_Item16,
        22 => Res_Price_Item17,
        _ => Unpriced(idFood),
    });

    public static int GetPriceRes(int idFood) => Paid(idFood switch
    {
        1 => Res_Price_Item7,
        2 => Res_Price_Item11,
        3 => Res_Price_Item11 + Res_Price_Item12,
        4 => Res_Price_Item11 + Res_Price_Item13,
        5 => Res_Price_Item11 + Res_Price_Item12 + Res_Price_Item13,
        6 => Res_Price_Item11 + Res_Price_Item14,
        7 => Res_Price_Item11 + Res_Price_Item12 + Res_Price_Item14,
        8 => Res_Price_Item11 + Res_Price_Item13 + Res_Price_Item14,
        9 => Res_Price_Item11 + Res_Price_Item12 + Res_Price_Item13 + Res_Price_Item14,
        10 => Res_Price_Item8,
        11 => Res_Price_Item8 + Res_Price_Item9,
        12 => Res_Price_Item8 + Res_Price_Item10,
        13 => Res_Price_Item8 + Res_Price_Item9 + Res_Price_Item10,
        14 => Res_Price_Item15,
        _ => Unpriced(idFood),
    });

    public static int GetPriceRes10(int idFood) => Paid(idFood switch
    {
        1 => Res_Price_Item7,
        2 => Res_Price_Item8,
        3 => Res_Price_Item8 + Res_Price_Item9,
        4 => Res_Price_Item8 + Res_Price_Item10,
        5 => Res_Price_Item8 + Res_Price_Item9 + Res_Price_Item10,
        6 => Res_Price_Item11,
        7 => Res_Price_Item11 + Res_Price_Item12,
        8 => Res_Price_Item11 + Res_Price_Item13,
        9 => Res_Price_Item11 + Res_Price_Item12 + Res_Price_Item13,
        10 => Res_Price_Item14,
        _ => Unpriced(idFood),
    });

    /// <summary>From restaurant 11 on the table "GetPriceFood" tells the ingredients of each dish.</summary>
    public static int GetPriceResDefauft(int idFood)
    {
        var dishes = ConnectDB.Table<Dictionary<int, Dictionary<int, List<int>>>>("GetPriceFood");
        return dishes.GetValueOrDefault(GameSetting.IDRestaurant)?.GetValueOrDefault(idFood) is { } ingredients
            ? Paid(ingredients.Sum(static ingredient => Price(GameSetting.IDRestaurant, ingredient)))
            : Unpriced(idFood);
    }

    [OnGameStart]
    private static void ResetSharedRestaurants()
    {
        Res_TimeCookPan1 = Res_TimeCookPan2 = Res_TimeCookPan3 = Res_TimeCookPan4 = Res_TimeCookPan5 = 0;
        Res_TimeBurntPan1 = Res_TimeBurntPan2 = Res_TimeBurntPan3 = Res_TimeBurntPan4 = Res_TimeBurntPan5 = 0;
        Res_Price_Item1 = Res_Price_Item2 = Res_Price_Item3 = Res_Price_Item4 = Res_Price_Item5 = Res_Price_Item6 = 0;
        Res_Price_Item7 = Res_Price_Item8 = Res_Price_Item9 = Res_Price_Item10 = Res_Price_Item11 = Res_Price_Item12 = 0;
        Res_Price_Item13 = Res_Price_Item14 = Res_Price_Item15 = Res_Price_Item16 = Res_Price_Item17 = Res_Price_Item18 = 0;
    }
}

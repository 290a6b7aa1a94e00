/*
 * Serves each restaurant that LoadFoodPrice has no case of its own for. There is one set of time
 * fields, so LoadDataRes replaces the times of the restaurant loaded before. The price properties
 * instead follow GameSetting.IDRestaurant, so times and prices belong together only while that is
 * the restaurant last loaded. Dishes are priced from the recipes, except those of restaurant 10,
 * which are spelled out here.
 */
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

    /// <summary>
    /// Reads the current restaurant's table at each call, so the same property gives another price
    /// once IDRestaurant changes, even without a load.
    /// </summary>
    public static int Res_Price_Item1 => Price(GameSetting.IDRestaurant, 1);
    public static int Res_Price_Item2 => Price(GameSetting.IDRestaurant, 2);
    public static int Res_Price_Item3 => Price(GameSetting.IDRestaurant, 3);
    public static int Res_Price_Item4 => Price(GameSetting.IDRestaurant, 4);
    public static int Res_Price_Item5 => Price(GameSetting.IDRestaurant, 5);
    public static int Res_Price_Item6 => Price(GameSetting.IDRestaurant, 6);
    public static int Res_Price_Item7 => Price(GameSetting.IDRestaurant, 7);
    public static int Res_Price_Item8 => Price(GameSetting.IDRestaurant, 8);
    public static int Res_Price_Item9 => Price(GameSetting.IDRestaurant, 9);
    public static int Res_Price_Item10 => Price(GameSetting.IDRestaurant, 10);
    public static int Res_Price_Item11 => Price(GameSetting.IDRestaurant, 11);
    public static int Res_Price_Item12 => Price(GameSetting.IDRestaurant, 12);
    public static int Res_Price_Item13 => Price(GameSetting.IDRestaurant, 13);
    public static int Res_Price_Item14 => Price(GameSetting.IDRestaurant, 14);
    public static int Res_Price_Item15 => Price(GameSetting.IDRestaurant, 15);
    public static int Res_Price_Item16 => Price(GameSetting.IDRestaurant, 16);
    public static int Res_Price_Item17 => Price(GameSetting.IDRestaurant, 17);
    public static int Res_Price_Item18 => Price(GameSetting.IDRestaurant, 18);

    public static void LoadDataRes(int restaurant)
    {
        // The restaurant's number is added to the key, since the fields are shared but the stored
        // copies are kept per restaurant: with 9 the key is "Res_TimeCookPan19".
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
        // Items 1 to 5 are asked for a price here as well as for their times above; in this table
        // one number can serve both.
        StorePrice(restaurant, 1, nameof(Res_Price_Item1) + restaurant);
        StorePrice(restaurant, 2, nameof(Res_Price_Item2) + restaurant);
        StorePrice(restaurant, 3, nameof(Res_Price_Item3) + restaurant);
        StorePrice(restaurant, 4, nameof(Res_Price_Item4) + restaurant);
        StorePrice(restaurant, 5, nameof(Res_Price_Item5) + restaurant);
        StorePrice(restaurant, 6, nameof(Res_Price_Item6) + restaurant);
        StorePrice(restaurant, 7, nameof(Res_Price_Item7) + restaurant);
        StorePrice(restaurant, 8, nameof(Res_Price_Item8) + restaurant);
        StorePrice(restaurant, 9, nameof(Res_Price_Item9) + restaurant);
        StorePrice(restaurant, 10, nameof(Res_Price_Item10) + restaurant);
        StorePrice(restaurant, 11, nameof(Res_Price_Item11) + restaurant);
        StorePrice(restaurant, 12, nameof(Res_Price_Item12) + restaurant);
        StorePrice(restaurant, 13, nameof(Res_Price_Item13) + restaurant);
        StorePrice(restaurant, 14, nameof(Res_Price_Item14) + restaurant);
        StorePrice(restaurant, 15, nameof(Res_Price_Item15) + restaurant);
        StorePrice(restaurant, 16, nameof(Res_Price_Item16) + restaurant);
        StorePrice(restaurant, 17, nameof(Res_Price_Item17) + restaurant);
        StorePrice(restaurant, 18, nameof(Res_Price_Item18) + restaurant);
    }

    /// <summary>
    /// Always prices by restaurant 8, whatever IDRestaurant says.
    /// </summary>
    public static int GetPriceRes8(int idFood) => Paid(PriceOfDish(8, idFood));

    /// <summary>
    /// Bound to restaurant 9, though the name carries no number; for the current restaurant there
    /// is GetPriceResDefauft.
    /// </summary>
    public static int GetPriceRes(int idFood) => Paid(PriceOfDish(9, idFood));

    /// <summary>
    /// Adds the prices by hand instead of asking Recipes. Dishes 2 to 5 are item 8 alone, with 9,
    /// with 10 and with both; dishes 6 to 9 do the same with item 11 and items 12 and 13. If items
    /// 8, 9 and 10 cost 10, 3 and 4, dish 5 costs 17, or 34 with double coins. An unknown dish
    /// costs 0. The properties read the current restaurant, so the prices are those of restaurant
    /// 10 only while IDRestaurant is 10.
    /// </summary>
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
        _ => 0,
    });

    /// <summary>
    /// Uses the current restaurant for both the recipe and the prices, so IDRestaurant must be set
    /// before the call.
    /// </summary>
    public static int GetPriceResDefauft(int idFood) => Paid(PriceOfDish(GameSetting.IDRestaurant, idFood));

    /// <summary>
    /// Clears both groups of pan times, so none are left from the restaurant loaded last; the
    /// prices have no field to clear.
    /// </summary>
    [OnGameStart]
    private static void ResetSharedRestaurants()
    {
        Res_TimeCookPan1 = Res_TimeCookPan2 = Res_TimeCookPan3 = Res_TimeCookPan4 = Res_TimeCookPan5 = 0;
        Res_TimeBurntPan1 = Res_TimeBurntPan2 = Res_TimeBurntPan3 = Res_TimeBurntPan4 = Res_TimeBurntPan5 = 0;
    }
}

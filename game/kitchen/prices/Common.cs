namespace Talmoria;

/// <summary>The times of all stations and the prices of all dishes, as the player has upgraded them.</summary>
public static partial class Common
{
    /// <summary>Takes the times and prices of a restaurant from its upgrade table.</summary>
    public static void LoadFoodPrice(int idRes)
    {
        switch (idRes)
        {
            case 1: LoadDataRes1(); break;
            case 2: LoadDataRes2(); break;
            case 3: LoadDataRes3(); break;
            case 4: LoadDataRes4(); break;
            case 5: LoadDataRes5(); break;
            case 6: LoadDataRes6(); break;
            case 7: LoadDataRes7(); break;
            default: LoadDataRes(idRes); break;
        }
    }

    /// <summary>The tip that a dish of the current restaurant brings.</summary>
    public static int GetCoinTips(int idFood) =>
        ResMap.dicRestaurant.TryGetValue(GameSetting.IDRestaurant, out var restaurant) && idFood >= 0 && idFood < restaurant.Tips.Count ? restaurant.Tips[idFood] : 0;

    /// <summary>Counts a served dish for the achievement of its kind, whatever is on it.</summary>
    public static void CheckAddScoreAchivement(int idFood)
    {
        var restaurant = GameSetting.IDRestaurant;
        var achievement = (restaurant, Recipes.IsKnown(restaurant, idFood) ? Recipes.PlainOf(restaurant, idFood) : idFood) switch
        {
            (1, 1 or 2) => 9,
            (2, 2) => 15,
            (2, 6) => 14,
            (3, 2) => 12,
            (3, 6) => 11,
            (4, 2) => 25,
            (4, 6) => 26,
            (5, 2) => 28,
            (5, 6) => 29,
            (6, 2) => 31,
            (6, 6) => 32,
            (7, 2 or 3) => 34,
            (7, 11) => 35,
            (8, 2) => 37,
            (8, 18) => 38,
            (9, >= 2 and <= 9) => 41,
            (9, >= 10 and <= 13) => 40,
            (10, >= 2 and <= 5) => 45,
            (10, >= 6 and <= 9) => 46,
            _ => 0,
        };
        if (achievement > 0) DataManager.GetInstance().GetDataAchievement().AddScoreAchiment(achievement, 1);
    }

    // All that a dish is made from adds to its price.
    /// <summary>What a dish costs without a booster.</summary>
    internal static int PriceOfDish(int restaurant, int dish) => Recipes.FoodsOf(restaurant, dish).Sum(food => Price(restaurant, food));

    private static int Paid(int price) => GameSetting.isDoubleCoin ? 2 * price : price;

    private static float CookTime(int restaurant, int item) => ConnectDB.GetDozadudTime(restaurant, item, DataManager.GetInstance().GetItemUpgradeData(restaurant, item))[0];

    private static float BurnTime(int restaurant, int item) => ConnectDB.GetDozadudTime(restaurant, item, DataManager.GetInstance().GetItemUpgradeData(restaurant, item))[1];

    private static int Price(int restaurant, int item) => ConnectDB.GetPriceFood(restaurant, item, DataManager.GetInstance().GetItemUpgradeData(restaurant, item));

    // Each value is stored as well, under the name of its field.
    private static float TimeOf(int restaurant, int item, string key) => Store(key, CookTime(restaurant, item));

    private static float BurnTimeOf(int restaurant, int item, string key) => Store(key, BurnTime(restaurant, item));

    private static void StorePrice(int restaurant, int item, string key) => StoredSettings.SetInt(key, Price(restaurant, item));

    private static float Store(string key, float value)
    {
        StoredSettings.SetFloat(key, value);
        return value;
    }
}

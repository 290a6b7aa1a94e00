namespace Talmoria;

/// <summary>What the chosen level will pay in the kitchen as it is.</summary>
internal static class CoinOutlook
{
    private const int FairCombo = 5;

    /// <summary>
    /// The food that the player does best to upgrade before the level, since all its guests together don't pay enough; 0 when they do, or when there are
    /// no coins for one.
    /// </summary>
    public static int FoodToUpgrade
    {
        get
        {
            var restaurant = GameSetting.IDRestaurant;
            if (GameSetting.Type_Level != LevelGoal.Coins || GameSetting.HasClock || !GameSetting.AreUpgradesOpen || !Recipes.Restaurants.Contains(restaurant)) return 0;
            int[] dishes = [.. GameManage.OrdersAfter(0, GameSetting.CacheTarget).SelectMany(static order => order.Dishes)];
            var combos = dishes.Length / FairCombo * Combo.CoinsOfAll(FairCombo);
            if (dishes.Sum(dish => Common.PriceOfDish(restaurant, dish) + Common.GetCoinTips(dish)) + combos >= GameSetting.GOAL) return 0;
            var foods = dishes.SelectMany(dish => Recipes.FoodsOf(restaurant, dish)).ToHashSet();
            return ItemUpgradeHandlde.AffordableIn(restaurant).Where(thing => foods.Contains(thing.Item)).OrderBy(static thing => thing.Next.Recomment).FirstOrDefault().Item;
        }
    }
}

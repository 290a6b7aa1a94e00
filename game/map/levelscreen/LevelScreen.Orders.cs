namespace Talmoria;

// What the guests of the level will order, shown for as long as there are no boosters to choose from.
public partial class LevelScreen
{
    private const float OrdersY = -104;
    private const float OrdersHeight = 136;
    private const float DishStep = 98;
    private const float DishSize = 1.45f;
    private const float DishesY = -17;
    private const int MostDishes = 5;

    private GameObject orders = null!;

    private void ShowOrders()
    {
        orders.DestroyChildren();
        orders.Term("Result/Dishes", 0, OrdersHeight / 2 - 18, RowWidth, 28, 22, "Ink");
        var dishes = GameSetting.MostOrderedDishes(MostDishes);
        for (var i = 0; i < dishes.Length; i++) StatusObject.FillPlace(dishes[i], orders.Area("Dish", (i - (dishes.Length - 1) / 2f) * DishStep, DishesY, 0, 0), DishSize);
    }
}

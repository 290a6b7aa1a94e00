/*
 * Checks for restaurants 1 to 8 that the dishes in a guest's order can be seen, don't overlap and
 * stay clear of the patience bar. The test sets the upgrades and forms orders, Show puts a guest
 * with an order into the scene, and Check lets the game run, measures the dishes through AreaOf
 * and removes the guests again.
 */
using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class CustomersOrderTests : IDisposable
{
    private readonly HeadlessGame game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    [InlineData(6)]
    [InlineData(7)]
    [InlineData(8)]
    public void No_dish_of_an_order_hides_another_one_or_the_patience(int restaurant)
    {
        AnyContent.Use();
        GameSetting.GoTo(restaurant < 5 ? 1 : 2, restaurant);
        GameSetting.TIME_CUS = 60;
        var dishes = Recipes.DishesOf(restaurant).ToArray();
        foreach (var level in new[] { 1, 2, 3 })
        {
            foreach (var item in ConnectDB.GetUpgradeRes(restaurant).Keys) DataManager.GetInstance().SetItemUpgradeData(restaurant, item, level);
            // No more guests than there can be.
            foreach (var orders in dishes.Select(static dish => new[] { dish }).Concat(dishes.Select(dish => new[] { dishes[0], dish, dishes[^1] })).Chunk(4))
            {
                // Orders are single dishes, then triples of the first dish, one dish and the last:
                // dishes a, b, c give aac, abc and acc, so doubles are covered too.
                Check([.. orders.Select(Show)]);
            }
        }
    }

    private void Check(StatusObject[] orders)
    {
        game.Run(1);
        foreach (var order in orders)
        {
            var dishes = string.Join(", ", order.ObjCustomer.ProductID);
            var areas = order._parentDish.Where(static place => place.ActiveInHierarchy).Select(place => AreaOf(place, dishes)).ToArray();
            var bar = order.TimeLest.GameObject.Position.X - 12;
            Assert.All(areas, area => Assert.InRange(area.High.X, area.Low.X + 20, bar));
            // Dishes are stacked downwards: the top of each must lie at least 20 above its own
            // bottom and no higher than the bottom of the one before.
            for (var i = 1; i < areas.Length; i++) Assert.InRange(areas[i].High.Y, areas[i].Low.Y + 20, areas[i - 1].Low.Y);
            order.ObjCustomer.GameObject.Destroy();
        }
        game.Step();
    }

    private static StatusObject Show(int[] dishes)
    {
        var guest = Scenes.Current.Add(Templates.Create("Prefab/Customer")!).Get<CustomerObject>()!;
        guest.GameObject.SetActive(true);
        guest.ProductID.AddRange(dishes);
        guest.StatusObj.ResetBubble();
        guest.StatusPopup.SetActive(true);
        // A missing second or third dish is passed as 0; the length tells how many count.
        guest.StatusObj.Show(dishes[0], dishes.ElementAtOrDefault(1), dishes.ElementAtOrDefault(2), dishes.Length);
        return guest.StatusObj;
    }

    // What can be seen of a dish.
    private static (Vector2 Low, Vector2 High) AreaOf(GameObject place, string dishes)
    {
        var corners = place.GetAll<Image>().Where(static layer => layer.Picture != null && layer.GameObject.ActiveInHierarchy).SelectMany(static layer =>
        {
            var (area, solid) = (layer.GameObject.Rect, layer.Picture!.Solid);
            return new[] { layer.GameObject.ToCanvas(area.At(new Vector2(solid.X, solid.Y))), layer.GameObject.ToCanvas(area.At(new Vector2(solid.Right, solid.Top))) };
        }).ToArray();
        // This has to come before Aggregate, which throws on an empty sequence without telling the
        // restaurant or the dish.
        Assert.True(corners.Length > 0, $"restaurant {GameSetting.IDRestaurant}: an order of dish {dishes} has no picture");
        return (corners.Aggregate(Vector2.Min), corners.Aggregate(Vector2.Max));
    }
}

using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class KitchenDishTests : DonutFixture
{
    private const int Strawberry = 6;
    private const int Sprinkles = 7;
    private const int Chocolate = 8;
    private const int Nuts = 9;

    [Theory]
    [InlineData(3, Chocolate)]
    [InlineData(5, Chocolate, Nuts)]
    [InlineData(5, Nuts, Chocolate)]
    [InlineData(4, Strawberry)]
    [InlineData(6, Strawberry, Sprinkles)]
    [InlineData(6, Sprinkles, Strawberry)]
    [InlineData(4, Strawberry, Chocolate, Nuts)]
    public void Toppings_make_the_dish_in_any_order(int dish, params int[] toppings)
    {
        Open();
        Bake();
        foreach (var topping in toppings) Tap(topping);
        Assert.Equal([dish, 0, 0, 0], Dishes);
        Assert.Equal((IDFOOD)(dish - 1), Plate(1)._configFood!._idFood);
    }

    [Fact]
    public void A_donut_without_a_free_plate_stays_in_its_oven()
    {
        Open();
        Bake();
        Bake();
        Bake();
        Assert.Equal([2, 2, 0, 0], Dishes);
        Assert.True(Oven(1).isComplete);
    }

    [Fact]
    public void Two_quick_taps_throw_a_dish_away_that_nobody_wants()
    {
        Open();
        Bake();
        Tap(Plate(1).GameObject);
        Game.Run(0.6);
        Tap(Plate(1).GameObject);
        Assert.True(Plate(1).isFull);
        Tap(Plate(1).GameObject);
        Assert.False(Plate(1).isFull);
        Assert.True(GameSetting.isItemRecebin);
    }

    [Fact]
    public void A_plate_is_served_to_the_guest_who_wants_its_dish()
    {
        Open();
        var guest = Seat(3);
        Bake();
        Tap(Plate(1).GameObject);
        Assert.True(Plate(1).isFull);

        Tap(Chocolate);
        Game.Run(0.6);
        Tap(Plate(1).GameObject);
        Assert.Empty(guest.ProductID);
        Assert.Equal([0, 0, 0, 0], Dishes);

        // The second tap comes too late to throw something away.
        Tap(Plate(1).GameObject);
        Assert.False(GameSetting.isItemRecebin);
    }

    [Fact]
    public void Drinks_make_themselves_and_wait_for_a_guest()
    {
        Open();
        var glass = Kitchen.LstItemClick[Drinks].Lstclock[0];
        Assert.True(Game.RunUntil(() => glass.isComplete, 10));
        Tap(Drinks);
        Game.Run(60);
        Assert.True(glass.isComplete);
        Assert.Equal("Lv1_idle", glass.ObjProduct!.Animation);

        var guest = Seat(1);
        Tap(Drinks);
        Assert.Empty(guest.ProductID);
        Assert.False(glass.isComplete);
        Assert.Equal("Lv1_action", glass.ObjProduct.Animation);
        Assert.True(Game.RunUntil(() => glass.isComplete, 10));
    }

    [Fact]
    public void Plates_serve_themselves_for_the_helping_hand_unless_they_are_left_out()
    {
        Open();
        var guest = Seat(2, 2);
        Bake();
        Bake();
        Plate(1).isDontServe = true;
        EventDispatcher.Instance.Dispatch(EventName.AutoServeStorage, null);
        Game.Run(0.4);
        Assert.Equal(2, guest.ProductID.Count);
        Game.Run(0.2);
        Assert.Equal([2, 0, 0, 0], Dishes);
    }

    [Fact]
    public void Dish_numbers_and_pictures_belong_together()
    {
        Assert.Equal([IDFOOD.NONE, IDFOOD.ID1, IDFOOD.ID12, IDFOOD.ID13, IDFOOD.ID45], new[] { 0, 1, 12, 13, 45 }.Select(DishNumber.ToPicture));
        Assert.All(Enumerable.Range(0, 46), static dish => Assert.Equal(dish, DishNumber.FromPicture(DishNumber.ToPicture(dish))));
    }

    [Fact]
    public void A_dish_costs_what_its_parts_cost_and_twice_that_with_the_booster()
    {
        Open();
        var (plain, whole) = (Common.GetPriceDonut(2), Common.GetPriceDonut(5));
        Assert.Equal(Common.Donut_Price + Common.Socola_Price + Common.Hat1_Price, whole);
        Assert.Equal(0, Common.GetPriceDonut(7));
        Upgrade(5, 3);
        Assert.True(Common.GetPriceDonut(5) > whole);
        GameSetting.isDoubleCoin = true;
        Assert.Equal(2 * plain, Common.GetPriceDonut(2));
    }

    [Fact]
    public void What_a_level_opens_stays_open()
    {
        Open(level: 1);
        var open = Kitchen.LstFood.Select(static thing => thing?.ActiveSelf).ToArray();
        Assert.True(open[1]);
        Assert.False(open[0]);
        Assert.False(Kitchen.LstEffect1[1]!.ActiveSelf);

        GameSetting.Num_Levels = 10;
        Kitchen.OpenFood();
        Game.Run(1.2);
        Kitchen.GameObject.Destroy();
        Open(level: 1);
        Assert.All(Kitchen.LstFood, static thing => Assert.NotEqual(false, thing?.ActiveSelf));
    }
}

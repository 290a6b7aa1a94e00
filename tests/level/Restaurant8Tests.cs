using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class Restaurant8Tests() : KitchenFixture(8)
{
    private const int Juice = 0;
    private const int FirstOven = 1;
    private const int HamOven = 4;
    private const int CannoliMachine = 5;
    private const int Dough = 6;
    private const int Sauce = 7;
    private const int Arugula = 8;
    private const int Olives = 9;
    private const int Cheese = 10;
    private const int Salami = 11;
    private const int GreenOlives = 12;
    private const int BrownOlives = 13;
    private const int Cannoli = 14;

    [Theory]
    [InlineData(2)]
    [InlineData(3, Arugula)]
    [InlineData(9, Cheese, Olives, Arugula)]
    [InlineData(13, Salami, Cheese)]
    [InlineData(14, Salami, Olives, Arugula)]
    [InlineData(14, Arugula, Salami, Olives)]
    [InlineData(17, Arugula, Olives, Cheese, Salami)]
    [InlineData(17, Salami, Cheese, Olives, Arugula)]
    [InlineData(17, Cheese, Salami, Arugula, Olives, Salami)]
    public void A_pizza_is_put_together_then_baked_then_served_from_the_oven(int dish, params int[] toppings)
    {
        Open();
        var guest = Seat(dish);
        Tap([Dough, Sauce, .. toppings]);
        Assert.Equal(dish, Plate(1).IDFood);

        Tap(Plate(1).GameObject);
        Assert.False(Plate(1).isFull);
        Assert.Equal(dish, Oven(1).ConfigFood.id);
        Tap(FirstOven);
        Assert.NotEmpty(guest.ProductID);

        WaitFor(Oven(1));
        Tap(FirstOven);
        Assert.Empty(guest.ProductID);
        Assert.False(Oven(1).isNull || Oven(1).ConfigFood.GameObject.ActiveInHierarchy);
    }

    [Fact]
    public void A_raw_ham_goes_into_its_oven()
    {
        Open();
        Tap(Kitchen.GameObject.Find("Pixels/table/ham")!);
        WaitFor(Station(HamOven));
        Assert.Equal(18, Kitchen.lstStorage[3].IDFood);
    }

    [Fact]
    public void Every_order_of_toppings_leads_to_the_same_pizza()
    {
        Open();
        int[] toppings = [Arugula, Olives, Cheese, Salami];
        var met = new Dictionary<int, int>();
        foreach (var order in Orders(toppings))
        {
            Plate(1).InitFoodStorage(2);
            var on = 0;
            foreach (var topping in order)
            {
                Plate(1).isFull = true;
                Kitchen.LstItemClick[topping].RestaurantAction();
                on |= 1 << topping;
                Assert.Equal(Plate(1).IDFood, met.TryGetValue(on, out var known) ? known : met[on] = Plate(1).IDFood);
            }
        }
        Assert.Equal(Enumerable.Range(3, 15), met.Values.Order());
    }

    [Fact]
    public void Toppings_need_sauce_and_a_hand_shows_what_comes_first()
    {
        Open();
        Seat(3);
        _ = AutoTutorial.Instance;
        Game.Step(1);
        Tap(Arugula);
        Assert.Equal(Thing(Dough), PointedAt);

        Tap(Dough);
        Assert.Null(PointedAt);
        foreach (var tap in new[] { Thing(Salami), Thing(Dough), Plate(1).GameObject })
        {
            Tap(tap);
            Assert.Equal(Thing(Sauce), PointedAt);
            Assert.Equal(0, Plate(1).IDFood);
        }

        Tap(Sauce);
        Assert.Null(PointedAt);
        Assert.Equal(2, Plate(1).IDFood);
    }

    [Fact]
    public void A_pizza_waits_for_a_free_oven_until_two_quick_taps_throw_it_away()
    {
        Open(2);
        MakePizza();
        MakePizza();
        Tap(Dough, Sauce, Cheese);
        Assert.Equal([2, 2], new[] { Oven(1), Oven(2) }.Select(static oven => oven.ConfigFood.id));

        Tap(Plate(1).GameObject);
        Tap(Salami);
        Tap(Plate(1).GameObject);
        Assert.Equal(13, Plate(1).IDFood);
        Assert.False(GameSetting.isItemRecebin || Oven(3).isNull);

        Tap(Plate(1).GameObject);
        Assert.False(Plate(1).isFull);
        Assert.True(GameSetting.isItemRecebin);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_pizza_that_nobody_wants_stays_in_the_oven_until_it_is_thrown_away(bool burnt)
    {
        Open();
        Seat(3);
        MakePizza();
        WaitFor(Oven(1));
        if (burnt) Assert.True(Game.RunUntil(() => Oven(1).Burn, 20));
        Assert.Equal(burnt, Oven(1).ConfigFood.imgChay.GameObject.ActiveSelf);

        Tap(FirstOven);
        Game.Run(0.6);
        Assert.True(Oven(1).isNull);
        if (!burnt) Tap(FirstOven);
        Tap(FirstOven);
        Assert.False(Oven(1).isNull || Oven(1).Burn);
        Assert.True(GameSetting.isItemRecebin);

        MakePizza();
        Assert.False(Oven(1).ConfigFood.imgChay.GameObject.ActiveSelf);
    }

    [Fact]
    public void A_burnt_pizza_that_a_second_chance_saves_looks_fresh()
    {
        Open();
        var guest = Seat(2);
        MakePizza();
        Assert.True(Game.RunUntil(() => Oven(1).Burn, 60));
        UIChanceHandle.SaveFood();
        Game.Run(0.5);
        Assert.False(Oven(1).Burn || Oven(1).ConfigFood.imgChay.GameObject.ActiveSelf);
        Tap(FirstOven);
        Assert.Empty(guest.ProductID);
    }

    [Fact]
    public void The_ham_oven_fills_the_free_plates_and_hams_take_their_own_toppings()
    {
        Open(2);
        var guest = Seat(21, 18);
        Tap(HamOven);
        WaitFor(Station(HamOven));
        Assert.Equal([0, 0, 0, 18, 18, 0], Dishes);

        Tap(BrownOlives, GreenOlives, GreenOlives, Salami);
        Assert.Equal([21, 19], Dishes[3..5]);
        Tap(Plate(4).GameObject);
        Assert.Equal([18], guest.ProductID);

        Tap(HamOven);
        WaitFor(Station(HamOven));
        Assert.Equal([0, 0, 0, 18, 19, 0], Dishes);
        Game.Run(60);
        Assert.False(GameSetting.isItemFire);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void Cannoli_and_juice_are_served_from_their_machines(int upgrades)
    {
        Open(upgrades);
        var cannoli = Station(CannoliMachine);
        Tap(Cannoli, CannoliMachine);
        WaitFor(cannoli);
        Assert.Equal(upgrades, cannoli.FriedFood.Count(static cup => cup.ActiveSelf));

        var juice = Station(Juice);
        Assert.True(Game.RunUntil(() => juice.LstCoffee.Sum() == upgrades, 30));
        Game.Run(5);
        Assert.False(juice.GameObject.ActiveSelf);

        var guest = Seat(1, 22);
        Assert.True(ManageRestarant.IsReady(1) && ManageRestarant.IsReady(22));
        Tap(Cannoli, Juice);
        Assert.Empty(guest.ProductID);
        Assert.Equal([upgrades - 1, upgrades - 1], [cannoli.LstCoffee.Sum(), juice.LstCoffee.Sum()]);
        Assert.True(Game.RunUntil(() => juice.LstCoffee.Sum() == upgrades, 30));
    }

    private static IEnumerable<int[]> Orders(int[] items) =>
        items.Length == 0 ? [[]] : items.SelectMany(first => Orders([.. items.Where(item => item != first)]).Select(rest => (int[])[first, .. rest]));

    private static GameObject? PointedAt => AutoTutorial.Instance.handError?.Parent;

    private GameObject Thing(int item) => Kitchen.LstItemClick[item].GameObject;

    private StorageBase Plate(int number) => Kitchen.lstStorage[number - 1];

    private ClockRes8 Oven(int number) => (ClockRes8)Station(FirstOven + number - 1);

    private void MakePizza()
    {
        Tap(Dough, Sauce);
        Tap(Plate(1).GameObject);
    }
}

using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class Restaurant4Tests() : KitchenFixture(4)
{
    private const int BurgerGrill = 0;
    private const int HotDogGrill = 3;
    private const int Patties = 6;
    private const int Lettuce = 7;
    private const int Tomato = 8;
    private const int Sausages = 9;
    private const int Cucumber = 10;
    private const int Coffee = 11;
    private const int Fryer = 12;
    private const int BurgerBuns = 13;
    private const int HotDogBuns = 14;
    private const int Ketchup = 15;
    private const int Fries = 16;

    private const int FirstHotDogPlate = 0;
    private const int FirstBurgerPlate = 3;

    [Theory]
    [InlineData(2)]
    [InlineData(3, Lettuce)]
    [InlineData(4, Tomato)]
    [InlineData(5, Lettuce, Tomato)]
    [InlineData(5, Tomato, Lettuce)]
    [InlineData(4, Ketchup, Cucumber, Tomato, Tomato)]
    [InlineData(6)]
    [InlineData(7, Cucumber)]
    [InlineData(8, Ketchup)]
    [InlineData(9, Cucumber, Ketchup)]
    [InlineData(9, Ketchup, Cucumber)]
    [InlineData(7, Lettuce, Tomato, Cucumber)]
    public void Bun_meat_and_toppings_make_a_dish_that_its_guest_takes(int dish, params int[] toppings)
    {
        Open();
        var place = dish < 6 ? CookBurger() : CookHotDog();
        Tap(toppings);
        Assert.Equal(dish, Dishes[place]);

        var guest = Seat(dish);
        Game.Run(0.6);
        Tap(Kitchen.lstStorage[place].GameObject);
        Assert.Empty(guest.ProductID);
        Assert.All(Kitchen.lstStorage, static plate => Assert.False(plate.isFull));
    }

    [Fact]
    public void A_new_bun_shows_nothing_of_the_last_hot_dog()
    {
        Open();
        var plate = (StorageRes4)Kitchen.lstStorage[CookHotDog()];
        Tap(Ketchup, Cucumber);
        Assert.True(Shows(plate.Sausage) && Shows(plate.Sauce) && Shows(plate.Vege2));
        plate.ServerDone();
        Tap(HotDogBuns);
        Assert.True(Shows(plate.BunHogDog1));
        Assert.False(Shows(plate.Sausage) || Shows(plate.Sauce) || Shows(plate.Vege2));
    }

    [Theory]
    [InlineData(BurgerBuns, Patties, BurgerGrill, FirstBurgerPlate, 0)]
    [InlineData(HotDogBuns, Sausages, HotDogGrill, FirstHotDogPlate, -1)]
    public void Meat_waits_for_a_bun_and_a_hand_points_at_the_buns(int buns, int meat, int grill, int plate, int bareBun)
    {
        Open(2);
        var hint = AutoTutorial.Instance;
        Seat(1);
        Tap(meat);
        WaitFor(Station(grill));
        Tap(grill);
        Assert.True(Station(grill).isComplete);
        Assert.Equal(Kitchen.LstItemClick[buns].GameObject, hint.handError!.Parent);

        Tap(buns, buns, buns);
        Assert.False(hint.showError);
        Assert.Equal([bareBun, bareBun], Dishes[plate..(plate + 2)]);
        Assert.False(Kitchen.lstStorage[plate + 2].isFull);

        // Nobody can take a bun alone, and no topping holds on it.
        Tap(Lettuce, Ketchup);
        Tap(Kitchen.lstStorage[plate].GameObject);
        Assert.Equal(bareBun, Dishes[plate]);

        Tap(grill);
        Assert.False(Station(grill).isNull);
        Assert.Equal([bareBun == 0 ? 2 : 6, bareBun], Dishes[plate..(plate + 2)]);
    }

    [Fact]
    public void A_topping_without_a_dish_is_refused_at_once_while_fries_are_coming()
    {
        Open();
        Tap(Fryer);
        Assert.True(Game.RunUntil(() => Station(Fryer).IsAlmostReady, 20));
        var lettuce = Kitchen.LstItemClick[Lettuce].GameObject;
        var place = lettuce.LocalPosition;
        Tap(Lettuce);
        Game.Step(2);
        Assert.NotEqual(place, lettuce.LocalPosition);
    }

    [Fact]
    public void Meat_without_any_free_plate_raises_no_hand()
    {
        Open();
        CookBurger();
        Tap(Patties);
        WaitFor(Station(BurgerGrill));
        Tap(BurgerGrill);
        Assert.False(AutoTutorial.Instance.showError);
        Assert.True(Station(BurgerGrill).isComplete);
    }

    [Theory]
    [InlineData(Patties, BurgerGrill)]
    [InlineData(Sausages, HotDogGrill)]
    public void Burnt_meat_is_thrown_away_by_two_taps(int meat, int grill)
    {
        Open();
        Tap(meat);
        Assert.True(Game.RunUntil(() => Station(grill).Burn, 40));
        Tap(meat);
        Tap(grill);
        Game.Run(0.6);
        Assert.True(Station(grill).Burn);
        Tap(grill);
        Assert.False(Station(grill).Burn || Station(grill).isNull);
        Assert.EndsWith("empty", Station(grill).ObjProduct!.Animation, StringComparison.Ordinal);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void The_fryer_fills_a_portion_for_each_of_its_levels(int level)
    {
        Open(level);
        var fryer = Station(Fryer);
        Tap(Fryer);
        Game.Run(1);
        Tap(Fryer);
        Assert.InRange(fryer.time, 1, 1.2f);
        WaitFor(fryer);
        Assert.Equal(level, Portions(fryer));
        Game.Run(60);
        Assert.False(fryer.Burn);

        Tap(Fries);
        Assert.Equal(level, Portions(fryer));
        var guest = Seat(10);
        Tap(Fries);
        Assert.Empty(guest.ProductID);
        Assert.Equal(level - 1, Portions(fryer));

        Tap(Fryer);
        WaitFor(fryer);
        Assert.Equal(level, Portions(fryer));
    }

    [Fact]
    public void The_first_ready_coffee_is_served_and_made_anew()
    {
        Open(2);
        var cups = Kitchen.LstItemClick[Coffee].Lstclock;
        WaitFor(cups[1]);
        Assert.False(cups[2].GameObject.ActiveInHierarchy);
        var guest = Seat(1);
        Assert.True(ManageRestarant.IsReady(1));
        Tap(Coffee);
        Assert.Empty(guest.ProductID);
        Assert.False(cups[0].isComplete);
        Assert.True(cups[0].GameObject.ActiveSelf && cups[1].isComplete);
    }

    private static bool Shows(Image? image) => image is { GameObject.ActiveInHierarchy: true };

    private static int Portions(ClockBase fryer)
    {
        var shown = fryer.FriedFood.Count(static portion => portion.ActiveInHierarchy);
        Assert.Equal(fryer.LstCoffee.Sum(), shown);
        return shown;
    }

    private int CookBurger() => Cook(BurgerBuns, Patties, BurgerGrill, FirstBurgerPlate);

    private int CookHotDog() => Cook(HotDogBuns, Sausages, HotDogGrill, FirstHotDogPlate);

    // Tells on which plate it lies.
    private int Cook(int buns, int meat, int grill, int plate)
    {
        Tap(buns, meat);
        WaitFor(Station(grill));
        Tap(grill);
        return plate;
    }
}

using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class Restaurant7Tests() : KitchenFixture(7)
{
    private const int Meat = 0;
    private const int Oven = 1;
    private const int RedCabbage = 2;
    private const int Broccoli = 3;
    private const int Dumplings = 4;
    private const int Sausage = 5;
    private const int Cheese = 6;
    private const int FruitMachine = 7;
    private const int Juice = 8;
    private const int MeatPan = 9;
    private const int CabbagePot = 12;
    private const int Fruit = 15;

    private StorageBase MeatPlate => Kitchen.lstStorage[0];

    private StorageBase ToastBoard => Kitchen.lstStorage[3];

    [Theory]
    [InlineData(3)]
    [InlineData(4, CabbagePot)]
    [InlineData(5, Broccoli, Broccoli)]
    [InlineData(6, CabbagePot, Broccoli)]
    [InlineData(6, Broccoli, CabbagePot)]
    [InlineData(7, Dumplings, Sausage, Cheese)]
    [InlineData(8, CabbagePot, Dumplings)]
    [InlineData(9, Dumplings, Broccoli)]
    [InlineData(10, Dumplings, Broccoli, CabbagePot)]
    [InlineData(10, CabbagePot, Dumplings, Broccoli)]
    public void Whatever_comes_first_the_meat_is_the_dish_that_the_guest_wants(int dish, params int[] toppings)
    {
        Open();
        var guest = Seat(dish);
        Tap(Meat, RedCabbage);
        WaitFor(Station(MeatPan));
        WaitFor(Station(CabbagePot));
        Tap(MeatPan);
        Tap(toppings);
        Assert.Equal((dish, DishNumber.ToPicture(dish)), (MeatPlate.IDFood, MeatPlate._configFood!._idFood));
        Assert.Equal(toppings.Contains(CabbagePot), !Station(CabbagePot).isNull);

        Tap(MeatPlate.GameObject);
        Assert.Empty(guest.ProductID);
        Assert.All(Dishes, static left => Assert.Equal(0, left));
    }

    [Theory]
    [InlineData(12, Sausage, Cheese)]
    [InlineData(13, Cheese, Sausage, Broccoli)]
    public void Sausage_and_cheese_keep_each_other_off_the_bread(int dish, params int[] toppings)
    {
        Open();
        var guest = Seat(dish);
        Tap(Sausage, Oven);
        WaitFor(Station(Oven));
        Assert.Equal(11, ToastBoard.IDFood);
        Tap(toppings);
        Assert.Equal(dish, ToastBoard.IDFood);
        Tap(ToastBoard.GameObject);
        Assert.Empty(guest.ProductID);
    }

    /// <summary>Whoever taps the sausage a moment before the bread comes gets it on the bread, and nothing shakes its head.</summary>
    [Theory]
    [InlineData(0.5f, true)]
    [InlineData(2, false)]
    public void What_is_put_on_bread_may_come_a_moment_too_early(float left, bool isCarriedOut)
    {
        Open();
        Tap(Oven);
        Assert.True(Game.RunUntil(() => Station(Oven).TimeCook - Station(Oven).time <= left, 20));
        var sausage = Kitchen.LstItemClick[Sausage].GameObject;
        var rest = sausage.LocalPosition;
        Tap(sausage);
        Assert.Equal(isCarriedOut, sausage.LocalPosition == rest);
        WaitFor(Station(Oven));
        Game.Run(0.3);
        Assert.Equal(isCarriedOut ? 12 : 11, ToastBoard.IDFood);
    }

    [Fact]
    public void Bread_from_the_basket_goes_into_the_oven()
    {
        Open();
        Tap(Kitchen.GameObject.Find("Pixels/table/bread basket")!);
        WaitFor(Station(Oven));
        Assert.Equal(11, ToastBoard.IDFood);
    }

    [Fact]
    public void The_oven_fills_free_boards_only_and_never_burns()
    {
        Open(2);
        Tap(Oven);
        WaitFor(Station(Oven));
        Assert.Equal([0, 0, 0, 11, 11, 0], Dishes);
        Tap(Sausage);
        Seat(11);
        Tap(Kitchen.lstStorage[4].GameObject);
        Assert.Equal([0, 0, 0, 12, 0, 0], Dishes);
        Tap(Oven);
        WaitFor(Station(Oven));
        Game.Run(60);
        Assert.Equal([0, 0, 0, 12, 11, 0], Dishes);
        Assert.False(GameSetting.isItemFire);
    }

    [Fact]
    public void The_fruit_machine_is_silent_once_it_is_done()
    {
        Open();
        Tap(FruitMachine);
        Assert.True(ManageSoundPan4.Instance!.audioSource.IsPlaying);
        WaitFor(Station(FruitMachine));
        Assert.False(Game.RunUntil(static () => ManageSoundPan4.Instance!.audioSource.IsPlaying, 12));
    }

    [Fact]
    public void Cabbage_waits_in_its_pot_for_meat_without_any_and_burns_there()
    {
        Open(2);
        Tap(Meat, Meat, RedCabbage, RedCabbage, RedCabbage);
        Assert.Equal([true, true, false], Enumerable.Range(CabbagePot, 3).Select(pot => Station(pot).isNull));
        WaitFor(Station(CabbagePot));
        Tap(CabbagePot);
        Assert.True(Station(CabbagePot).isComplete);

        WaitFor(Station(MeatPan));
        Tap(MeatPan, CabbagePot, MeatPan + 1, CabbagePot + 1);
        Assert.Equal([4, 4, 0, 0, 0, 0], Dishes);
        Tap(RedCabbage);
        Assert.True(Game.RunUntil(() => Station(CabbagePot).Burn, 40));
        Tap(CabbagePot);
        Assert.True(Station(CabbagePot).Burn);
        Tap(CabbagePot);
        Assert.False(Station(CabbagePot).isNull);
        Assert.True(GameSetting.isItemRecebin);
    }

    [Fact]
    public void Fruit_comes_in_batches_and_juice_presses_itself()
    {
        Open(2);
        var machine = Station(FruitMachine);
        Tap(Fruit, FruitMachine);
        WaitFor(machine);
        Assert.Equal([1, 1, 0], machine.LstCoffee);
        Tap(Fruit);
        var guest = Seat(2, 1);
        Tap(Fruit);
        Assert.Equal([0, 1, 0], machine.LstCoffee);
        Assert.Equal([false, true, false], machine.FriedFood.Select(static cup => cup.ActiveSelf));

        WaitFor(Station(Juice));
        Assert.True(ManageRestarant.IsReady(1));
        Tap(Juice);
        Assert.Empty(guest.ProductID);
        Assert.False(Station(Juice).isComplete);
        WaitFor(Station(Juice));
        Assert.Equal([Kitchen.LstItemClick[Juice], Kitchen.LstItemClick[Fruit]], Kitchen.LstItemClickHelpingHand);
    }
}

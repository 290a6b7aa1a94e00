using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>What machines can do in a kitchen for which there is no code.</summary>
public sealed class DataMachineTests : KitchenFixture
{
    private const int Toaster = 2;
    private const int WaffleIron = 3;
    private const int Popcorn = 4;

    public DataMachineTests() : base(12) => NoodleHouse.Add();

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_drink_that_is_served_is_made_anew(int drink)
    {
        Open(2);
        var glass = Station(drink);
        WaitFor(glass);
        Tap(drink);
        Assert.True(glass.isComplete);
        var guest = Seat(1);
        Tap(drink);
        Assert.Empty(guest.ProductID);
        Assert.Equal(glass.ImgProduct == null ? "" : "res5/coc2", glass.ImgProduct?.PictureName ?? "");
        Assert.True(glass.GameObject.ActiveSelf);
        WaitFor(glass);
    }

    [Fact]
    public void A_batch_comes_onto_the_free_plates_in_use()
    {
        Open(2);
        Tap(Toaster);
        WaitFor(Station(Toaster));
        Assert.Equal([2, 2, 0, 0, 0], Dishes);

        var guest = Seat(2);
        Tap(Kitchen.lstStorage[1].GameObject);
        Assert.Empty(guest.ProductID);
        Tap(Toaster);
        WaitFor(Station(Toaster));
        Assert.Equal([2, 2, 0, 0, 0], Dishes);
        Game.Run(20);
        Assert.False(GameSetting.isItemFire);
    }

    [Fact]
    public void A_machine_starts_at_a_tap_and_gives_its_food_at_the_next()
    {
        Open(2);
        var iron = Station(WaffleIron);
        Tap(WaffleIron);
        Game.Run(1);
        Assert.Equal("Lv2_2", iron.ObjProduct!.Animation);
        Assert.InRange(iron.ObjProduct.Time, 2, 2.1f);
        WaitFor(iron);
        Tap(WaffleIron);
        Assert.Equal([0, 0, 0, 3, 3], Dishes);
        Assert.Equal("Lv2_empty", iron.ObjProduct.Animation);

        Tap(WaffleIron);
        Assert.True(Game.RunUntil(() => iron.Burn, 20));
        Assert.Equal("Lv2_2chay", iron.ObjProduct.Animation);
        Tap(WaffleIron, WaffleIron);
        Assert.False(iron.Burn || iron.GameObject.ActiveSelf);
    }

    [Fact]
    public void Portions_are_served_before_a_machine_makes_new_ones()
    {
        Open(2);
        var machine = Station(Popcorn);
        Tap(Popcorn);
        WaitFor(machine);
        Tap(Popcorn);
        Assert.Equal([true, true, false], machine.FriedFood.Select(static portion => portion.ActiveSelf));

        var guest = Seat(4, 4, 4);
        Tap(Popcorn, Popcorn);
        Assert.Equal([4], guest.ProductID);
        Assert.False(machine.GameObject.ActiveSelf);
        Tap(Popcorn);
        Assert.True(machine.GameObject.ActiveSelf);
    }

    [Fact]
    public void Rules_place_and_show_things()
    {
        Open(2);
        Assert.Equal([new Vector2(400, -500), new Vector2(600, -500)], new[] { Toaster, Popcorn }.Select(item => Kitchen.LstItemClick[item].GameObject.LocalPosition));
        var soda = Kitchen.GameObject.GetAll<CreateSoda>().Single();
        soda.InitSoda();
        Assert.False(soda.GameObject.ActiveSelf);
        soda.isFull = true;
        soda.InitSoda();
        Assert.True(soda.GameObject.ActiveSelf);

        var sign = Kitchen.GameObject.GetAll<ManagePosClose>().Single().GameObject;
        var place = sign.AnchoredPosition;
        foreach (var (restaurant, x) in new[] { (12, place.X), (5, -500), (11, -500) })
        {
            sign.Get<ManagePosClose>()!.Restaurant = restaurant;
            sign.SetActive(false);
            sign.SetActive(true);
            Assert.Equal(place with { X = x }, sign.AnchoredPosition);
        }
    }
}

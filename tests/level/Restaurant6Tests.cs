using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class Restaurant6Tests() : KitchenFixture(6)
{
    private const int Bread = 0;
    private const int Cheese = 1;
    private const int Ham = 2;
    private const int HamStand = 3;
    private const int Egg = 4;
    private const int Olives = 5;
    private const int Tomatoes = 6;
    private const int Juice = 7;
    private const int BreadGrill = 8;
    private const int EggPan = 11;
    private const int CakeOven = 14;
    private const int StrawberryCream = 15;
    private const int Chocolate = 16;
    private const int CakeStand = 17;

    private StorageBase[] CakePlates => [.. Kitchen.lstStorage.Skip(6)];

    [Theory]
    [InlineData(2, Bread, Olives, Tomatoes, Chocolate)]
    [InlineData(3, Bread, Cheese)]
    [InlineData(4, Bread, Ham)]
    [InlineData(5, Bread, Cheese, Ham)]
    [InlineData(5, Bread, Ham, Cheese, Ham)]
    [InlineData(6, Egg, Cheese, Ham)]
    [InlineData(7, Egg, Olives)]
    [InlineData(8, Egg, Tomatoes)]
    [InlineData(9, Egg, Olives, Tomatoes)]
    [InlineData(9, Egg, Tomatoes, Olives, Tomatoes)]
    public void Taps_make_a_dish_for_the_guest_who_wants_it(int dish, int raw, params int[] toppings)
    {
        Open();
        var guest = Seat(dish);
        var (pan, plate) = raw == Bread ? (BreadGrill, Kitchen.lstStorage[0]) : (EggPan, Kitchen.lstStorage[3]);
        CutHam();
        Cook(raw, pan);
        Tap(toppings);

        Assert.Equal(dish, plate.IDFood);
        Assert.Equal(DishNumber.ToPicture(dish), plate._configFood!._idFood);
        Tap(plate.GameObject);
        Assert.Empty(guest.ProductID);
        Assert.All(Dishes, static left => Assert.Equal(0, left));
        Assert.Empty(plate._parentFood.Children);
    }

    [Fact]
    public void Each_portion_of_ham_goes_on_the_first_bread_without_any()
    {
        Open(2);
        Tap(Ham);
        CutHam();
        Assert.Equal([1, 1, 0], Station(HamStand).LstCoffee);
        Tap(Ham);
        Assert.Equal([1, 1, 0], Station(HamStand).LstCoffee);

        Cook(Bread, BreadGrill);
        Cook(Bread, BreadGrill);
        Tap(Ham, Cheese, Cheese);
        Assert.Equal([5, 3], Dishes[..2]);
        Tap(Ham, Ham);
        Assert.Equal([5, 5], Dishes[..2]);
        Assert.Equal([false, false, false], Station(HamStand).FriedFood.Select(static portion => portion.ActiveSelf));

        CutHam();
        Assert.Equal([true, true, false], Station(HamStand).FriedFood.Select(static portion => portion.ActiveSelf));
        Game.Run(60);
        Assert.False(GameSetting.isItemFire);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Upgrades_tell_how_many_pans_plates_and_cakes_are_in_use(int upgrades)
    {
        Open(upgrades);
        for (var i = 0; i < 4; i++) Tap(Bread, Egg);
        Tap(CakeOven);
        Assert.Equal(2 * upgrades, Enumerable.Range(BreadGrill, 6).Count(pan => Station(pan).isNull));
        Assert.Equal(3 * upgrades, Kitchen.lstStorage.Count(static plate => plate.GameObject.ActiveInHierarchy));
        WaitFor(Station(CakeOven));
        Assert.Equal(upgrades, CakePlates.Count(static plate => plate is { isFull: true, IDFood: 10 }));

        for (var pan = 0; pan < upgrades; pan++) Tap(BreadGrill + pan);
        Cook(Bread, BreadGrill);
        Assert.True(Station(BreadGrill).isComplete);
    }

    [Fact]
    public void The_oven_bakes_cakes_for_the_plates_that_are_empty()
    {
        Open(3);
        Bake();
        Tap(StrawberryCream, Chocolate, StrawberryCream, Chocolate);
        Assert.Equal([11, 12, 11], CakePlates.Select(static plate => plate.IDFood));
        Assert.Equal("res6/kem3-OQ3", CakePlates[1].imgFood!.PictureName);

        var guest = Seat(12, 10);
        Tap(CakePlates[1].GameObject);
        Assert.Equal([10], guest.ProductID);
        Assert.False(CakePlates[1].isFull || CakePlates[1].imgFood!.GameObject.ActiveSelf);
        Tap(CakeStand);
        Assert.Equal([10], guest.ProductID);
        Bake();
        Assert.Equal([11, 10, 11], CakePlates.Select(static plate => plate.IDFood));
        Assert.Equal("res6/icream2_3", CakePlates[1].imgFood!.PictureName);
    }

    [Fact]
    public void A_cake_can_be_served_only_once()
    {
        Open();
        Bake();
        Tap(CakeStand);
        Assert.True(CakePlates[0].isFull);
        var guest = Seat(10, 10);
        Tap(CakeStand);
        Assert.False(CakePlates[0].isFull || CakePlates[0].imgFood!.GameObject.ActiveSelf);
        Tap(CakeStand);
        Tap(CakePlates[0].GameObject);
        Assert.Equal([10], guest.ProductID);
    }

    [Theory]
    [InlineData(Bread, BreadGrill, "naubanh2", "chay2")]
    [InlineData(Egg, EggPan, "banhsong", "chay")]
    public void Burnt_food_blocks_its_pan_until_it_is_thrown_away(int raw, int pan, string cooking, string burnt)
    {
        Open(2);
        Tap(raw);
        Assert.Equal(cooking, Station(pan).ObjProduct!.Animation);
        Assert.True(Game.RunUntil(() => Station(pan).Burn, 40));
        Assert.Equal(burnt, Station(pan).ObjProduct!.Animation);
        Tap(pan);
        Game.Run(0.6);
        Assert.True(Station(pan).Burn);
        Tap(pan);
        Assert.False(Station(pan).Burn || Station(pan).isNull);
        Assert.All(Dishes, static dish => Assert.Equal(0, dish));
        Assert.Equal("chao-idle", Station(pan).ObjProduct!.Animation);
    }

    [Fact]
    public void A_served_glass_is_filled_again()
    {
        Open();
        Assert.Equal([Kitchen.LstItemClick[Juice]], Kitchen.LstItemClickHelpingHand);
        var glass = Station(Juice);
        WaitFor(glass);
        Tap(Juice);
        Assert.Equal((true, "cup-lv1-idle"), (glass.isComplete, glass.ObjProduct!.Animation));
        Seat(1);
        Assert.True(ManageRestarant.IsReady(1));
        Tap(Juice);
        Assert.Equal((false, "cup-lv1-active"), (glass.isComplete, glass.ObjProduct.Animation));
        WaitFor(glass);
    }

    /// <summary>Cooks something and puts it on a plate.</summary>
    private void Cook(int raw, int pan)
    {
        Tap(raw);
        WaitFor(Station(pan));
        Tap(pan);
    }

    private void CutHam() => Run(HamStand);

    private void Bake() => Run(CakeOven);

    private void Run(int machine)
    {
        Tap(machine);
        WaitFor(Station(machine));
    }
}

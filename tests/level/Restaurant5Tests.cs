using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class Restaurant5Tests() : KitchenFixture(5)
{
    private const int Duck = 0;
    private const int Potatoes = 1;
    private const int Beans = 2;
    private const int Fish = 3;
    private const int Avocado = 4;
    private const int Caviar = 5;
    private const int MacaronMachine = 6;
    private const int Juice = 7;
    private const int DuckPan = 8;
    private const int FishPan = 11;
    private const int Macarons = 14;

    private StorageBase DuckPlate => Kitchen.lstStorage[0];

    [Theory]
    [InlineData(2, Duck)]
    [InlineData(3, Duck, Potatoes)]
    [InlineData(4, Duck, Beans)]
    [InlineData(5, Duck, Potatoes, Beans)]
    [InlineData(5, Duck, Beans, Potatoes, Beans, Avocado, Caviar)]
    [InlineData(6, Fish)]
    [InlineData(7, Fish, Avocado)]
    [InlineData(8, Fish, Caviar)]
    [InlineData(9, Fish, Avocado, Caviar)]
    [InlineData(9, Fish, Caviar, Avocado, Caviar, Potatoes, Beans)]
    public void Taps_make_a_dish_for_the_guest_who_wants_it(int dish, int raw, params int[] toppings)
    {
        Open();
        var (pan, place) = raw == Duck ? (DuckPan, 0) : (FishPan, 3);
        var plate = CookAndServe(dish, raw, pan, place, toppings);
        Assert.Empty(plate._parentFood.Children);
    }

    [Fact]
    public void Toppings_go_on_the_first_dish_that_lacks_them()
    {
        Open(2);
        Roast();
        Roast();
        Tap(Potatoes);
        Assert.Equal([3, 2, 0, 0, 0, 0], Dishes);
        Tap(Potatoes, Potatoes, Beans);
        Assert.Equal([5, 3, 0, 0, 0, 0], Dishes);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Upgrades_tell_how_many_pans_and_plates_are_in_use(int upgrades)
    {
        Open(upgrades);
        for (var i = 0; i < 4; i++) Tap(Duck, Fish);
        var pans = Enumerable.Range(DuckPan, 6).Select(Station).ToArray();
        Assert.Equal([upgrades, upgrades], new[] { pans[..3], pans[3..] }.Select(static kind => kind.Count(static pan => pan.isNull)));
        Assert.Equal(2 * upgrades, Kitchen.lstStorage.Count(static plate => plate.GameObject.ActiveInHierarchy));

        WaitFor(pans[upgrades - 1]);
        for (var pan = 0; pan < upgrades; pan++) Tap(DuckPan + pan);
        Tap(Duck);
        WaitFor(pans[0]);
        Tap(DuckPan);
        Assert.True(pans[0].isComplete);
        Seat(2);
        Tap(DuckPlate.GameObject);
        Tap(DuckPan);
        Assert.False(pans[0].isNull);
        Assert.Equal(2, DuckPlate.IDFood);
    }

    [Fact]
    public void Burnt_food_blocks_its_pan_until_it_is_thrown_away()
    {
        Open();
        Upgrade(8, 3);
        Upgrade(11, 3);
        Tap(Duck, Fish);
        Assert.Equal(("lv3_song", "Lv1_song"), (Station(DuckPan).ObjProduct!.Animation, Station(FishPan).ObjProduct!.Animation));
        Assert.True(Game.RunUntil(() => Station(DuckPan).Burn && Station(FishPan).Burn, 30));
        Assert.Equal(("lv3_chay", "Lv1_chay"), (Station(DuckPan).ObjProduct!.Animation, Station(FishPan).ObjProduct!.Animation));

        Tap(DuckPan, Duck);
        Assert.True(Station(DuckPan).Burn);
        Assert.Equal([0, 0, 0, 0, 0, 0], Dishes);
        Tap(DuckPan, FishPan, FishPan);
        Assert.False(Station(DuckPan).isNull || Station(FishPan).isNull || Station(FishPan).Burn);
        Assert.True(GameSetting.isItemRecebin);
        Tap(Duck);
        Assert.Equal("lv3_song", Station(DuckPan).ObjProduct!.Animation);
    }

    [Fact]
    public void The_machine_bakes_macarons_in_batches()
    {
        Open(2);
        MakesPortionsInBatches(MacaronMachine, Macarons, 10);
    }

    [Fact]
    public void A_served_glass_is_empty_until_the_next_juice_is_mixed()
    {
        Open();
        var glass = Station(Juice);
        WaitFor(glass);
        Assert.EndsWith("coc1", glass.ImgProduct!.PictureName, StringComparison.Ordinal);
        Tap(Juice);
        Assert.True(glass.isComplete);

        Seat(1);
        Assert.True(ManageRestarant.IsReady(1));
        Tap(Juice);
        Assert.EndsWith("coc1b", glass.ImgProduct.PictureName, StringComparison.Ordinal);
        WaitFor(glass);
        Assert.EndsWith("coc1", glass.ImgProduct.PictureName, StringComparison.Ordinal);
    }

    [Fact]
    public void The_helping_hand_only_serves()
    {
        Open();
        Assert.Equal([Kitchen.LstItemClick[Juice], Kitchen.LstItemClick[Macarons]], Kitchen.LstItemClickHelpingHand);
    }

    /// <summary>Roasts a duck and puts it on a plate.</summary>
    private void Roast()
    {
        Tap(Duck);
        WaitFor(Station(DuckPan));
        Tap(DuckPan);
    }
}

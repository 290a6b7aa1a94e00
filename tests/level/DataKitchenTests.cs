using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>A kitchen for which there is no code.</summary>
public sealed class DataKitchenTests : KitchenFixture
{
    private const int Wok = 1;
    private const int Pot = 4;
    private const int Noodles = 5;
    private const int Rice = 6;
    private const int Sprouts = 9;
    private const int Leek = 10;
    private const int Shrimps = 11;
    private const int ShrimpPan = 12;
    private const int Peas = 13;
    private const int Eggs = 14;
    private const int EggPan = 15;

    public DataKitchenTests() : base(9) => NoodleHouse.Add();

    [Theory]
    [InlineData(2)]
    [InlineData(3, Sprouts)]
    [InlineData(4, Leek)]
    [InlineData(5, Leek, Sprouts)]
    [InlineData(6, Shrimps)]
    [InlineData(9, Shrimps, Sprouts, Leek)]
    [InlineData(9, Leek, Sprouts, Peas, Eggs, Sprouts, Shrimps)]
    [InlineData(10)]
    [InlineData(11, Peas)]
    [InlineData(12, Eggs)]
    [InlineData(13, Eggs, Peas, Shrimps)]
    public void Taps_make_every_dish_with_the_layers_of_its_table(int dish, params int[] toppings)
    {
        Open();
        var (raw, pan, plate) = dish < 10 ? (Noodles, Wok, Kitchen.lstStorage[0]) : (Rice, Pot, Kitchen.lstStorage[3]);
        Tap(ShrimpPan, EggPan, raw, pan);
        Assert.False(plate.isFull);
        Game.Run(5);
        Tap([pan, .. toppings]);

        Assert.Equal(dish, plate.IDFood);
        var food = (ConfigFood)plate._configFood!;
        Assert.Equal(ManageRestarant.dicFood[dish], Enumerable.Range(0, food.modelFoods.Length).Where(layer => food.modelFoods[layer].GameObject.ActiveSelf));
        var guest = Seat(dish);
        Tap(plate.GameObject);
        Assert.Empty(guest.ProductID);
        Assert.Empty(plate._parentFood.Children);
    }

    [Fact]
    public void Raw_food_goes_into_the_pans_in_use_and_ready_food_onto_the_plates_in_use()
    {
        Open(2);
        Upgrade(5, 1);
        Tap(Noodles, Noodles, Noodles);
        Assert.Equal([true, true, false], Enumerable.Range(Wok, 3).Select(pan => Station(pan).isNull));
        WaitFor(Station(Wok));
        Tap(Wok, Wok + 1);
        Assert.Equal([2, 0, 0, 0, 0, 0], Dishes);
        Assert.True(Station(Wok + 1).isComplete);
    }

    [Fact]
    public void A_pot_fills_all_free_plates_and_burnt_rice_is_thrown_away_by_two_taps()
    {
        Open(3);
        Tap(Rice);
        WaitFor(Station(Pot));
        Tap(Pot);
        Assert.Equal([0, 0, 0, 10, 10, 10], Dishes);

        Tap(Rice);
        Assert.True(Game.RunUntil(() => Station(Pot).Burn, 20));
        Tap(Rice, Pot);
        Assert.True(Station(Pot).isNull);
        Tap(Pot);
        Assert.False(Station(Pot).isNull || Station(Pot).Burn);
        Assert.True(GameSetting.isItemRecebin);
    }

    [Fact]
    public void A_cooked_topping_lasts_for_a_batch_and_then_cooks_again()
    {
        Open(2);
        var (pan, shrimps) = (Station(Shrimps), (ItemClickTopingDozadud)Kitchen.LstItemClick[Shrimps]);
        Tap(Noodles, Noodles, ShrimpPan);
        WaitFor(pan);
        WaitFor(Station(Wok + 1));
        Tap(Wok, Wok + 1, Shrimps);
        Assert.Equal([6, 2], Dishes[..2]);
        Assert.Equal((1, "res5/caviar1", false), (shrimps.indexCheck, shrimps.imageFood!.PictureName, pan.GameObject.ActiveSelf));

        Tap(Shrimps);
        Assert.Equal([6, 6], Dishes[..2]);
        Assert.True(pan.GameObject.ActiveSelf);
        Game.Run(20);
        Assert.True(pan.isComplete);
        Assert.False(GameSetting.isItemFire);
    }

    [Fact]
    public void A_pan_of_a_kind_without_food_stops_instead_of_burning()
    {
        Open();
        var pan = (ClockPan)Station(Wok);
        pan._typeClock = TypeClock.PAN3;
        Tap(Noodles);
        Assert.Equal(Common.Res_TimeCookPan3, pan.TimeCook);
        Game.Run(20);
        Assert.False(pan.isNull || pan.isComplete || GameSetting.isItemFire);
    }

    [Theory]
    [InlineData(1, 0f, 0f, 0f, 0f, 0f, 0f)]
    [InlineData(4, 0f, 0f, 0f, -5f, -30f, 10f)]
    [InlineData(17, -5f, 35f, -50f, 35f, -29f, 70f)]
    [InlineData(39, 0f, 0f, 0f, 0f, -29f, 39f)]
    public void Layers_lie_where_their_dish_wants_them(int dish, params float[] places)
    {
        var layers = Enumerable.Range(1, 3).Select(static number => new GameObject($"layer {number}")).ToArray();
        new GameObject("dish").Add<SetPosItemMainFood>(moved => moved.objFood = layers).SetPos(dish);
        Assert.Equal(places.Chunk(2).Select(static place => new Vector2(place[0], place[1])), layers.Select(static layer => layer.LocalPosition));
    }
}

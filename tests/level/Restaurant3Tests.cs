using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class Restaurant3Tests() : KitchenFixture(3)
{
    private const int Juice = 0;
    private const int FirstGrill = 1;
    private const int FirstPot = 4;
    private const int Crabs = 7;
    private const int Vegetables = 8;
    private const int CrabSauce = 9;
    private const int Lobsters = 10;
    private const int Lemon = 11;
    private const int LobsterSauce = 12;
    private const int IceMachine = 13;
    private const int Chocolate = 14;
    private const int Cherries = 15;

    private StorageBase[] IcePlates => [.. Kitchen.lstStorage.Skip(6)];

    [Theory]
    [InlineData(3, 0, Vegetables)]
    [InlineData(4, 0, CrabSauce)]
    [InlineData(5, 0, Vegetables, CrabSauce)]
    [InlineData(5, 0, CrabSauce, Vegetables)]
    [InlineData(2, 0, Lemon, LobsterSauce, Chocolate, Cherries)]
    [InlineData(7, 3, Lemon)]
    [InlineData(8, 3, LobsterSauce)]
    [InlineData(9, 3, Lemon, LobsterSauce)]
    [InlineData(9, 3, LobsterSauce, Lemon)]
    [InlineData(6, 3, Vegetables, CrabSauce)]
    [InlineData(11, 6, Chocolate)]
    [InlineData(12, 6, Cherries, Chocolate)]
    [InlineData(10, 6, Vegetables, Lemon)]
    public void Taps_make_the_dish_and_a_guest_takes_it(int dish, int plate, params int[] toppings)
    {
        Open();
        var (raw, station) = plate switch { 0 => (Crabs, FirstGrill), 3 => (Lobsters, FirstPot), _ => (IceMachine, IceMachine) };
        Tap(raw);
        WaitFor(Station(station));
        if (raw != IceMachine) Tap(station);
        Tap(toppings);
        var place = (StorageRes3)Kitchen.lstStorage[plate];
        Assert.Equal((dish, true), (place.IDFood, place.isFull));
        Assert.Equal(DishNumber.ToPicture(dish), place._foodConfig!._idFood);
        Assert.True(place._foodConfig.img1!.GameObject.ActiveInHierarchy);

        var guest = Seat(dish);
        Tap(place.GameObject);
        Assert.Empty(guest.ProductID);
        Assert.All(Dishes, static left => Assert.Equal(0, left));
        Assert.False(place._foodConfig.img1.GameObject.ActiveSelf);
    }

    [Fact]
    public void A_topping_that_fits_several_kinds_comes_onto_one_dish()
    {
        Open();
        foreach (var (place, dish) in new[] { (0, 2), (3, 6) }) (Kitchen.lstStorage[place].IDFood, Kitchen.lstStorage[place].isFull) = (dish, true);
        var both = new ToppingMap((2, 3), (6, 7));
        Assert.True(TapVerbs.AddTopping(both));
        Assert.Equal((3, 6), (Dishes[0], Dishes[3]));
        Assert.True(TapVerbs.AddTopping(both));
        Assert.Equal((3, 7), (Dishes[0], Dishes[3]));
        Assert.False(TapVerbs.AddTopping(both));
    }

    [Theory]
    [InlineData(Crabs, FirstGrill)]
    [InlineData(Lobsters, FirstPot)]
    public void Burnt_food_goes_away_with_two_taps(int raw, int pan)
    {
        Open();
        Tap(raw);
        Assert.True(Game.RunUntil(() => Station(pan).Burn, 40));
        Tap(pan);
        Game.Run(0.6);
        Assert.True(Station(pan).Burn);
        Tap(pan);
        Assert.False(Station(pan).Burn);
        Assert.All(Dishes, static dish => Assert.Equal(0, dish));
        Tap(raw);
        Assert.True(Station(pan).isNull);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void A_batch_of_ice_cream_fills_the_plates_that_are_empty(int upgrades)
    {
        Open(upgrades);
        Tap(IceMachine);
        WaitFor(Station(IceMachine));
        Assert.Equal(upgrades, IcePlates.Count(static plate => plate is { isFull: true, IDFood: 10 }));

        Tap(Cherries);
        Tap(IceMachine);
        WaitFor(Station(IceMachine));
        Assert.Equal(12, IcePlates[0].IDFood);

        Seat(12);
        Tap(IcePlates[0].GameObject);
        Assert.False(IcePlates[0].isFull);
        Tap(IceMachine);
        WaitFor(Station(IceMachine));
        Assert.Equal(10, IcePlates[0].IDFood);
        Game.Run(60);
        Assert.False(Station(IceMachine).Burn);
    }

    [Fact]
    public void Only_crabs_cook_faster_during_a_lesson()
    {
        Open();
        var overlay = TutorialManage.AddTo(Scenes.Current.Add("Lesson"));
        overlay.Take(overlay);
        Tap(Crabs, Lobsters, IceMachine);
        Assert.Equal(Common.Res3_TimeCookCrab / 2, Station(FirstGrill).TimeCook);
        Assert.Equal(Common.Res3_TimeCookLobster, Station(FirstPot).TimeCook);
        Assert.Equal(Common.Res3_TimeCookCream, Station(IceMachine).TimeCook);
    }

    [Fact]
    public void A_glass_fills_until_it_can_be_served_and_fills_again()
    {
        Open(2);
        var glasses = Kitchen.LstItemClick[Juice].Lstclock;
        Assert.Equal([true, true, false], glasses.Select(static glass => glass.isNull));
        Assert.True(glasses[0].item!.ActiveSelf);
        WaitFor(glasses[0]);
        Assert.False(glasses[0].item!.ActiveSelf);
        Assert.Equal("res3/nuoc_lv2", glasses[0].ImgProduct!.PictureName);

        var guest = Seat(1);
        Assert.True(ManageRestarant.IsReady(1));
        Tap(Juice);
        Assert.Empty(guest.ProductID);
        Assert.Equal("res3/nuoc_empty_lv2", glasses[0].ImgProduct!.PictureName);
        Assert.True(glasses[0].item!.ActiveSelf);
        WaitFor(glasses[0]);
    }
}

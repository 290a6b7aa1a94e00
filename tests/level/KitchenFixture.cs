using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>The kitchen of a restaurant at work, with everything open and nobody at the counter.</summary>
public abstract class KitchenFixture(int restaurant) : IDisposable
{
    protected HeadlessGame Game { get; } = new();

    protected ManageRestarant Kitchen { get; private set; } = null!;

    /// <summary>The dishes on all plates.</summary>
    protected int[] Dishes => [.. Kitchen.lstStorage.Select(static plate => plate.IDFood)];

    private int LastLevel => ResMap.dicRestaurant.TryGetValue(restaurant, out var place) ? place.LastLevel : 1;

    public void Dispose()
    {
        Game.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Begins a level, the last one by default, with all upgrades at one level.</summary>
    protected void Open(int upgrades = 1, int level = 0)
    {
        AnyContent.Use();
        GameSetting.GoTo(restaurant < 5 ? 1 : 2, restaurant);
        GameSetting.Num_Levels = level > 0 ? level : LastLevel;
        foreach (var item in ConnectDB.GetUpgradeRes(restaurant).Keys) Upgrade(item, upgrades);
        Common.LoadFoodPrice(restaurant);
        var kitchen = KitchenContent.CreateKitchen(restaurant, Scenes.Current.Add("Canvas"))!;
        kitchen.SetActive(true);
        Kitchen = kitchen.Get<ManageRestarant>()!;
        Kitchen.OpenFood();
        Game.Run(1.2);
    }

    protected void Upgrade(int item, int level) => DataManager.GetInstance().SetItemUpgradeData(restaurant, item, level);

    /// <summary>The station of something in the list of items.</summary>
    protected ClockBase Station(int item) => Kitchen.LstItemClick[item]._clock!;

    /// <summary>Taps things in the list of items, one after the other.</summary>
    protected void Tap(params int[] items)
    {
        foreach (var item in items) Tap(Kitchen.LstItemClick[item].GameObject);
    }

    protected void Tap(GameObject target)
    {
        Taps.Press(target);
        Game.Step(2);
    }

    /// <summary>Waits until the food of a station is ready.</summary>
    protected void WaitFor(ClockBase station) => Assert.True(Game.RunUntil(() => station.isComplete, 20));

    /// <summary>Cooks something, puts toppings on it and serves it to the guest who wants that dish; tells the plate.</summary>
    protected StorageBase CookAndServe(int dish, int raw, int pan, int place, int[] toppings)
    {
        var (guest, plate) = (Seat(dish), Kitchen.lstStorage[place]);
        Tap(raw);
        Tap(pan);
        Assert.False(plate.isFull);
        WaitFor(Station(pan));
        Tap(pan);
        Tap(toppings);

        Assert.Equal(dish, plate.IDFood);
        Assert.Equal(DishNumber.ToPicture(dish), plate._configFood!._idFood);
        Assert.True(ManageRestarant.IsReady(dish));
        Tap(plate.GameObject);
        Assert.Empty(guest.ProductID);
        Assert.False(ManageRestarant.IsReady(dish));
        Assert.All(Dishes, static left => Assert.Equal(0, left));
        return plate;
    }

    /// <summary>With two portions in use, a machine fills both at once, keeps what nobody wants, and never burns anything.</summary>
    protected void MakesPortionsInBatches(int machineItem, int portions, int dish)
    {
        var machine = Station(machineItem);
        Tap(portions);
        Game.Run(2);
        Tap(machineItem);
        Assert.InRange(machine.time, 1.9f, 2.2f);
        Assert.False(ManageRestarant.IsReady(dish));
        WaitFor(machine);
        Assert.Equal([1, 1, 0], machine.LstCoffee);
        Assert.True(ManageRestarant.IsReady(dish));

        Tap(portions);
        Assert.Equal([1, 1, 0], machine.LstCoffee);
        var guest = Seat(dish);
        Tap(portions);
        Assert.Empty(guest.ProductID);
        Assert.Equal([0, 1, 0], machine.LstCoffee);
        Assert.Equal([false, true, false], machine.FriedFood.Select(static portion => portion.ActiveSelf));

        Tap(machineItem);
        WaitFor(machine);
        Assert.Equal([1, 1, 0], machine.LstCoffee);
        Game.Run(60);
        Assert.False(GameSetting.isItemFire);
    }

    /// <summary>Seats a guest at the counter.</summary>
    protected static CustomerObject Seat(params int[] dishes)
    {
        var level = GameManage.Instance ?? Scenes.Current.Add("Level").Add<GameManage>();
        var guest = Scenes.Current.Add(Templates.Create<CustomerObject>().GameObject).Get<CustomerObject>()!;
        guest.ProductID.AddRange(dishes);
        level.lstBar.Add(Scenes.Current.Add("Place").Add<BarClick>(place => place.ObjCustomerCurrent = guest));
        return guest;
    }
}

using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>The donut shop at work, with everything open and nobody at the counter.</summary>
public abstract class KitchenFixture : IDisposable
{
    protected const int Dough = 5;
    protected const int Drinks = 0;

    protected HeadlessGame Game { get; } = new();

    protected ManageRes1 Kitchen { get; private set; } = null!;

    public void Dispose()
    {
        Game.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Begins a level with all upgrades at one level.</summary>
    protected void Open(int upgrades = 1, int level = 10)
    {
        AnyContent.Use();
        GameSetting.IDWorldMap = GameSetting.IDRestaurant = 1;
        GameSetting.Num_Levels = level;
        for (var item = 1; item <= 9; item++) Upgrade(item, upgrades);
        var kitchen = Templates.Create("Prefab/Restaurant/Restaurant1")!;
        Scenes.Current.Add("Canvas");
        Scenes.Current.Add(kitchen);
        kitchen.SetActive(true);
        Kitchen = kitchen.Get<ManageRes1>()!;
        Kitchen.OpenFood();
        Game.Run(1.2);
    }

    protected static void Upgrade(int item, int level) => DataManager.GetInstance().SetItemUpgradeData(1, item, level);

    protected ClockBase Oven(int number) => Kitchen.LstItemClick[number]._clock!;

    protected StorageBase Plate(int number) => Kitchen.lstStorage[number - 1];

    /// <summary>The dishes on all plates.</summary>
    protected int[] Dishes => [.. Kitchen.lstStorage.Select(static plate => plate.IDFood)];

    /// <summary>Taps something in the list of items.</summary>
    protected void Tap(int item) => Tap(Kitchen.LstItemClick[item].GameObject);

    protected void Tap(GameObject target)
    {
        Taps.Press(target);
        Game.Step(2);
    }

    /// <summary>Seats a guest at the counter.</summary>
    protected static CustomerObject Seat(params int[] dishes)
    {
        var level = GameManage.Instance ?? Scenes.Current.Add("Level").Add<GameManage>();
        var guest = Scenes.Current.Add(Templates.Create("Prefab/Customer")!).Get<CustomerObject>()!;
        guest.ProductID.AddRange(dishes);
        level.lstBar.Add(Scenes.Current.Add("Place").Add<BarClick>(place => place.ObjCustomerCurrent = guest));
        return guest;
    }

    /// <summary>Bakes a donut and puts it on a plate.</summary>
    protected void Bake()
    {
        var oven = 1;
        while (Oven(oven).isNull) oven++;
        Tap(Dough);
        Assert.True(Game.RunUntil(() => Oven(oven).isComplete, 20));
        Tap(oven);
    }
}

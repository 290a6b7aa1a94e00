using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class Restaurant2Tests() : KitchenFixture(2)
{
    private const int Juice = 0;
    private const int EggPan = 1;
    private const int Maker = 4;
    private const int Eggs = 7;
    private const int Bread = 8;
    private const int Meat = 9;
    private const int Flour = 10;
    private const int Sauce = 11;
    private const int Fruit = 12;
    private const int YogurtMachine = 13;
    private const int Cups = 14;

    [Theory]
    [InlineData(2, Eggs)]
    [InlineData(3, Eggs, Bread)]
    [InlineData(4, Eggs, Meat)]
    [InlineData(5, Eggs, Bread, Meat)]
    [InlineData(5, Eggs, Meat, Bread, Meat, Sauce, Fruit)]
    [InlineData(6, Flour)]
    [InlineData(7, Flour, Sauce)]
    [InlineData(8, Flour, Fruit)]
    [InlineData(9, Flour, Sauce, Fruit)]
    [InlineData(9, Flour, Fruit, Sauce, Fruit, Bread, Meat)]
    public void Taps_make_a_dish_for_the_guest_who_wants_it(int dish, int raw, params int[] toppings)
    {
        Open();
        var (pan, place) = raw == Eggs ? (EggPan, 0) : (Maker, 3);
        var plate = CookAndServe(dish, raw, pan, place, toppings);
        Assert.DoesNotContain(plate._configFood!.GameObject.GetAll<Image>(), static layer => layer.GameObject.ActiveInHierarchy);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Upgrades_tell_how_many_pans_and_plates_are_in_use(int upgrades)
    {
        Open(upgrades);
        for (var i = 0; i < 4; i++) Tap(Eggs, Flour);
        foreach (var first in (int[])[EggPan, Maker]) Assert.Equal(upgrades, Enumerable.Range(first, 3).Count(pan => Station(pan).isNull));
        Assert.Equal(2 * upgrades, Kitchen.lstStorage.Count(static plate => plate.GameObject.ActiveInHierarchy));

        // With all plates full the next egg waits in its pan.
        WaitFor(Station(EggPan + upgrades - 1));
        for (var pan = 0; pan < upgrades; pan++) Tap(EggPan + pan);
        Tap(Eggs);
        WaitFor(Station(EggPan));
        Tap(EggPan);
        Assert.True(Station(EggPan).isComplete);
        Assert.Equal(upgrades, Dishes.Count(static dish => dish == 2));
        Seat(2);
        Tap(Kitchen.lstStorage[0].GameObject);
        Tap(EggPan);
        Assert.Equal((false, 2), (Station(EggPan).isNull, Dishes[0]));
    }

    [Fact]
    public void Burnt_food_blocks_its_pan_until_it_is_thrown_away()
    {
        Open();
        Tap(Eggs, Flour);
        Game.Run(1);
        Assert.Equal(("nau", "song"), (Station(EggPan).ObjProduct!.Animation, Station(Maker).ObjProduct!.Animation));
        WaitFor(Station(Maker));
        Game.Run(0.5);
        Assert.Equal(("chin", "chin"), (Station(EggPan).ObjProduct!.Animation, Station(Maker).ObjProduct!.Animation));
        Assert.True(Game.RunUntil(() => Station(EggPan).Burn && Station(Maker).Burn, 30));

        Tap(EggPan, Eggs);
        Assert.True(Station(EggPan).Burn);
        Assert.Equal([0, 0, 0, 0, 0, 0], Dishes);
        Tap(EggPan, Maker, Maker);
        Assert.False(Station(EggPan).isNull || Station(Maker).isNull || Station(Maker).Burn);
        Assert.True(GameSetting.isItemRecebin);
        Assert.Equal("empty", Station(EggPan).ObjProduct!.Animation);
    }

    [Fact]
    public void Burnt_pancakes_that_a_second_chance_saves_look_done()
    {
        Open();
        Seat(3);
        Tap(Flour);
        Assert.True(Game.RunUntil(() => Station(Maker).Burn, 60));
        UIChanceHandle.SaveFood();
        Game.Run(1);
        Assert.Equal((false, true, "chin"), (Station(Maker).Burn, Station(Maker).isComplete, Station(Maker).ObjProduct!.Animation));
    }

    [Fact]
    public void Pancakes_show_that_they_are_done_even_if_boosters_hurry_and_keep_them()
    {
        Open();
        GameSetting.valueBoost_6 = 1;
        GameSetting.isNofire = GameSetting.isUsingFaskcook = true;
        Tap(Flour);
        Game.Run(0.8);
        Assert.Equal("dong", Station(Maker).ObjProduct!.Animation);
        Game.Run(30);
        Assert.Equal(("chin", true), (Station(Maker).ObjProduct!.Animation, Station(Maker).isComplete));
    }

    [Fact]
    public void The_machine_fills_yogurt_cups_in_batches()
    {
        Open(2);
        MakesPortionsInBatches(YogurtMachine, Cups, 10);
    }

    [Fact]
    public void Juice_is_poured_again_once_a_guest_has_taken_it()
    {
        Open();
        Upgrade(5, 3);
        var glass = Station(Juice);
        WaitFor(glass);
        Tap(Juice);
        Assert.True(glass.isComplete);
        Seat(1);
        Assert.True(ManageRestarant.IsReady(1));
        Tap(Juice);
        Assert.Equal((false, "Lv13_action"), (glass.isComplete, glass.ObjProduct!.Animation));
        WaitFor(glass);
        Assert.Equal("Lv13_idle", glass.ObjProduct.Animation);
        Assert.Equal([Kitchen.LstItemClick[Juice], Kitchen.LstItemClick[Cups]], Kitchen.LstItemClickHelpingHand);
    }

    [Theory]
    [InlineData(5, 3, "item 9")]
    [InlineData(5, 4, "item 8")]
    [InlineData(4, 4, "plate 0")]
    [InlineData(9, 2, "item 10")]
    [InlineData(10, 0, "item 13")]
    public void The_idle_hint_points_at_the_next_step(int dish, int onPlate, string target)
    {
        Open();
        Seat(dish);
        if (onPlate > 0) (Kitchen.lstStorage[0].IDFood, Kitchen.lstStorage[0].isFull) = (onPlate, true);
        var found = HintRules.Find(GameManage.Instance!, dish).Target!;
        Assert.Equal(
            target,
            found.Get<ItemClickBase>() is { } item ? $"item {Kitchen.LstItemClick.IndexOf(item)}" : $"plate {Kitchen.lstStorage.IndexOf(found.Get<StorageBase>()!)}");
    }
}

using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class KitchenOvenTests : DonutFixture
{
    // The oven's first row in the upgrade table.
    private const float CookTime = 3;
    private const float BurnTime = 10;
    private const int Chocolate = 8;

    [Fact]
    public void Dough_bakes_waits_and_burns()
    {
        Open();
        Tap(Dough);
        var oven = Oven(1);
        Game.Run(CookTime / 2);
        Assert.InRange(oven.ImgClockFull.FillAmount, 0.49f, 0.52f);
        Assert.False(oven.isComplete);

        Game.Run(CookTime / 2);
        Assert.True(oven.isComplete);
        Assert.InRange(oven.ImgClockFull.FillAmount, 0, 0.02f);

        Game.Run(BurnTime * 0.7);
        Assert.False(oven.OpenEffectBurn);
        Game.Run(BurnTime * 0.1);
        Assert.True(oven.OpenEffectBurn);
        Assert.False(GameSetting.isItemFire);

        Game.Run(BurnTime * 0.25);
        Assert.True(oven.Burn);
        Assert.True(GameSetting.isItemFire);
        Assert.False(oven.GameObject.ActiveSelf);
    }

    [Fact]
    public void Burnt_food_keeps_the_oven_until_two_taps_throw_it_away()
    {
        Open();
        Tap(Dough);
        Game.Run(CookTime + BurnTime + 0.2);

        Tap(Dough);
        Tap(Dough);
        Assert.True(Oven(2).isNull);
        Assert.False(Oven(1).GameObject.ActiveSelf);

        Tap(1);
        Game.Run(5);
        Assert.True(Oven(1).Burn);
        Assert.False(GameSetting.isItemRecebin);
        Tap(1);
        Assert.False(Oven(1).Burn || Oven(1).isNull);
        Assert.True(GameSetting.isItemRecebin);

        // The next donut warns again before it burns.
        Tap(Dough);
        Assert.False(Oven(1).OpenEffectBurn);
        Game.Run(CookTime + BurnTime * 0.8);
        Assert.True(Oven(1).OpenEffectBurn);
    }

    // Nobody loses the level by a second look at the oven.
    [Fact]
    public void Where_nothing_may_be_thrown_away_only_two_quick_taps_do_it()
    {
        Open();
        GameSetting.Condition_Level = 1;
        Tap(Dough);
        Game.Run(CookTime + BurnTime + 0.2);
        Tap(1);
        Game.Run(0.6);
        Tap(1);
        Assert.True(Oven(1).Burn);
        Game.Run(0.3);
        Tap(1);
        Assert.False(Oven(1).Burn);
    }

    [Theory]
    [InlineData("burnt", 1, true)]
    [InlineData("burnt", 2, false)]
    [InlineData("burnt where nothing may be thrown away", 1, false)]
    [InlineData("chocolate that nobody wants", 1, false)]
    [InlineData("chocolate where others are wanted", 1, true)]
    [InlineData("chocolate that somebody wants with nuts", 1, false)]
    [InlineData("plain", 1, false)]
    [InlineData("bin", 1, true)]
    public void One_tap_on_food_that_can_only_be_thrown_away_shows_the_second_one(string food, int taps, bool isShown)
    {
        Open();
        Seat(food.EndsWith("nuts", StringComparison.Ordinal) ? 5 : food.EndsWith("are wanted", StringComparison.Ordinal) ? 2 : 1);
        GameSetting.Condition_Level = food.EndsWith("away", StringComparison.Ordinal) ? 1 : 0;
        if (food.StartsWith("burnt", StringComparison.Ordinal)) Tap(Dough);
        else Bake();
        if (food.StartsWith("burnt", StringComparison.Ordinal)) Game.Run(CookTime + BurnTime + 0.2);
        if (food.StartsWith("chocolate", StringComparison.Ordinal)) Tap(Chocolate);
        var tapped = food.StartsWith("burnt", StringComparison.Ordinal) ? Kitchen.LstItemClick[1].GameObject
            : food == "bin" ? Kitchen.GameObject.GetAll<ItemSpine>().First(static spine => spine.itemType == FoodType.RECYCLE).GameObject.Parent!
            : Plate(1).GameObject;
        for (var tap = 0; tap < taps; tap++) Tap(tapped);
        Game.Run(0.7);
        Assert.Equal(isShown, GameLoop.Find<TapHand>() != null);
        Game.Run(2);
        Assert.Null(GameLoop.Find<TapHand>());
        Tap(tapped);
        Game.Run(0.7);
        Assert.Null(GameLoop.Find<TapHand>());
    }

    [Fact]
    public void Dough_that_finds_only_burnt_ovens_shows_at_once_what_to_do()
    {
        Open(level: 20);
        Tap(Dough, Dough);
        Game.Run(CookTime + BurnTime + 0.2);
        Tap(Dough);
        Assert.Equal((Kitchen.LstItemClick[1].GameObject, 2), (GameLoop.Find<TapHand>()!.GameObject.Parent, GameLoop.Find<TapHand>()!.Taps));
        Tap(1);
        Tap(Dough);
        Assert.Equal(1, GameLoop.Find<TapHand>()!.Taps);
    }

    [Fact]
    public void One_word_asks_for_the_second_tap_also_where_two_things_are_burnt()
    {
        Open(level: 20);
        Tap(Dough);
        Tap(Dough);
        Game.Run(CookTime + BurnTime + 0.2);
        Tap(1);
        Tap(2);
        Assert.Single(Kitchen.GameObject.GetAll<Label>(), static label => label.Text == Localization.Translate("Gameplay/Tap_again"));
        Tap(1);
        Tap(2);
        Assert.Equal((false, false), (Oven(1).Burn, Oven(2).Burn));
    }

    [Theory]
    [InlineData(5, true)]
    [InlineData(20, false)]
    public void Beginners_see_both_taps_as_soon_as_something_has_burnt(int level, bool isShown)
    {
        Open(level: level);
        Tap(Dough);
        Game.Run(CookTime + BurnTime + 0.2);
        Assert.Equal(isShown ? 2 : null, GameLoop.Find<TapHand>()?.Taps);
        Tap(1);
        Tap(1);
        Assert.Equal((false, null), (Oven(1).Burn, GameLoop.Find<TapHand>()));
    }

    [Fact]
    public void A_tap_on_an_empty_plate_points_out_the_dish_that_somebody_waits_for()
    {
        Open(3);
        Bake();
        Game.Run(1);
        var rest = Plate(1).GameObject.LocalScale;
        Tap(Plate(2).GameObject);
        Game.Run(0.1);
        Assert.Equal(rest, Plate(1).GameObject.LocalScale);
        Seat(2);
        Tap(Plate(2).GameObject);
        Game.Run(0.1);
        Assert.NotEqual(rest, Plate(1).GameObject.LocalScale);
        Assert.True(Plate(1).isFull);
    }

    [Fact]
    public void Food_that_is_about_to_burn_looks_like_it_until_it_is_taken()
    {
        Open();
        Tap(Dough);
        var oven = Oven(1).GameObject.Parent!;
        var chamber = Oven(1).item!.GetInChildren<Rig>()!;
        Game.Run(CookTime + BurnTime * 0.7);
        Assert.Equal((Color.White, 0), (chamber.Dye, oven.LocalRotation));
        Game.Run(BurnTime * 0.2);
        Assert.True(chamber.Dye.R < 0.9f);
        Assert.NotEqual(0, oven.LocalRotation);

        Tap(1);
        Assert.Equal([2, 0, 0, 0], Dishes);
        Assert.Equal((Color.White, 0), (chamber.Dye, oven.LocalRotation));
    }

    [Fact]
    public void A_tap_from_which_nothing_comes_shakes_the_thing()
    {
        Open();
        var bowl = Kitchen.LstItemClick[Chocolate].GameObject;
        var place = bowl.LocalPosition;
        Tap(Chocolate, Chocolate);
        Assert.NotEqual(place, bowl.LocalPosition);
        bowl.Get<ItemClickEffect>()!.OnClick();
        Game.Run(1);
        Assert.Equal(place, bowl.LocalPosition);

        Tap(Dough);
        WaitFor(Oven(1));
        Tap(1);
        var plate = Kitchen.lstStorage[0];
        var rest = plate.GameObject.LocalPosition;
        Seat(3);
        Tap(plate.GameObject);
        Assert.NotEqual(rest, plate.GameObject.LocalPosition);
        Game.Run(0.6);
        Tap(plate.GameObject);
        Game.Run(1);
        Assert.Equal(rest, plate.GameObject.LocalPosition);

        Seat(2);
        Tap(plate.GameObject);
        Assert.Equal(0, plate.IDFood);
        Assert.Equal((rest, place), (plate.GameObject.LocalPosition, bowl.LocalPosition));
    }

    [Fact]
    public void Nothing_bakes_while_the_level_stands_still()
    {
        Open();
        Tap(Dough);
        GameSetting.OnPauseGame();
        Game.Run(30);
        Assert.InRange(Oven(1).time, 0, 0.1f);
        GameSetting.UnPauseGame();
        GameSetting.isNeedTimer = true;
        Game.Run(30);
        Assert.InRange(Oven(1).time, 0, 0.1f);
    }

    [Fact]
    public void Boosters_keep_food_from_burning_and_cook_faster()
    {
        Open();
        GameSetting.valueBoost_6 = 1;
        GameSetting.isNofire = true;
        Tap(Dough);
        GameSetting.isUsingFaskcook = true;
        Game.Run(0.2);
        Tap(Dough);
        Assert.True(Oven(2).changeTimeCook);
        Game.Run(1.1);
        Assert.True(Oven(1).isComplete && Oven(2).isComplete);
        Game.Run(60);
        Assert.False(GameSetting.isItemFire);

        Tap(1);
        Tap(2);
        Assert.Equal([2, 2, 0, 0], Dishes);
    }

    [Fact]
    public void The_second_chance_gives_ready_food_its_whole_time_again()
    {
        Open();
        Tap(Dough);
        Game.Run(CookTime + BurnTime * 0.9);
        foreach (var clock in ClockBase.Active) clock.ResetUsingBoost();
        Game.Run(BurnTime * 0.9);
        Assert.False(Oven(1).Burn);
        Game.Run(BurnTime * 0.2);
        Assert.True(Oven(1).Burn);
    }

    [Fact]
    public void A_level_that_goes_on_gives_ready_food_its_whole_time_and_leaves_the_rest_cooking()
    {
        Open();
        Tap(Dough);
        Game.Run(CookTime + BurnTime * 0.9);
        Tap(Dough);
        Game.Run(CookTime * 0.05);
        ClockBase.KeepReadyFood();
        Assert.True(Oven(2).IsCooking);
        Game.Run(BurnTime * 0.5);
        Assert.False(Oven(1).Burn);
    }

    [Theory]
    [InlineData(0, 1, true)]
    [InlineData(0, 0, false)]
    [InlineData(1, 1, false)]
    public void Nobody_waits_long_for_an_oven_once_the_round_is_won_and_its_last_guests_are_there(int guestsToCome, int coins, bool isQuick)
    {
        Open();
        Seat(2);
        (GameSetting.CUS_NUM, GameSetting.GOAL, GameSetting.Type_Level, GameSetting.Current_Coins) = (5, 1, 1, coins);
        GameManage.Instance!.CusNum_Level = guestsToCome;
        Tap(Dough);
        Game.Run(CookTime / 2);
        Assert.Equal(isQuick, Oven(1).isComplete);
    }

    [Fact]
    public void A_working_kitchen_allocates_nothing()
    {
        Open(3);
        for (var i = 0; i < 4; i++) Tap(Dough);
        Game.Run(3.2);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 60; i++)
        {
            Game.Time.Advance(HeadlessGame.FrameTime);
            GameLoop.Step();
        }
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Theory]
    [InlineData(1, 2, 2)]
    [InlineData(2, 4, 3)]
    [InlineData(3, 4, 4)]
    public void Upgrades_open_more_ovens_and_plates(int upgrades, int ovens, int plates)
    {
        Open(upgrades);
        for (var i = 0; i < 5; i++) Tap(Dough);
        Assert.Equal(ovens, Enumerable.Range(1, 4).Count(oven => Oven(oven).isNull));
        Game.Run(CookTime);
        for (var oven = 1; oven <= ovens; oven++) Tap(oven);
        Assert.Equal(plates, Dishes.Count(static dish => dish > 0));
        Assert.All(Kitchen.lstStorage, static plate => Assert.Equal(plate.isFull, plate.GameObject.ActiveInHierarchy));
    }
}

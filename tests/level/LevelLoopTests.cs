using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class LevelLoopTests : LevelFixture
{
    private const int Patience = 5;
    private const int MoreCustomers = 7;
    private const int Cupcake = 10;

    private const int Seconds = 1800;

    private static IEnumerable<CustomerObject> Guests => GameSetting.LstCustomerCreate;

    private static int TakenPlaces => Level.lstBar.Count(static place => place.IsLock);

    [Theory]
    [InlineData(1280)]
    [InlineData(1800)]
    public void A_butterfly_comes_from_beyond_the_edge_and_leaves_beyond_it(int width)
    {
        Game.Resize(width, 720);
        Begin(12);
        var butterfly = GameLoop.All<ButterflyEffect>().Single(static butterfly => butterfly.ID == 1).GameObject;
        var later = butterfly.Parent!.Find("Butterfly2")!;
        var last = butterfly.Position;
        Assert.True(Game.RunUntil(() =>
        {
            if (butterfly.ActiveInHierarchy) last = butterfly.Position;
            return later.ActiveInHierarchy;
        }, 60));
        Assert.True(last.X > width / 2);
        Assert.True(later.Position.X > width / 2);
    }

    [Fact]
    public void The_first_level_is_won_by_taps_and_leads_to_the_second()
    {
        Game.Load(0);
        Assert.True(Game.RunUntil(static () => GameManage.Instance != null, 5));
        Assert.Equal(1, GameSetting.Num_Levels);
        Assert.True(LevelPlayer.Wins(Game));
        Assert.True(GameSetting.Current_Coins >= GameSetting.GOAL);
        Assert.Equal(0, Level.totalCusLevel);
        Game.Run(8);
        Taps.Press(GameLoop.Find<GameWin>()!.btnTaptpContinue);
        Assert.True(Game.RunUntil(static () => ManageLevel.Instance != null, 10));
        for (var taps = 0; taps < 20 && GameManage.Instance == null; taps++)
        {
            LessonPlayer.Tap();
            Game.Run(1);
        }
        Assert.True(Game.RunUntil(static () => GameSetting.Num_Levels == 2 && GameLoop.Find<GoalController>() != null, 10));
        Assert.DoesNotContain(Game.LogLines, static line => line.StartsWith("warning", StringComparison.Ordinal));
    }

    [Fact]
    public void Guests_come_one_by_one_four_at_most_and_orders_begin_again_with_the_second()
    {
        Begin(1, static () =>
        {
            (GameSetting.CUS_NUM, GameSetting.TimeCreateCustomer, GameSetting.TIME_CUS) = (9, 1, 8);
            GameSetting._infoCusLevel = new() { [0] = new() { IDFood1 = 2 }, [1] = new() { IDFood1 = 2, IDFood2 = 3 }, [2] = new() { IDFood1 = 4 } };
            GameSetting.Max_Cus = 3;
        });
        var seen = new List<int>();
        while (Level.totalCusLevel > 0)
        {
            seen.AddRange(Guests.Where(guest => guest.IndexCustomer > seen.Count).Select(static guest => guest.ID_Cus).ToArray());
            Game.Step();
            Assert.InRange(Level.CountCusInit, 0, 4);
            Assert.Equal(TakenPlaces, Guests.Count(static guest => !guest.isLeave));
            Assert.Equal(Guests.Count(), Guests.Select(static guest => guest.ObjSkeleton.DataName).Distinct().Count());
        }
        Assert.Equal([1, 2, 3, 2, 3, 2, 3, 2, 3], seen);
    }

    [Theory]
    [InlineData(1, 7, 7, true)]
    [InlineData(1, 6, 7, false)]
    [InlineData(2, 3, 3, true)]
    [InlineData(3, 2, 3, false)]
    [InlineData(4, 9, 8, true)]
    public void The_goal_decides_when_the_last_guest_has_left(int type, int reached, int goal, bool isWon)
    {
        Begin(1, () => (GameSetting.Type_Level, GameSetting.GOAL, GameSetting.CUS_NUM, GameSetting.TIME_CUS) = (type, goal, 1, 1));
        (GameSetting.Current_Coins, GameSetting.Current_Dishes) = (type == 1 ? reached : 99, type == 2 ? reached : 99);
        (GameSetting.Current_Likes, GameSetting.Coins_Combo) = (type == 3 ? reached : 99, type == 4 ? reached : 99);
        Assert.True(Game.RunUntil(static () => GameLoop.Find<GameWin>() != null || GameLoop.Find<NeedBuyCus>() != null, 30));
        Assert.Equal(isWon, GameLoop.Find<GameWin>() != null);
        if (isWon) Assert.DoesNotContain(GameLoop.All<CustomerObject>(), static hungry => hungry.GameObject.ActiveInHierarchy);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void An_offer_that_is_taken_goes_on_and_one_that_is_declined_loses(int mode)
    {
        Begin(1, () => (GameSetting.Mode_Level, GameSetting.CUS_NUM, GameSetting.TIME_CUS, GameSetting.TimeCreateCustomer) = (mode, mode == 1 ? 8 : 1, 1, 1));
        (GameSetting.Type_Level, GameSetting.GOAL, GameSetting.Current_Coins) = (1, 100, 95);
        Assert.True(Game.RunUntil(static () => Offer != null, 40));
        Assert.Empty(Guests);
        Assert.Equal(0, TakenPlaces);
        Game.Run(1);
        Taps.Press(Offer!.GameObject.GetAll<Button>().First(static button => button.Name != Kit.CloseName));
        Game.Step(2);
        Assert.False(GameSetting.isOnPause);
        Assert.Single(Guests);
        Assert.True(Game.RunUntil(static () => Offer != null, 60));
        Game.Run(1);
        Taps.Press(Offer!.GameObject.GetAll<Button>().First(static button => button.Name == Kit.CloseName));
        Assert.True(Game.RunUntil(static () => GameLoop.Find<LevelFailed>() != null, 2));
    }

    [Theory]
    [InlineData(2, 0, 5, false, false)]
    [InlineData(2, 0, 6, true, true)]
    [InlineData(2, 0, 10, true, false)]
    [InlineData(2, 10, 20, true, true)]
    [InlineData(2, 12, 24, true, false)]
    [InlineData(3, 0, 3, false, false)]
    [InlineData(3, 0, 4, true, false)]
    [InlineData(3, 6, 12, true, true)]
    [InlineData(3, 7, 14, true, false)]
    public void A_goal_that_is_out_of_reach_ends_the_level_at_once_and_more_guests_are_only_offered_where_they_probably_suffice(
        int type, int reached, int goal, bool isLost, bool canBeSaved)
    {
        const int Most = 3;
        Begin(1, () =>
        {
            (GameSetting.Type_Level, GameSetting.GOAL, GameSetting.CUS_NUM, GameSetting.TIME_CUS, GameSetting.TimeCreateCustomer) = (type, goal, Most, 60, 1);
            GameSetting._infoCusLevel = new() { [0] = new() { IDFood1 = 2 }, [1] = new() { IDFood1 = 2, IDFood2 = 3 }, [2] = new() { IDFood1 = 3, IDFood2 = 2 } };
            GameSetting.Max_Cus = Most;
        });
        (GameSetting.Current_Dishes, GameSetting.Current_Likes) = (reached, reached);
        var wallet = DataManager.GetInstance().m_DataCurrency;
        (wallet.Gems, wallet.Boost7) = (0, 0);
        Level.PlaysToEnd = false;
        Assert.True(Game.RunUntil(static () => Guests.Count(static guest => guest.isOrder) == Most || GameSetting.isOnPause, 15));
        Assert.Equal(isLost, GameSetting.isOnPause);
        if (!isLost) return;
        Assert.True(Game.RunUntil(static () => Offer != null || GameLoop.Find<LevelFailed>() != null, 5));
        Assert.Equal(canBeSaved, Offer != null);
        if (!canBeSaved) return;
        var before = Guests.Count();
        foreach (var guest in Guests) guest.StatusObj.TimeLest.timeTemp = 2;
        Game.Run(1);
        wallet.Gems = GameSetting.PriceBoost[MoreCustomers];
        Taps.Press(Offer!.btnBuy1);
        Game.Step(2);
        Assert.Equal((false, 2 * Most), (GameSetting.isOnPause, Level.totalCusLevel));
        Assert.InRange(Guests.Count(), before, before + 1);
        Assert.All(Guests, static guest => Assert.True(guest.StatusObj.TimeLest._fillAmount > 0.9f, "whoever pays for more guests has patient ones"));
    }

    /// <summary>Of three guests two have lost their like.</summary>
    [Theory]
    [InlineData(1, 0, 0, 0, false)]
    [InlineData(2, 0, 0, 0, true)]
    [InlineData(3, 0, Cupcake, 1, false)]
    [InlineData(3, 0, Patience, 1, false)]
    [InlineData(3, 3, Cupcake, 0, false)]
    [InlineData(4, 0, Cupcake, 1, true)]
    [InlineData(4, 0, MoreCustomers, 1, false)]
    [InlineData(4, 1, MoreCustomers, 0, false)]
    [InlineData(7, 9, MoreCustomers, 1, true)]
    public void A_level_goes_on_as_long_as_anything_that_the_player_owns_or_could_buy_reaches_the_goal(int likes, int timesPrice, int booster, int owned, bool isLost)
    {
        GameData.OnSetLevelUnlock(1, 30);
        Begin(14, () =>
        {
            (GameSetting.Mode_Level, GameSetting.Type_Level, GameSetting.GOAL, GameSetting.CUS_NUM, GameSetting.TIME_CUS, GameSetting.TimeCreateCustomer) = (0, 3, likes, 3, 60, 1);
            GameSetting._infoCusLevel = new() { [0] = new() { IDFood1 = 2 } };
            GameSetting.Max_Cus = 1;
        });
        var wallet = DataManager.GetInstance().m_DataCurrency;
        foreach (var sweet in (int[])[Patience, MoreCustomers, Cupcake]) wallet.SetBooster(DataCurrency.SlotOf(sweet), sweet == booster ? owned : 0);
        wallet.Gems = booster == 0 ? 0 : timesPrice * GameSetting.PriceBoost[booster];
        Assert.True(Game.RunUntil(static () => Guests.Count(static guest => guest.isOrder) == 3, 15));
        foreach (var guest in Guests.Skip(1)) guest.StatusObj.TimeLest.timeTemp = 25;
        Game.Run(0.5);
        Level.PlaysToEnd = false;
        Game.Run(2);
        Assert.Equal(isLost, GameSetting.isOnPause);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void A_broken_rule_is_forgiven_once(int condition)
    {
        Begin(1, () => (GameSetting.Condition_Level, GameSetting.CUS_NUM) = (condition, 20));
        Assert.All(new[] { TopBar.instance!.iconCoins, TopBar.instance.IconTypeLevel, TopBar.instance.iconFinish }, static icon => Assert.True(icon.GameObject.ActiveInHierarchy));
        BreakEverythingBut(condition);
        Game.Run(1);
        Assert.False(GameSetting.isOnPause);
        Break(condition);
        Game.Run(1);
        Assert.True(GameSetting.isOnPause);
        Assert.True(Game.RunUntil(static () => GameLoop.Find<UIChanceHandle>() != null, 5));
        Game.Run(1);
        Taps.Press(GameLoop.Find<UIChanceHandle>()!.GameObject.GetAll<Button>().First(static button => button.Name != Kit.CloseName));
        Game.Run(1);
        Assert.False(GameSetting.isOnPause || GameSetting.isHungry || GameSetting.isItemFire || GameSetting.isItemRecebin);

        // A loss waits for the pause panel, and comes when it closes.
        Break(condition);
        Game.Run(1);
        GameSetting.PauseByPlayer(true);
        Game.Run(5);
        Assert.Null(GameLoop.Find<LevelFailed>());
        GameSetting.PauseByPlayer(false);
        GameSetting.UnPauseGame();
        Assert.True(Game.RunUntil(static () => GameLoop.Find<LevelFailed>() != null, 5));
    }

    [Fact]
    public void Who_taps_at_the_last_moment_still_serves()
    {
        Begin(1, static () =>
        {
            (GameSetting.Mode_Level, GameSetting.CUS_NUM, GameSetting.TimeCreateCustomer, GameSetting.GOAL) = (1, 10, 1, 50);
            (GameSetting.Type_Level, GameSetting.TIME_CUS) = (2, 60);
        });
        Assert.True(Game.RunUntil(static () => GameSetting.CUS_NUM == 1, 30));
        var plate = ManageRestarant.Plates[0];
        plate.InitFoodStorage(Guests.First(static guest => guest.isOrder).ProductID[0]);
        plate.isFull = true;
        Assert.True(Game.RunUntil(static () => GameSetting.CUS_NUM == 0, 2));
        Game.Run(0.3);
        Assert.False(GameSetting.isNeedTimer);
        plate.OnClickServe();
        Assert.Equal(1, GameSetting.Current_Dishes);
        Assert.True(Game.RunUntil(static () => GameSetting.isNeedTimer, 0.3));
    }

    [Fact]
    public void When_the_time_is_up_finished_orders_are_paid_and_everybody_leaves()
    {
        Begin(1, static () =>
        {
            (GameSetting.Mode_Level, GameSetting.CUS_NUM, GameSetting.TimeCreateCustomer, GameSetting.GOAL) = (1, 14, 2, 1);
            (GameSetting.Type_Level, GameSetting.TIME_CUS) = (2, 60);
        });
        Assert.True(Game.RunUntil(static () => GameSetting.CUS_NUM == 1, 30));
        var created = Level.IndexCustomerWait;
        Level.ServeCustomer(Guests.First().ProductID[0], Level.GameObject, null, null, true, true, true, null);
        Assert.True(Game.RunUntil(static () => GameSetting.isNeedTimer, 2));
        Assert.True(Game.RunUntil(static () => GameLoop.Find<GameWin>() != null, 12));
        Assert.Equal(created, Level.IndexCustomerWait);
        Assert.Equal(0, TakenPlaces);
    }

    [Fact]
    public void Waiting_guests_cost_no_memory()
    {
        Begin(1, static () => (GameSetting.TimeCreateCustomer, GameSetting.TIME_CUS, GameSetting.CUS_NUM) = (1, 1000, 20));
        Assert.True(Game.RunUntil(static () => Guests.Count(static guest => guest.isOrder) == 4, 15));
        var plate = Level.lstStorage[0];
        plate.InitFoodStorage(Guests.First().ProductID[0]);
        plate.isFull = true;
        Game.Run(20);
        var quiet = 0;
        for (var frame = 0; frame < 300; frame++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            Game.Step();
            if (GC.GetAllocatedBytesForCurrentThread() == before) quiet++;
        }
        Assert.InRange(quiet, 250, 300);
    }

    [Fact]
    public void A_paused_level_stands_still()
    {
        Begin(1);
        Assert.True(Game.RunUntil(static () => Guests.Any(static guest => guest.isOrder), 10));
        GameSetting.OnPauseGame();
        var before = (Guests.Count(), Guests.First().StatusObj.TimeLest.timeTemp, Level.time);
        Game.Run(20);
        Assert.Equal(before, (Guests.Count(), Guests.First().StatusObj.TimeLest.timeTemp, Level.time));
        GameSetting.UnPauseGame();
        Game.Run(10);
        Assert.NotEqual(before, (Guests.Count(), Guests.First().StatusObj.TimeLest.timeTemp, Level.time));
    }

    [Fact]
    public void A_dish_goes_to_the_least_patient_guest_who_wants_it()
    {
        Begin(1, static () =>
        {
            (GameSetting.TimeCreateCustomer, GameSetting.CUS_NUM, GameSetting.TIME_CUS, GameSetting.calExtraTime) = (1, 3, 60, 5);
            GameSetting._infoCusLevel = new() { [0] = new() { IDFood1 = 3 }, [1] = new() { IDFood1 = 2, IDFood2 = 2 }, [2] = new() { IDFood1 = 2 } };
            GameSetting.Max_Cus = 3;
        });
        Assert.True(Game.RunUntil(static () => Guests.Count(static guest => guest.isOrder) == 3, 15));
        var (second, third) = (Guests.ElementAt(1), Guests.ElementAt(2));
        third.StatusObj.TimeLest.timeTemp = 20;
        second.StatusObj.TimeLest.timeTemp = 30;
        foreach (var expected in new[] { (2, 0, 30f), (1, 0, 35f), (0, 0, 35f), (0, 0, 35f) })
        {
            Level.ServeCustomer(2, Level.GameObject, null, null, true, true, true, null);
            Assert.Equal(expected, (second.ProductID.Count, third.ProductID.Count, second.StatusObj.TimeLest.timeTemp));
        }
        Assert.Equal(3, GameSetting.Current_Dishes);
        Assert.Equal(3 * Common.GetPriceDonut(2), GameSetting.Coin_New_DW);
    }

    [Fact]
    public void Wild_taps_leave_nothing_stuck()
    {
        Begin(
            10,
            static () => (GameSetting.Mode_Level, GameSetting.CUS_NUM, GameSetting.Condition_Level, GameSetting.TIME_CUS, GameSetting.TimeCreateCustomer) = (1, 100000, 0, 12, 1));
        var objects = 0;
        for (var second = 0; second < Seconds; second++)
        {
            for (var tap = 0; tap < 20; tap++)
            {
                var point = new System.Numerics.Vector2(Chance.Range(-640f, 640f), Chance.Range(-360f, 190f));
                Pointer.Press(point);
                Pointer.Release(point);
                Game.Step(3);
            }
            Assert.Equal(TakenPlaces, Guests.Count(static guest => !guest.isLeave));
            Assert.InRange(Guests.Max(static guest => guest.IndexCustomer), second / 12 - 10, int.MaxValue);
            if (second == Seconds / 2) objects = Scenes.Current.Roots.Sum(CountObjects);
        }
        Assert.InRange(Scenes.Current.Roots.Sum(CountObjects), objects / 2, objects + 100);
    }

    private static int CountObjects(GameObject root) => 1 + root.Children.Sum(CountObjects);

    private static LevelOffer? Offer => GameLoop.Find<LevelOffer>();

    private static void BreakEverythingBut(int condition)
    {
        for (var other = 1; other <= 3; other++)
        {
            if (other != condition) Break(other);
        }
    }

    private static void Break(int condition)
    {
        if (condition == 1) GameSetting.isItemRecebin = true;
        if (condition == 2) GameSetting.isItemFire = true;
        if (condition == 3) GameSetting.isHungry = true;
    }
}

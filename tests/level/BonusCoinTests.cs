using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class BonusCoinTests : TopBarFixture
{
    /// <summary>From a guest's foot; what lies lower hides nothing of him.</summary>
    private const float CounterEdge = 100;

    [Theory]
    [InlineData(0)]
    [InlineData(0.8)]
    [InlineData(2)]
    public void A_coin_on_the_counter_counts_once_and_doesnt_wait_for_ever(double seconds)
    {
        Play(static () => GameSetting.Type_Level = 1);
        Game.Run(40);
        Assert.Null(Coin);
        MakeHappy(Seat(30, 2));
        Assert.True(Game.RunUntil(static () => Coin is { } coin && Taps.CanPress(coin.GameObject), 1));
        Game.Run(seconds);
        var (coin, before, tips) = (Coin!.GameObject, GameSetting.Current_Coins, GameSetting.Coins_Tip);
        Game.Tap(coin.ToCanvas(coin.Rect.Center + new Vector2(36, 20)));
        Game.Step(2);
        Assert.Equal((before + 5, tips + 5, false), (GameSetting.Current_Coins, GameSetting.Coins_Tip, Taps.CanPress(coin)));
        Game.Run(1);
        Assert.False(Taps.CanPress(coin));
        Game.Run(15);
        Assert.Equal((before + 5, null), (GameSetting.Current_Coins, Coin));
        Assert.StartsWith("5/", Bar.txtCoins.Text, StringComparison.Ordinal);
    }

    [Theory]
    [InlineData(5, true)]
    [InlineData(6, false)]
    public void A_coin_that_the_last_guest_has_left_counts_before_the_round_is_judged(int missing, bool wins)
    {
        Play(static () => GameSetting.Type_Level = 1);
        Game.Run(40);
        MakeHappy(Seat(30, 2));
        (Level.CusNum_Level, Level.totalCusLevel) = (0, 1);
        Assert.True(Game.RunUntil(static () => Coin != null, 1));
        GameSetting.GOAL = GameSetting.Current_Coins + missing;
        Assert.True(Game.RunUntil(static () => Level._endGame, 10));
        Assert.Equal((wins, GameSetting.GOAL - missing + 5), (GameSetting.isGamewin, GameSetting.Current_Coins));
    }

    [Fact]
    public void The_hand_at_a_coin_waits_while_another_one_shows_what_is_more_urgent()
    {
        Begin(5, static () => GameSetting.Type_Level = 1);
        Game.Run(40);
        var urgent = AutoTutorial.Point(Level.LstItemClick[1].GameObject, default);
        MakeHappy(GameSetting.LstCustomerCreate.First(static guest => guest.isOrder));
        Assert.True(Game.RunUntil(() => GameLoop.All<TapHand>().Any(hand => hand.GameObject.Parent == Coin?.GameObject), 3));
        Game.Step();
        Assert.Equal(urgent, Assert.Single(GameLoop.All<TapHand>(), static hand => hand.hand.ActiveSelf).GameObject);
        GameLoop.Find<NewDishes>()?.Destroy();
        AutoTutorial.Instance.StartAgain();
        urgent.Destroy();
        Game.Step(2);
        Assert.Equal(Coin!.GameObject, Assert.Single(GameLoop.All<TapHand>(), static hand => hand.hand.ActiveSelf).GameObject.Parent);
    }

    [Fact]
    public void Where_dishes_are_counted_no_coin_comes()
    {
        Play(static () => GameSetting.Type_Level = 2);
        Game.Run(40);
        MakeHappy(Seat(30, 2));
        Assert.False(Game.RunUntil(static () => Coin != null, 2));
    }

    [Theory]
    [InlineData(1, 10)]
    [InlineData(1, 60)]
    [InlineData(2, 60)]
    public void It_lies_where_nothing_else_is_tapped_however_much_the_kitchen_holds(int world, int level)
    {
        GameSetting.GoTo(world);
        Begin(level, static () =>
        {
            GameSetting.Type_Level = 1;
            foreach (var item in ConnectDB.GetUpgradeRes(GameSetting.IDRestaurant).Keys) DataManager.GetInstance().SetItemUpgradeData(GameSetting.IDRestaurant, item, 3);
        });
        Game.Run(40);
        MakeHappy(GameSetting.LstCustomerCreate.First(static guest => guest.isOrder));
        Assert.True(Game.RunUntil(static () => Coin != null, 2));
        Game.Run(2);
        var coin = AreaOf(Coin!.GameObject);
        Assert.DoesNotContain(
            Level.LstItemClick.Select(static station => station.GameObject).Concat(Level.lstStorage.Select(static plate => plate.GameObject)),
            thing => thing.ActiveInHierarchy && AreaOf(thing).Intersect(coin) is { Width: > 0, Height: > 0 });
    }

    [Fact]
    public void A_tip_lies_in_view_on_no_station_and_before_no_guest()
    {
        var tips = new List<Vector2>();
        Begin(10, static () =>
        {
            GameData.OnSetLevelUnlock(1, 10);
            (GameSetting.Type_Level, GameSetting.TIME_CUS, GameSetting.TimeCreateCustomer) = (2, 1000, 1);
        });
        EventDispatcher.Instance.AddListener(EventName.InitCoinTips, (_, tip) => tips.Add((((int, Vector2, bool))tip!).Item2));
        Assert.True(Game.RunUntil(static () => GameSetting.LstCustomerCreate.Count(static guest => guest.isOrder) == 4, 30));
        CustomerObject[] guests = [.. GameSetting.LstCustomerCreate.Where(static guest => guest.isOrder)];
        foreach (var guest in guests) MakeHappy(guest);
        Assert.Equal(4, tips.Count);
        var counter = guests[0].GameObject.ToCanvas(new Vector2(0, CounterEdge)).Y;
        Assert.InRange(ItemCoinTipDW.BesideStations(new Vector2(20 - Screen.Size.X / 2, -50)).X, 80 - Screen.Size.X / 2, 0);
        var stations = Level.LstItemClick.Where(static station => station.GameObject.ActiveInHierarchy).Select(static station => AreaOf(station.GameObject)).ToArray();
        Assert.All(tips, tip => Assert.DoesNotContain(stations, area => area.Intersect(new Rect(tip.X - 40, tip.Y - 20, 80, 40)) is { Width: > 0, Height: > 0 }));
        Game.Run(1.5);
        var amounts = GameLoop.All<ItemCoinTipDW>().Where(static tip => !tip.animcoinTips.GameObject.ActiveSelf).Select(static tip => AreaOf(tip.txtNumCoinTips.GameObject)).ToArray();
        Assert.NotEmpty(amounts);
        Assert.All(amounts, amount => Assert.InRange(amount.Top, counter - 80, counter));
    }

    [Fact]
    public void Two_tips_at_the_same_place_can_both_be_read()
    {
        Play();
        foreach (var tip in new[] { 3, 4 }) EventDispatcher.Instance.Dispatch(EventName.InitCoinTips, (tip, Vector2.Zero, false));
        Game.Run(1.2);
        var words = GameLoop.All<ItemCoinTipDW>().Select(static tip => AreaOf(tip.txtNumCoinTips.GameObject)).ToArray();
        Assert.Equal(2, words.Length);
        Assert.Equal(0, words[0].Intersect(words[1]).Area);
    }

    [Theory]
    [InlineData(5)]
    [InlineData(6)]
    [InlineData(7)]
    [InlineData(8)]
    public void A_tip_and_the_dials_of_a_full_kitchen_can_both_be_read(int restaurant)
    {
        GameSetting.GoTo(2, restaurant);
        Begin(ResMap.dicRestaurant[restaurant].LastLevel, () =>
        {
            foreach (var item in ConnectDB.GetUpgradeRes(restaurant).Keys) DataManager.GetInstance().SetItemUpgradeData(restaurant, item, 3);
            (GameSetting.TIME_CUS, GameSetting.TimeCreateCustomer) = (1000, 1);
        });
        Assert.True(Game.RunUntil(static () => GameSetting.LstCustomerCreate.Count(static guest => guest.isOrder) == 4, 30));
        var dials = Level.LstItemClick.Select(static station => station._clock).OfType<ClockBase>().Where(static dial => dial.GameObject.Parent!.ActiveInHierarchy).Select(static dial => AreaOf(dial.GameObject)).ToArray();
        foreach (var guest in GameSetting.LstCustomerCreate.Where(static guest => guest.isOrder).ToArray())
        {
            EventDispatcher.Instance.Dispatch(EventName.InitCoinTips, (2, ItemCoinTipDW.BesideStations(guest.GameObject.ToCanvas(new Vector2(0, 78))), false));
            Game.Run(1.5);
            var tip = GameLoop.Find<ItemCoinTipDW>()!;
            foreach (var word in new[] { tip.txtTips, tip.txtNumCoinTips })
            {
                var (middle, size) = (word.GameObject.ToCanvas(word.LettersRect.Center), word.LettersRect.Size);
                var letters = new Rect(middle.X - size.X / 2, middle.Y - size.Y / 2, size.X, size.Y);
                Assert.DoesNotContain(dials, dial => dial.Intersect(letters).Area > 0);
            }
            Game.Run(1);
        }
    }

    private static void MakeHappy(CustomerObject guest)
    {
        foreach (var dish in guest.ProductID.ToArray()) Level.ServeCustomer(dish, Level.GameObject, null, null, false, false, false, guest);
    }

    private static Rect AreaOf(GameObject thing)
    {
        var (middle, size) = (thing.ToCanvas(thing.Rect.Center), thing.Size * Vector2.Abs(thing.WorldScale));
        return new Rect(middle.X - size.X / 2, middle.Y - size.Y / 2, size.X, size.Y);
    }

    private static CoinsEffect? Coin => GameLoop.Find<CoinsEffect>();
}

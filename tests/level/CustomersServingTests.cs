using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class CustomersServingTests : CustomersFixture
{
    [Theory]
    [InlineData(20, 1f, true, 1)]
    [InlineData(20, 0.4f, true, 0)]
    [InlineData(20, 0.2f, false, 0)]
    [InlineData(4, 1f, false, 0)]
    public void The_last_dish_brings_the_tips_unless_the_guest_is_angry_or_tips_are_unknown(int openLevel, float left, bool paysTips, int satisfied)
    {
        Play();
        GameData.OnSetLevelUnlock(1, openLevel);
        var tips = new List<int>();
        EventDispatcher.Instance.AddListener(EventName.InitCoinTips, (_, data) => tips.Add((((int, System.Numerics.Vector2, bool))data!).Item1));
        var guest = Seat(2, 3);
        var (first, second) = (Common.GetPriceDonut(2), Common.GetPriceDonut(3));
        var tip = Common.GetCoinTips(2) + Common.GetCoinTips(3);
        Assert.True(tip > 0);

        Serve(guest, 3);
        Assert.Equal((second, second), (GameSetting.Current_Coins, GameSetting.Coin_New_DW));
        guest.StatusObj.TimeLest.timeTemp = left * Patience;
        Game.Step(2);
        Serve(guest, 2);
        Assert.Equal((first + second + (paysTips ? tip : 0), first + second), (GameSetting.Current_Coins, GameSetting.Coin_New_DW));
        Assert.Equal(paysTips ? [tip] : [], tips);
        Assert.Equal((satisfied, paysTips ? tip : 0), (GameSetting.GetScoreDailyTask(DailyTaskId.HappyCustomers), GameSetting.GetScoreDailyTask(DailyTaskId.TipCoins)));
    }

    [Fact]
    public void Dishes_are_ticked_off_one_by_one_and_the_guest_leaves_happily()
    {
        Play(static () => GameSetting.Type_Level = 3);
        var guest = Seat(4, 2, 4);
        var status = guest.StatusObj;
        foreach (var (dish, open) in new[] { (4, new[] { -1, 2, 4 }), (4, new[] { -1, 2, -1 }), (2, new[] { -1, -1, -1 }) })
        {
            Assert.False(guest.isServe);
            Serve(guest, dish);
            Game.Step(2);
            Assert.Equal(open, guest.LstIDFoodTemp);
            Assert.Equal(open.Select(static id => id < 0), status.lstCheck.Select(static tick => tick.ActiveSelf));
        }
        Assert.Equal((1, "happy"), (GameSetting.Current_Likes, guest.ObjSkeleton.Animation));
        var patience = status.TimeLest.timeTemp;
        Game.Run(1.5);
        Assert.Equal(patience, status.TimeLest.timeTemp);
        Assert.Equal(0, status.TimeLest.GameObject.LocalScale.X);
        Assert.All(status._dish, static dish => Assert.False(dish.ActiveSelf));
        Assert.False(guest.isLeave);
        Game.Run(0.4);
        Assert.True(guest.isLeave);
        Assert.Equal((1, 3), (GameSetting.GetScoreDailyTask(DailyTaskId.Likes), GameSetting.GetScoreDailyTask(DailyTaskId.Dishes)));
        Assert.False(GameSetting.isHungry);

        // The next one begins with a fresh bubble.
        Assert.True(Game.RunUntil(() => !guest.isActive, 5));
        Level.Cus_Index = UIGameplayManager.Instance!.lstCustomer.IndexOf(guest);
        Assert.Same(guest, Seat(2));
        Assert.Equal([true, false, false], status._dish.Select(static dish => dish.ActiveSelf));
        Assert.DoesNotContain(status.lstCheck, static tick => tick.ActiveSelf);
        Game.Run(1);
        Assert.Equal(1, status.TimeLest.GameObject.WorldScale.X, 0.01f);
    }

    [Fact]
    public void A_guest_whose_patience_ends_with_the_last_dish_is_not_hungry()
    {
        Play();
        var guest = Seat(2);
        guest.StatusObj.TimeLest.timeTemp = 0.001f;
        Serve(guest, 2);
        Game.Run(3);
        Assert.False(GameSetting.isHungry);
        Assert.True(guest.isLeave);
    }

    [Fact]
    public void An_order_that_is_held_tells_its_parts_until_it_is_served()
    {
        Play();
        var guest = Seat(1, 5);
        Assert.Null(Hold(0));
        var recipe = Hold(1)!;
        Assert.Equal(["Donut/MainFood/base", "Donut/MainFood/Top3_lv1", "Donut/MainFood/kem1"], Shown(recipe));
        Serve(guest, 5);
        Serve(guest, 1);
        Assert.True(Game.RunUntil(() => recipe.GameObject.Children[0].AnchoredPosition == recipe.startBarPosX, 8));

        UIInstructionHandle? Hold(int place)
        {
            Pointer.Release(Pointer.Position);
            Game.Step(2);
            Pointer.Press(guest.StatusObj._dish[place].Position);
            Game.Run(1.2);
            return UIInstructionHandle.Instance;
        }

        static string[] Shown(UIInstructionHandle recipe) =>
            [.. recipe.GameObject.GetAll<Image>().Select(static part => part.PictureName).Where(static name => name.StartsWith("Donut/", StringComparison.Ordinal)).Distinct()];
    }
}

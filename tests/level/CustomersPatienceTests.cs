using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class CustomersPatienceTests : CustomersFixture
{
    private const int Likes = 3;

    [Fact]
    public void Guests_become_sad_then_angry_then_leave_hungry()
    {
        Play(static () => GameSetting.Type_Level = Likes);
        var guest = Seat(2);
        var patience = guest.StatusObj.TimeLest;
        var begin = Clock.Time;
        foreach (var (second, bar, likes, mood) in new[] { (9.9, "green", 1, "idle"), (10.2, "gold", 0, "sad_idle"), (14.9, "gold", 0, "sad_idle"), (15.2, "red", 0, "angry"), (19.9, "red", 0, "angry") })
        {
            Game.Run(begin + second - Clock.Time);
            Assert.Equal(("ui/patience_" + bar, likes, mood), (patience.TimeBar.PictureName, patience.MaxLike, guest.ObjSkeleton.Animation));
            Assert.Equal((likes == 1, likes == 0), (patience.imgLike.GameObject.ActiveSelf, patience.lostLike.GameObject.ActiveSelf));
            Assert.Equal(1 - second / Patience, patience.TimeBar.FillAmount, 0.01);
            Assert.False(guest.isLeave || GameSetting.isHungry);
        }
        Game.Run(0.2);
        Assert.True(guest.isLeave && GameSetting.isHungry);
    }

    [Fact]
    public void The_order_warns_in_steps_while_a_dish_can_still_be_cooked()
    {
        Play();
        var guest = Seat(2);
        var (patience, border) = (guest.StatusObj.TimeLest, guest.StatusObj.TimeLest.boderRedBubble);
        Assert.False(border.GameObject.ActiveSelf);
        patience.timeTemp = 9;
        Game.Run(0.5);
        var yellow = border.Color;
        patience.timeTemp = 5.9f;
        Game.Run(0.5);
        Assert.True(!guest.isAngry && border.Color.G == yellow.G && guest.StatusObj.BubbleOrder.LocalScale.X > 1);
        patience.timeTemp = 4.9f;
        Game.Run(0.5);
        Assert.True(guest.isAngry && border.GameObject.ActiveSelf && border.Color.G < yellow.G / 2);
        Serve(guest, 2);
        Game.Step(2);
        Assert.Equal((false, 1f), (border.GameObject.ActiveSelf, guest.StatusObj.BubbleOrder.LocalScale.X));
    }

    [Fact]
    public void A_rule_is_told_before_the_goal()
    {
        Play(static () =>
        {
            GameSetting.SetTutorial(PlayerPrefKey.TUT_NOTRASH, 1);
            (GameSetting.Type_Level, GameSetting.Condition_Level) = (Likes, 1);
        });
        Assert.True(Game.RunUntil(static () => TopBar.instance!.Advice.Tip != null, 5));
        Assert.Equal(GoalLine.HowToKeepRule, TopBar.instance!.Advice.Tip);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void A_lost_like_is_explained_when_it_costs_the_goal(int spare, bool isTold)
    {
        Play(static () => GameSetting.Type_Level = Likes);
        Assert.True(Game.RunUntil(static () => TopBar.instance!.Advice.Tip != null, 5) && Game.RunUntil(static () => TopBar.instance!.Advice.Tip == null, 5));
        var guest = Seat(2);
        GameSetting.GOAL = GameManage.Instance!.CusNum_Level + 1 - spare;
        guest.StatusObj.TimeLest.timeTemp = 0.51f * Patience;
        Game.Run(1);
        Assert.Equal((0, isTold), (guest.StatusObj.TimeLest.MaxLike, TopBar.instance!.Advice.Tip != null));
    }

    [Theory]
    [InlineData(0.2f, 3, "sad_idle", "gold", 0)]
    [InlineData(0.2f, 9, "idle", "green", 1)]
    [InlineData(0.4f, 6, "idle", "green", 1)]
    [InlineData(0.2f, 0.4f, "angry", "red", 0)]
    [InlineData(0.9f, 9, "idle", "green", 1)]
    public void Time_that_is_given_back_lifts_the_mood(float left, float seconds, string mood, string bar, int likes)
    {
        Play(static () => GameSetting.Type_Level = Likes);
        var guest = Seat(2, 3);
        var patience = guest.StatusObj.TimeLest;
        patience.timeTemp = left * Patience;
        Game.Run(2);
        patience.timeTemp = left * Patience;
        patience.AddTimes(seconds);
        Assert.Equal(Math.Min(left * Patience + seconds, Patience), patience.timeTemp, 0.001);
        Game.Step(2);
        Assert.Equal(("idle", "ui/patience_" + bar), (guest.ObjSkeleton.Animation, patience.TimeBar.PictureName));
        Game.Run(1.1);
        Assert.Equal((mood, "ui/patience_" + bar, likes), (guest.ObjSkeleton.Animation, patience.TimeBar.PictureName, patience.MaxLike));
    }

    [Fact]
    public void A_like_that_a_dish_brings_back_is_not_lost_again_at_once()
    {
        Play(static () => (GameSetting.Type_Level, GameSetting.calExtraTime) = (Likes, 2));
        var guest = Seat(2, 3);
        var patience = guest.StatusObj.TimeLest;
        patience.timeTemp = 0.42f * Patience;
        Game.Step(2);
        Assert.True(IsSorry());
        Serve(guest, 2);
        Game.Step(2);
        Assert.False(IsSorry());
        Game.Run(2.5);
        Assert.Equal((1, false), (patience.MaxLike, IsSorry()));
        Game.Run(1);
        Assert.Equal((0, true), (patience.MaxLike, IsSorry()));

        bool IsSorry() => guest.GameObject.GetAll<Effect>().Any(static effect => effect.DataName == "like_lost");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Boosters_calm_an_angry_guest_and_bring_the_like_back(bool isCupcake)
    {
        Play(static () => GameSetting.Type_Level = Likes);
        var guest = Seat(2);
        var patience = guest.StatusObj.TimeLest;
        patience.timeTemp = 0.2f * Patience;
        Game.Run(1);
        Assert.True(guest.isAngry);
        Refresh(patience, isCupcake);
        Game.Run(1.2);
        Assert.False(guest.isAngry || guest.isSad || patience.isCupcakeAnimationRunning);
        Assert.Equal(("idle", 1), (guest.ObjSkeleton.Animation, patience.MaxLike));
        Assert.True(patience.imgLike.GameObject.ActiveSelf);
        Assert.InRange(patience.timeTemp, 0.95f * Patience, Patience);

        // Whoever leaves meanwhile takes nothing of it along to the next guest.
        Refresh(patience, isCupcake);
        Game.Run(0.3);
        guest.ExitTimeLest(true);
        Refresh(patience, isCupcake);
        Assert.True(Game.RunUntil(() => !guest.isActive, 5));
        Level.Cus_Index = UIGameplayManager.Instance!.lstCustomer.IndexOf(guest);
        Assert.Same(guest, Seat(2));
        Assert.False(patience.creamImg.GameObject.ActiveSelf || patience.patinceImg.GameObject.ActiveSelf || patience.isCupcakeAnimationRunning);
        var before = patience.timeTemp;
        Game.Run(1);
        Assert.Equal(before - 1, patience.timeTemp, 0.05);
    }

    [Fact]
    public void Who_is_calmed_while_time_rests_smiles_at_once()
    {
        Play(static () => GameSetting.Type_Level = Likes);
        var guest = Seat(2);
        var patience = guest.StatusObj.TimeLest;
        patience.timeTemp = 0.2f * Patience;
        Game.Run(1);
        Assert.Equal("angry", guest.ObjSkeleton.Animation);
        patience.isCupcakeAnimationRunning = true;
        patience.AddTimesBoost(Patience);
        Game.Run(0.2);
        Assert.Equal(("idle", 1), (guest.ObjSkeleton.Animation, patience.MaxLike));
    }

    [Fact]
    public void Who_is_served_while_the_sweet_is_still_on_its_way_gives_the_like()
    {
        Play(static () => GameSetting.Type_Level = Likes);
        var guest = Seat(2);
        var patience = guest.StatusObj.TimeLest;
        patience.timeTemp = 0.4f * Patience;
        Game.Run(1);
        Assert.Equal(0, patience.MaxLike);
        patience.AwaitSweet();
        Game.Run(0.2);
        GameManage.Instance!.ServeCustomer(2, guest.GameObject, null, null, false, false, true, null);
        Game.Run(0.2);
        Assert.Equal(1, GameSetting.Current_Likes);
    }

    private static void Refresh(HeartTimeLest patience, bool isCupcake)
    {
        patience.isCupcakeAnimationRunning = isCupcake;
        if (isCupcake) patience.AddTimesBoost10();
        else patience.AddTimesBoostPatience();
    }
}

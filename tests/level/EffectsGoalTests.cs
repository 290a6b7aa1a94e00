using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class EffectsGoalTests : TopBarFixture
{
    // Coins count what they are worth, dishes and likes one; a level of combos counts nothing that flies.
    [Theory]
    [InlineData(1, EventName.InitCoinPrice, 35)]
    [InlineData(2, EventName.InitDishDW, 1)]
    [InlineData(3, EventName.FlyLikeGameplay, 1)]
    [InlineData(4, EventName.InitCoinPrice, 0)]
    public void What_flies_to_the_goal_counts_there_once(int goal, EventName what, int value)
    {
        Play(() => GameSetting.Type_Level = goal);
        var (counted, flying) = (0, Bar.GameObject.Parent!.Children.Count);
        EventDispatcher.Instance.AddListener(EventName.CompCoinFoodGamePlay, (_, data) => counted += (int)data!);
        var place = new Vector2(200, -60);
        EventDispatcher.Instance.Dispatch(what, what switch
        {
            EventName.InitCoinPrice => (35, place),
            EventName.InitDishDW => place,
            _ => new GameObject("Like", Bar.GameObject),
        });
        Game.Run(0.9);
        Assert.Equal(0, counted);
        Game.Run(1);
        Assert.Equal(value, counted);
        Assert.DoesNotContain(
            Bar.GameObject.Parent!.Children,
            static left => left.Get<ItemCoinTipDW>() != null || left.Get<ItemPlusDishDW>() != null || left.Name.StartsWith("Like", StringComparison.Ordinal));
    }

    [Fact]
    public void Coins_on_the_counter_fly_off_at_once_when_they_are_tapped()
    {
        Play(static () => GameSetting.Type_Level = 1);
        DataManager.GetInstance().SetTutorial(PlayerPrefKey.TUTORIAL_TIPS, 1);
        Assert.InRange(ArrivalOfTip(true), 0.5, ArrivalOfTip(false) - 0.3);

        double ArrivalOfTip(bool isTapped)
        {
            var (start, before) = (Clock.Time, Bar.totalValue);
            GameSetting.Current_Coins += 5;
            EventDispatcher.Instance.Dispatch(EventName.InitCoinTips, (5, new Vector2(0, -40), false));
            Game.Run(0.1);
            if (isTapped) Game.Tap(GameController.Instance!.positionTips);
            Assert.True(Game.RunUntil(() => Bar.totalValue == before + 5, 5));
            return Clock.Time - start;
        }
    }

    [Fact]
    public void Waiting_guests_cheer_for_the_goal_and_then_wait_on()
    {
        Play(static () => (GameSetting.Type_Level, GameSetting.GOAL) = (2, 1));
        var (waiting, served) = (Seat(30, 2, 3), Seat(5, 2));
        waiting.RandomAnimIdle();
        Level.ServeCustomer(2, Level.GameObject, null, null, true, false, false, served);
        Game.Step(2);
        Assert.Equal("happy", waiting.ObjSkeleton.Animation);
        Game.Run(3);
        Assert.Equal("idle", waiting.ObjSkeleton.Animation);
        Assert.Equal(Vector2.One, Bar.objGoal.LocalScale);
    }

    [Fact]
    public void Taps_leave_a_mark_except_in_a_running_level()
    {
        Play();
        var marks = GameController.Instance!.GameObject;
        Press();
        Assert.Empty(marks.Children);
        Tap(Bar.ButtonPause.GameObject);
        Press();
        Assert.Single(marks.Children);

        void Press()
        {
            Pointer.Press(new Vector2(-600, 300));
            Pointer.Release(new Vector2(-600, 300));
            Game.Step(2);
        }
    }
}

using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class EffectsFlightTests : PopupFixture
{
    private static EffectController Effects => EffectController.Instance;

    [Theory]
    [InlineData(0, 0, 100, 0, 0, 0, 0)]
    [InlineData(0, 0, 100, 0, 0.5, 50, 13.4)]
    [InlineData(0, 0, 100, 0, 1, 100, 0)]
    [InlineData(100, 0, 0, 0, 0.5, 50, -13.4)]
    [InlineData(0, 0, 0, 100, 0.5, -13.4, 50)]
    [InlineData(7, 7, 7, 7, 0.5, 7, 7)]
    public void An_arc_swings_out_to_the_left(float x0, float y0, float x1, float y1, float part, float x, float y) =>
        AssertNear(new Vector2(x, y), FlyPath.Arc(new Vector2(x0, y0), new Vector2(x1, y1), part));

    [Theory]
    [InlineData(200, 0, 100, 0.5, 100, 100)]
    [InlineData(200, 100, 100, 0.25, 50, 100)]
    [InlineData(-200, 0, -50, 0.5, -100, -50)]
    [InlineData(0, 80, 100, 0.5, 0, 40)]
    [InlineData(200, 60, 100, 1, 200, 60)]
    public void A_parabola_is_highest_in_its_middle(float x1, float y1, float height, float part, float x, float y) =>
        AssertNear(new Vector2(x, y), FlyPath.Parabola(Vector2.Zero, new Vector2(x1, y1), height, part));

    [Theory]
    [InlineData(333.3, -217.7, 750)]
    [InlineData(0, 260, 750)]
    [InlineData(0, 0, 750)]
    [InlineData(500, 0, 0)]
    public void Whatever_is_thrown_arrives_exactly_and_says_so_once(float x, float y, float speed)
    {
        var (thing, arrivals) = (Scenes.Current.Add("Thing"), 0);
        Effects.MoveObjectParabolBasic(thing, Vector2.Zero, new Vector2(x, y), speed, -250, () => arrivals++, true);
        Game.Run(2);
        Assert.Equal((new Vector2(x, y), 1, false), (thing.Position, arrivals, thing.ActiveSelf));
    }

    [Theory]
    [InlineData(0.25, 0.3)]
    [InlineData(0, 0.02)]
    public void A_reward_flies_a_little_longer_than_asked_for(float duration, double seconds)
    {
        var (reward, arrivals) = (Scenes.Current.Add("Reward"), 0);
        Effects.MoveFood(reward, Vector2.Zero, new Vector2(300, 0), -3, duration, () => arrivals++, true);
        Game.Run(Math.Max(0, seconds - 0.05));
        Assert.Equal(0, arrivals);
        Game.Run(0.1);
        Assert.Equal(1, arrivals);
        Assert.False(Alive(reward));
    }

    [Fact]
    public void A_flight_ends_silently_with_its_thing()
    {
        var reward = Scenes.Current.Add("Reward");
        Effects.MoveFood(reward, Vector2.Zero, new Vector2(300, 0), -3, 0.5f, () => Assert.Fail("it has arrived"), true);
        Game.Run(0.2);
        reward.Destroy();
        Game.Run(1);
    }

    [Fact]
    public void Effects_that_have_ended_are_used_again()
    {
        for (var round = 0; round < 3; round++)
        {
            var arrivals = 0;
            Effects.MoveObjectALamDepZai(EffectName.CoinFly, Vector2.Zero, new Vector2(200, 100), 750, 50, () => arrivals++, true, 5);
            Effects.MoveEffectDuration(EffectName.GemFly, Vector2.Zero, new Vector2(200, 100), -3, 0.2f, () => arrivals++, false, true, false);
            Effects.MoveEffectDotween(EffectName.EffectLineKeyCard, Vector2.Zero, new Vector2(200, 100), 0.3f, 0, () => arrivals++);
            Effects.RunEffectTransForm(Vector2.Zero, EffectName.EffectLiveMusic1, () => arrivals++, true);
            Game.Run(5);
            Assert.Equal(6, arrivals);
        }
        var copies = Effects.ParentEffect!.Children.Except(Effects.EffectPool).ToList();
        Assert.Equal(6, copies.Count);
        Assert.All(copies, static copy => Assert.False(copy.ActiveSelf));
    }

    [Fact]
    public void Each_scene_has_one_of_every_effect_and_unknown_ones_do_nothing()
    {
        var effects = Effects;
        effects.ReloadCanvas();
        EventDispatcher.Instance.Dispatch(EventName.SwitchScene, null);
        EventDispatcher.Instance.Dispatch(EventName.SwitchScene, null);
        Assert.Equal(effects.EffectPool.Count, effects.EffectPool.DistinctBy(static effect => effect.Name).Count());
        Assert.Equal(effects.EffectPool.Count, effects.ParentEffect!.Children.Count);
        effects.RunEffectTransForm(Vector2.Zero, "effectcoin(Clone)", static () => Assert.Fail("there is no such effect"), true);
        Assert.Null(effects.GetObjectInited(nameof(EffectName.EffectCollectCoin)));
    }

    [Theory]
    [InlineData(1, "coin_burst")]
    [InlineData(2, "coin_burst_world2")]
    public void Each_world_throws_its_own_coins(int world, string effect)
    {
        GameSetting.GoTo(world);
        EventDispatcher.Instance.Dispatch(EventName.SwitchScene, null);
        Assert.Equal(effect, Effects.GetObjectInited(EffectName.EffectCollectCoin)!.Get<Effect>()!.DataName);
    }

    [Fact]
    public void A_gem_without_piggy_bank_counts_all_the_same()
    {
        var effects = Effects;
        PiggyBankManage.isCollectGem = true;
        EventDispatcher.Instance.Dispatch(EventName.RunEffectGemPiggyBank, 3);
        Assert.True(effects.RunEffectPiggy);
        Game.Run(1.5);
        Assert.False(effects.RunEffectPiggy || PiggyBankManage.isCollectGem);
    }

    private static void AssertNear(Vector2 expected, Vector2 actual) => Assert.True(Vector2.Distance(expected, actual) < 0.05f, $"{actual} instead of {expected}");
}

using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class EffectsSmallTests : PopupFixture
{
    public EffectsSmallTests() => Thing = Scenes.Current.Add("Thing");

    private GameObject Thing { get; }

    [Fact]
    public void Endless_animations_leave_their_thing_as_it_was()
    {
        StepAnim[] loops = [Thing.Add<EffectGift>(), Thing.Add<AnimBoostGP>()];
        Thing.Add<EffectClock>();
        Game.Run(1.1);
        Assert.NotEqual((Vector2.One, 0f), (Thing.LocalScale, Thing.LocalRotation));
        Thing.SetActive(false);
        Game.Run(0.5);
        Assert.Equal((Vector2.One, 0f), (Thing.LocalScale, Thing.LocalRotation));
        Assert.All(loops, static loop => Assert.False(loop.IsPlaying));
    }

    [Fact]
    public void Letters_roll_in_and_tell_when_all_can_be_read()
    {
        var label = Thing.Text("Ab c", 0, 0, 300, 50);
        Thing.Add<RollingTextFade>(fade => fade.txtContent = label);
        Game.Step();
        Assert.InRange(label.LetterAlpha(0), 0.3f, 0.4f);
        Assert.Equal(0, label.LetterAlpha(3));
        Assert.False(RollingTextFade.isCompleteText);
        Assert.True(Game.RunUntil(static () => RollingTextFade.isCompleteText, 0.5));
        Assert.Equal([1, 1, 1], new[] { 0, 1, 3 }.Select(label.LetterAlpha));
        Thing.SetActive(false);
        Assert.False(RollingTextFade.isCompleteText);
    }

    [Theory]
    [InlineData("Hi, <b>you</b>!", 0.4)]
    [InlineData("something else", 1.6)]
    public void A_dialog_can_always_be_left(string shown, double seconds)
    {
        var next = new GameObject("Next", Thing);
        next.SetActive(false);
        Thing.Add<UIEffect>(dialog =>
        {
            dialog.textutorial = Thing.Text("Hi, <b>you</b>!", 0, 0, 300, 50);
            dialog.txtComplete = Thing.Text(shown, 0, 0, 300, 50);
            dialog.btnNext = next;
        });
        Game.Run(seconds - 0.15);
        Assert.False(next.ActiveSelf);
        Game.Run(0.3);
        Assert.True(next.ActiveSelf);
    }

    [Theory]
    [InlineData(1, 7)]
    [InlineData(2, 0)]
    [InlineData(4, 7)]
    public void A_coin_found_in_a_level_gives_its_bonus_at_once(int goal, int coins)
    {
        GameSetting.Type_Level = goal;
        var counter = Scenes.Current.Add("Counter");
        var star = new GameObject("Flight");
        new GameObject("Star", star).Add<StarEffect>();
        var coin = new GameObject("Coin", Thing).Add<CoinsEffect>(found => (found.bonus, found.StarEffect, found.Topbar) = (7, star, counter));
        ((IPressTarget)coin).PointerDown(Vector2.Zero);
        Assert.Equal((coins, false), (GameSetting.Current_Coins, coin.GameObject.ActiveSelf));
        Game.Run(0.9);
        Assert.True(counter.LocalScale.X > 1.2f);
        Game.Run(1.5);
        Assert.Equal(Vector2.One, counter.LocalScale);
        Assert.Single(Thing.Children);
    }

    [Fact]
    public void A_thing_without_a_path_still_arrives()
    {
        Thing.Add<FoodEffect>(food => (food.pathName, food.time) = ("nowhere", 0.5f));
        Game.Run(0.7);
        Assert.False(Alive(Thing));
    }
}

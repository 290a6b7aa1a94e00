using Talmoria.Engine;
using Talmoria.Levels;

namespace Talmoria.Tests;

public sealed class NewDishesTests
{
    [Theory]
    [InlineData(1, 5)]
    [InlineData(1, 6)]
    [InlineData(1, 8)]
    [InlineData(2, 12)]
    [InlineData(2, 13)]
    [InlineData(2, 14)]
    [InlineData(3, 47)]
    [InlineData(4, 61)]
    [InlineData(5, 22)]
    [InlineData(6, 37)]
    [InlineData(6, 47)]
    [InlineData(7, 61)]
    [InlineData(7, 73)]
    [InlineData(8, 91)]
    [InlineData(8, 112)]
    [InlineData(8, 124)]
    public void Whoever_only_follows_the_hand_serves_every_new_dish(int restaurant, int level)
    {
        using var game = new HeadlessGame();
        AnyContent.Use();
        Job.Read(restaurant, level, 1).Choose();
        game.Load(6);
        Assert.True(game.RunUntil(static () => GameLoop.Find<NewDishes>() != null, 20));
        var lesson = GameLoop.Find<NewDishes>()!;
        var nextTap = 0.0;
        Assert.True(game.RunUntil(() =>
        {
            if (Clock.Time >= nextTap && lesson.Target is { } target && Taps.CanPress(target))
            {
                Taps.Press(target);
                nextTap = Clock.Time + 0.5;
            }
            return !Alive(lesson);
        }, 60));
        Assert.Equal(LevelState.Playing, GameSetting.LevelState);
    }

    [Fact]
    public void Guests_are_patient_for_a_while_when_a_new_dish_is_taught()
    {
        using var game = new HeadlessGame();
        AnyContent.Use();
        Job.Read(1, 5, 1).Choose();
        game.Load(6);
        Assert.True(game.RunUntil(static () => NewDishes.IsTeaching, 20));
        var guest = GameSetting.LstCustomerCreate.Find(static guest => guest.isOrder)!;
        var patience = guest.StatusObj.TimeLest;
        var left = patience.timeTemp;
        game.Run(10);
        Assert.Equal(left, patience.timeTemp);
        game.Run(4);
        Assert.True(patience.timeTemp < left);
    }

    [Fact]
    public void Nothing_is_taught_where_nothing_is_new()
    {
        using var game = new HeadlessGame();
        AnyContent.Use();
        Job.Read(7, 62, 1).Choose();
        game.Load(6);
        game.Run(5);
        Assert.Null(GameLoop.Find<NewDishes>());
    }
}

/*
 * Plays levels in which a new dish is taught, pressing only what the lesson points at. Each test
 * chooses a job before it loads scene 6, because the level is built from that choice, and then
 * waits for the NewDishes lesson to appear. FollowHand does the tapping for the tests that need
 * it.
 */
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
        // The lesson removes itself when it is over, so its end is the sign that all was served.
        FollowHand(game, lesson, () => !Alive(lesson));
        Assert.Equal(LevelState.Playing, GameSetting.LevelState);
    }

    [Theory]
    [InlineData(1, 5)]
    [InlineData(1, 8)]
    [InlineData(2, 12)]
    [InlineData(2, 19)]
    [InlineData(3, 34)]
    [InlineData(3, 52)]
    [InlineData(4, 63)]
    [InlineData(4, 73)]
    [InlineData(5, 2)]
    [InlineData(5, 13)]
    [InlineData(6, 37)]
    [InlineData(6, 52)]
    [InlineData(7, 64)]
    [InlineData(7, 73)]
    [InlineData(8, 94)]
    [InlineData(8, 118)]
    public void The_hand_puts_no_topping_on_a_dish_that_somebody_wants_as_it_is(int restaurant, int level)
    {
        using var game = new HeadlessGame();
        AnyContent.Use();
        Job.Read(restaurant, level, 1).Choose();
        game.Load(6);
        Assert.True(game.RunUntil(static () => NewDishes.IsTeaching, 20));
        var (lesson, guide) = (GameLoop.Find<NewDishes>()!, Guides.Of(restaurant));
        var guest = GameSetting.LstCustomerCreate.Find(static guest => guest.isOrder)!;
        // Finds a topping step that leads to something the guest ordered. Its From is the same
        // dish without that topping, which the test then puts on a plate and adds to the guest's
        // wishes.
        var plain = guide.Toppings.First(step => guest.ProductID.Contains(step.Dish) && Recipes.IsKnown(restaurant, step.From)).From;
        var plate = GameManage.Instance!.lstStorage[guide.Lines.First(line => line.Dish == Recipes.PlainOf(restaurant, plain)).FirstPlate];
        plate.InitFoodStorage(plain);
        plate.isFull = true;
        guest.ProductID.Add(plain);
        // Gives the lesson a moment to notice the changed plate and order before the first tap.
        game.Run(0.3);
        // The plate changes either when the plain dish is served or when a topping lands on it.
        // Only serving strikes it from the guest's wishes, which the last check tells apart.
        FollowHand(game, lesson, () => plate.IDFood != plain);
        Assert.DoesNotContain(plain, guest.ProductID);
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
        // Patience stands exactly still for the first 10 seconds and must have begun to fall after
        // 14.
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
        // A missing lesson can't be waited for, so the game runs 5 seconds and none may have come.
        Assert.Null(GameLoop.Find<NewDishes>());
    }

    private static void FollowHand(HeadlessGame game, NewDishes lesson, Func<bool> isDone)
    {
        var nextTap = 0.0;
        Assert.True(game.RunUntil(() =>
        {
            // Waits half a second between taps and skips moments without a target or with one that
            // can't be pressed. If isDone isn't true within the limit of 60, the test fails.
            if (Clock.Time >= nextTap && lesson.Target is { } target && Taps.CanPress(target))
            {
                Taps.Press(target);
                nextTap = Clock.Time + 0.5;
            }
            return isDone();
        }, 60));
    }
}

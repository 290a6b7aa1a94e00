using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>Who taps a moment before something is ready gets it all the same.</summary>
public sealed class EarlyTapTests : DonutFixture
{
    private const int FirstOven = 1;
    private const int Strawberry = 6;
    private const int Chocolate = 8;

    [Fact]
    public void Taps_that_come_too_early_are_carried_out_in_their_order()
    {
        Open();
        var guest = Seat(3);
        Tap(Dough);
        RunUntilLeft(0.3f);
        Tap(FirstOven, Chocolate);
        Tap(Plate(1).GameObject);
        Assert.True(Oven(1).isNull);
        Assert.NotEmpty(guest.ProductID);

        Game.Run(0.4);
        Assert.Empty(guest.ProductID);
        Assert.False(Oven(1).isNull || GameSetting.isItemRecebin);
        Assert.All(Dishes, static dish => Assert.Equal(0, dish));
    }

    [Fact]
    public void Dough_waits_for_the_oven_that_is_about_to_be_emptied()
    {
        Open();
        Tap(Dough, Dough);
        RunUntilLeft(0.2f);
        Tap(FirstOven, Dough);
        Game.Run(0.4);
        Assert.Equal([2, 0, 0, 0], Dishes);
        Assert.InRange(Oven(1).time, 0.05f, 0.4f);
    }

    [Fact]
    public void A_drink_goes_to_its_guest_as_soon_as_it_is_ready()
    {
        Open();
        var glass = Kitchen.LstItemClick[Drinks].Lstclock[0];
        var guest = Seat(1);
        Assert.True(Game.RunUntil(() => glass.isComplete || glass.IsAlmostReady, 20));
        Assert.False(glass.isComplete);
        Tap(Drinks);
        Assert.NotEmpty(guest.ProductID);
        Game.Run(1.1);
        Assert.Empty(guest.ProductID);
    }

    [Fact]
    public void Only_a_moment_is_remembered_and_nothing_while_the_level_stands_still()
    {
        Open();
        Tap(Dough);
        RunUntilLeft(1.2f);
        Tap(FirstOven);
        Game.Run(1.4);
        Assert.Equal([0, 0, 0, 0], Dishes);
        Tap(FirstOven);

        Tap(Dough);
        RunUntilLeft(0.3f);
        Tap(FirstOven);
        GameSetting.OnPauseGame();
        Game.Run(0.1);
        GameSetting.UnPauseGame();
        Game.Run(1);
        Assert.Equal([2, 0, 0, 0], Dishes);
        Assert.True(Oven(1).isComplete);
    }

    [Fact]
    public void A_later_tap_doesnt_fulfil_an_earlier_one()
    {
        Open();
        Bake();
        Tap(Chocolate, Chocolate);
        Assert.Equal([3, 0, 0, 0], Dishes);
        Tap(Dough);
        WaitFor(Oven(1));

        // The second tap on the chocolate was one too many; the next donut may be for somebody else.
        Tap(Chocolate, FirstOven);
        Game.Run(0.5);
        Assert.Equal([3, 2, 0, 0], Dishes);
    }

    [Fact]
    public void Who_taps_again_out_of_impatience_does_nothing_twice()
    {
        Open(2);
        Bake();
        Tap(Strawberry, Dough);
        RunUntilLeft(0.15f);
        Tap(FirstOven, Chocolate);
        Assert.True(Game.RunUntil(() => Plate(2).IDFood == 3, 0.4));
        Plate(3).InitFoodStorage(2);
        Plate(3).isFull = true;
        Tap(Chocolate);
        Assert.Equal([4, 3, 2, 0], Dishes);
        Game.Run(0.2);
        Tap(Chocolate);
        Assert.Equal([4, 3, 3, 0], Dishes);
    }

    [Fact]
    public void Early_taps_throw_nothing_away()
    {
        Open();
        Tap(Dough);
        RunUntilLeft(0.3f);
        Tap(FirstOven);
        Tap(Plate(1).GameObject);
        Game.Run(0.5);
        Assert.Equal([2, 0, 0, 0], Dishes);
        Tap(Plate(1).GameObject);
        Assert.Equal([2, 0, 0, 0], Dishes);
        Tap(Plate(1).GameObject);
        Assert.Equal([0, 0, 0, 0], Dishes);
    }

    [Fact]
    public void A_thing_stands_straight_after_a_late_no_between_two_refused_taps()
    {
        Open();
        foreach (var plate in Kitchen.lstStorage)
        {
            plate.InitFoodStorage(3);
            plate.isFull = true;
        }
        var oven = Kitchen.LstItemClick[2].GameObject;
        var place = oven.LocalPosition;
        Tap(Dough);
        RunUntilLeft(0.15f);
        // No plate is free for what the chocolate waits for.
        Tap(Dough, FirstOven, Chocolate);
        Game.Run(0.95);
        Tap(2);
        Game.Run(0.15);
        Tap(2);
        Game.Run(1);
        Assert.Equal(place, oven.LocalPosition);
    }

    private void RunUntilLeft(float seconds) => Assert.True(Game.RunUntil(() => Oven(1).TimeCook - Oven(1).time <= seconds, 20));
}

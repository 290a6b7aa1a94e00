using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class TopBarHintTests : TopBarFixture
{
    private static AutoTutorial Hint => AutoTutorial.Instance;

    [Theory]
    [InlineData(6, new[] { 2, 4 }, 0, 1, "item 7")]
    [InlineData(6, new[] { 2, 6 }, 0, 1, "plate 2")]
    [InlineData(5, new[] { 2 }, 0, 1, "item 8")]
    [InlineData(3, new[] { 4 }, 3, 1, "item 3")]
    [InlineData(2, new int[0], 3, 1, "item 3")]
    [InlineData(2, new int[0], 0, 1, "item 5")]
    [InlineData(1, new int[0], 0, 1, "")]
    public void The_hand_points_at_the_next_step_of_a_dish(int dish, int[] plates, int readyOven, int upgrades, string target)
    {
        DataManager.GetInstance().SetItemUpgradeData(1, 2, upgrades);
        Play();
        var kitchen = ManageRestarant.Instance!;
        foreach (var glass in Level.LstItemClick[0].Lstclock) glass.isComplete = false;
        for (var i = 0; i < plates.Length; i++) kitchen.lstStorage[i].IDFood = plates[i];
        if (readyOven > 0) Level.LstItemClick[readyOven]._clock!.isComplete = true;
        var hint = HintRules.Find(Level, dish);
        var found = hint.Item != null ? $"item {Level.LstItemClick.IndexOf(hint.Item)}"
            : hint.Target?.Get<StorageBase>() is { } plate ? $"plate {Level.lstStorage.IndexOf(plate) + 1}"
            : "";
        Assert.Equal((target, false), (found, hint.ComesLater));
    }

    [Fact]
    public void It_comes_after_five_idle_seconds_for_the_least_patient_guest_and_a_tap_takes_it_away()
    {
        Play();
        Seat(50, 3);
        Seat(20, 2);
        Level.lstStorage[0].IDFood = 2;
        Game.Run(4.8);
        Assert.Null(Hint.hand);
        Game.Run(0.4);
        Assert.Same(Level.lstStorage[0].GameObject, Hint.hand!.Parent);
        Pointer.Press(default);
        Pointer.Release(default);
        Game.Run(1);
        Assert.Null(Hint.hand);
        Game.Run(4.5);
        Assert.NotNull(Hint.hand);
        GameSetting.OnPauseGame();
        Game.Step();
        Assert.Null(Hint.hand);
    }

    [Fact]
    public void No_step_uses_up_a_finished_dish_that_somebody_else_wants()
    {
        Play();
        Seat(30, 4);
        Level.lstStorage[0].InitFoodStorage(2);
        Level.lstStorage[0].isFull = true;
        Game.Run(5.2);
        Assert.Same(Level.LstItemClick[6].GameObject, Hint.hand!.Parent);
        // Who comes while the hand is there counts, too.
        Seat(50, 3, 2);
        Game.Step(3);
        Assert.Same(Level.lstStorage[0].GameObject, Hint.hand!.Parent);
    }

    [Fact]
    public void Kitchens_without_hints_keep_nothing_of_them()
    {
        Play();
        GameSetting.GoTo(1, 3);
        Game.Step(2);
        var things = Scenes.Current.Roots.Count;
        for (var i = 0; i < 5; i++)
        {
            Hint.destroyHand();
            Game.Step(2);
        }
        Assert.Equal(things, Scenes.Current.Roots.Count);
    }
}

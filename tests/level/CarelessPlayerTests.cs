/*
 * Plays a headless game for fifteen minutes of game time with random input and checks after each
 * round that neither coins nor gems have fallen below zero. A round steps the game a little, then
 * either restarts it, with a chance of 1 in 4000, or calls Tap. The same seed feeds the game and
 * the input.
 */
using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>Someone who taps on anything at any time finds no way to break the game.</summary>
public sealed class CarelessPlayerTests
{
    private const double Minutes = 15;

    [Theory]
    [InlineData(1, 1, 1)]
    [InlineData(2, 1, 48)]
    [InlineData(3, 2, 95)]
    public void Taps_anywhere_at_any_time_do_no_harm(int seed, int world, int level)
    {
        using var game = new HeadlessGame(seed);
        AnyContent.Use();
        if (level > 1) Progress.Reach(world, level);
        var random = new Random(seed);
        var played = 0.0;
        game.Load(0);
        for (var began = Clock.Time; played < Minutes * 60; played += Clock.Time - began, began = Clock.Time)
        {
            game.Step(random.Next(1, 30));
            if (random.Next(4000) == 0)
            {
                game.Restart(killed: random.Next(2) == 0);
                AnyContent.Use();
                game.Load(0);
                // Taken anew so that whatever the restart does to the clock isn't added to the
                // time played.
                began = Clock.Time;
            }
            else
            {
                Tap(random);
            }
            Assert.True(GameConstan.GetCoin() >= 0 && GameConstan.GetGem() >= 0, "something was paid that the player didn't have");
        }
    }

    private static void Tap(Random random)
    {
        // Two taps in three aim at a button; if none can be pressed, the tap falls through to a
        // random place.
        if (random.Next(3) > 0)
        {
            var buttons = GameLoop.All<Button>().Where(static button => button.GameObject.ActiveInHierarchy).ToArray();
            // Shuffled because Array.Find returns the first match and would otherwise favour the
            // same buttons.
            random.Shuffle(buttons);
            if (Array.Find(buttons, static button => Taps.CanPress(button.GameObject)) is { } chosen)
            {
                Taps.Press(chosen.GameObject);
                return;
            }
        }
        var place = new Vector2(random.Next(-640, 640), random.Next(-360, 360));
        Pointer.Press(place);
        // One release in four lands up to 200 to the side, which makes a drag of the tap.
        Pointer.Release(random.Next(4) == 0 ? place + new Vector2(random.Next(-200, 200), 0) : place);
    }
}

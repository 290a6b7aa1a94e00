/*
 * Checks small parts of the interface on a bare panel: the countdown, the waiting sign and the
 * text that players wrote. Time passes only as far as the tests run or advance the game.
 */
using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class KitTests : IDisposable
{
    private readonly HeadlessGame game = new();
    private readonly GameObject panel = Scenes.Current.Add("Panel");

    public void Dispose() => game.Dispose();

    [Fact]
    public void Time_is_counted_for_the_player_also_while_the_game_stands_still_and_its_end_is_told_once()
    {
        // With 3.5 seconds left, the label after one step reads 3, since parts of a second are cut
        // off.
        var (ends, end) = (0, Clock.UtcNow.AddSeconds(3.5));
        var label = panel.Text("", 0, 0, 200, 40);
        panel.Add<Countdown>(countdown => (countdown.Text, countdown.Left, countdown.Format, countdown.Ended) = (label, () => end - Clock.UtcNow, TimeLeft.Clock, () => ends++));
        game.Step();
        Assert.Equal("00:00:03", label.Text);
        Clock.Scale = 0;
        game.Run(5);
        Assert.Equal(("00:00:00", 1), (label.Text, ends));
        // Left reads end anew each time, so a later end revives the countdown. It may then tell
        // its end a second time.
        end = Clock.UtcNow.AddHours(30);
        game.Run(2);
        Assert.Equal("29:59:58", label.Text);
        game.Time.Advance(30 * 3600);
        game.Run(2);
        Assert.Equal(2, ends);
    }

    [Fact]
    public void A_waiting_sign_goes_when_it_takes_too_long_also_in_a_game_that_is_paused()
    {
        var (patient, hidden) = (panel.Waiting(0, 0), panel.Waiting(0, 0));
        var hurried = panel.Waiting(0, 0, 5);
        hidden.GameObject.SetActive(false);
        // A limit set on a sign that is already hidden removes it early: it is gone at 4.9, before
        // its 5 are over.
        hidden.SefDestroyLoad(5);
        Clock.Scale = 0;
        game.Run(4.9);
        Assert.Equal((true, true, false), (Alive(patient), Alive(hurried), Alive(hidden)));
        game.Run(0.2);
        Assert.Equal((true, false), (Alive(patient), Alive(hurried)));
    }

    [Fact]
    public void What_players_wrote_is_shown_as_it_stands_and_cut_only_when_it_would_become_too_small()
    {
        const string Name = "<size=99>Anna the great cook";
        var wide = panel.Said(Name, 0, 0, 500, 40, 24);
        var narrow = panel.Said(Name, 0, 0, 150, 40, 24);
        // The tag counts as plain letters, so all 28 characters are shown at full size.
        Assert.Equal((Name.Length, 24f), (wide.LetterCount, wide.FittedSize));
        Assert.InRange(narrow.LetterCount, 8, Name.Length - 5);
        // The size stops shrinking at about 18 of 24, and from there on letters are cut instead.
        Assert.Equal(18, narrow.FittedSize, 0.5f);
    }
}

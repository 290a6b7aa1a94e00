namespace Talmoria.Engine.Tests;

public sealed class HeadlessGameTests
{
    [Fact]
    public void Two_games_in_one_process_share_nothing()
    {
        using var game = new HeadlessGame();
        using var other = new SecondGame(utcStart: new DateTime(2031, 1, 1));
        StoredSettings.SetText("Name", "Anna");
        Assert.Equal("", other.Do(static (_, _) => StoredSettings.GetText("Name")));
        other.Do(static (game, name) =>
        {
            StoredSettings.SetText("Name", name);
            game.Restart();
            return "";
        }, "Bert");
        game.Run(2);
        Assert.Equal("Bert 2031 0", other.Do(static (_, _) => $"{StoredSettings.GetText("Name")} {Clock.UtcNow.Year} {Clock.Frame}"));
        Assert.Equal("Anna", StoredSettings.GetText("Name"));
        Assert.Throws<FormatException>(() => other.Do(static (_, _) => $"{int.Parse("x")}"));
    }

    [Fact]
    public void What_prepares_a_game_prepares_it_again_after_a_restart()
    {
        var ads = new List<AdNotice>();
        using var game = new HeadlessGame(prepare: static () => Services.Ads = new RecordedAds { IsSeenToTheEnd = false });
        game.Restart();
        Services.Ads.ShowRewarded(ads.Add);
        Assert.Empty(ads);
        game.Step();
        Assert.Equal([AdNotice.Opened, AdNotice.Started, AdNotice.Closed], ads);
    }
}

/*
 * Checks how times are read, counted on and told: the stored date format, the server's time,
 * countdown texts and the age of messages. Each case runs in a headless game of its own, whose
 * clock the tests move by hand, so no case has to wait or depends on the real date.
 */
using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class CoreTimeTests : IDisposable
{
    private readonly HeadlessGame game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("2024/03/05 19:08:09", true)]
    [InlineData("2024/3/5 19:08:09", false)]
    [InlineData("2024-03-05 19:08:09", false)]
    [InlineData("2024/03/05 19:08:09 ", false)]
    [InlineData("2024/02/30 10:00:00", false)]
    [InlineData("", false)]
    public void Only_a_stored_time_is_read(string text, bool isTime)
    {
        var told = new DateTime(2000, 1, 1);
        DateTimeUtils.TryParseExact(text, ref told);
        Assert.Equal(isTime, GameSetting.TryParseExactFormat(text, out var time));
        // A text that fails leaves told at its starting value in 2000, while the other parser
        // hands out the default time, printed as year 1. A text that passes must come back
        // unchanged when its time is written again.
        Assert.Equal(isTime ? (text, time) : ("0001/01/01 00:00:00", new DateTime(2000, 1, 1)), (GameSetting.ConvertTimeToString(time), told));
    }

    [Fact]
    public void The_servers_time_goes_on_whatever_happens_to_the_devices_clock()
    {
        game.Time.UtcNow = game.Time.UtcNow.AddDays(3);
        Assert.Equal(Clock.UtcNow, TimeUtils.StableServerTime);
        TimeUtils.SyncServerTime(new DateTime(2024, 3, 1, 10, 0, 0));
        // With scale 0 and the device's clock set back a year, the 90 seconds must still count
        // from the synced time: 10:00:00 becomes 10:01:30.
        Clock.Scale = 0;
        game.Time.Advance(90);
        game.Time.UtcNow = game.Time.UtcNow.AddYears(-1);
        Assert.Equal(new DateTime(2024, 3, 1, 10, 1, 30), TimeUtils.StableServerTime);
    }

    /// <summary>
    /// The largest unit in a format takes in what would belong to larger ones: 3725 seconds are
    /// 62:05 without hours, but 01h:02m with them.
    /// </summary>
    [Theory]
    [InlineData("%mm:%ss", 3725, "62:05")]
    [InlineData("%hhh:%mmm", 3725, "01h:02m")]
    [InlineData("%dd:%hh", 11 * 86400, "11:00")]
    [InlineData("%dd:%hh", 25 * 3600, "01:01")]
    [InlineData("%d days %h:%mm", 90061, "1 days 1:01")]
    public void A_countdown_follows_its_format(string format, int seconds, string text) => Assert.Equal(text, GameUtils.GetTimeString(format, seconds));

    [Theory]
    [InlineData("-00:00:05", "just now")]
    [InlineData("00:01:00", "just now")]
    [InlineData("00:01:30", "a minute ago")]
    [InlineData("05:30:00", "5 hours ago")]
    [InlineData("1.01:00:00", "yesterday")]
    [InlineData("45.00:00:00", "a month ago")]
    [InlineData("364.00:00:00", "12 months ago")]
    [InlineData("400.00:00:00", "a year ago")]
    [InlineData("800.00:00:00", "2 years ago")]
    public void Messages_tell_their_age(string age, string text) => Assert.Equal(text, GameUtils.TimeAgo2(TimeUtils.StableServerTime - TimeSpan.Parse(age)));
}

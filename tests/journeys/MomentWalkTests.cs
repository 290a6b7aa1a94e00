using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>Random pauses and free times under a clock that is set, is wrong for a while, and is right again.</summary>
public sealed class MomentWalkTests : IDisposable
{
    private static readonly double[] WrongBy = [0, 0, 0, 1 / 24.0, -1 / 24.0, 1, -1, 365, -365, 730];

    private readonly HeadlessGame game = new();

    private static int Steps => LongRun.IsOn ? 1_000_000 : 5_000;

    public void Dispose() => game.Dispose();

    [Fact]
    public void With_a_right_clock_no_pause_lasts_longer_than_it_should_and_nothing_earned_is_gone()
    {
        var random = new Random(5);
        var (now, error, right) = (game.Time.UtcNow, TimeSpan.Zero, game.Time.UtcNow);
        var running = new List<Running>();
        for (var step = 0; step < Steps; step++)
        {
            switch (random.Next(4))
            {
                case 0:
                    var length = TimeSpan.FromMinutes(random.Next(1, 3000));
                    // Of two times that end in the same second only the later one is remembered.
                    if (running.Exists(time => time.End == GameSetting.ConvertTimeToString(Clock.UtcNow + length))) break;
                    running.Add(new Running(now, length, error == TimeSpan.Zero, Moments.Now, Moments.End(Clock.UtcNow + length)));
                    break;
                case 1:
                    var before = error;
                    error = TimeSpan.FromDays(WrongBy[random.Next(WrongBy.Length)]);
                    if (before != error) right = now;
                    break;
                case 2:
                    now += TimeSpan.FromSeconds(random.Next(1, 100_000));
                    break;
                case 3 when step % 50 == 0:
                    game.Restart();
                    break;
            }
            game.Time.UtcNow = now + error;
            // The player looks at everything.
            var lefts = running.ConvertAll(static time => (Moments.Left(time.Start, time.Length), Moments.LeftOfEarned(time.Start, time.Length), Moments.Until(time.End)));
            if (error != TimeSpan.Zero) continue;
            foreach (var (time, (pause, earned, until)) in running.Zip(lefts))
            {
                var longestPause = time.Length - (now - (time.Began > right ? time.Began : right));
                var leastEarned = time.WasRight ? time.Length - (now - time.Began) : TimeSpan.Zero;
                Assert.True(IsWithin(pause, TimeSpan.Zero, longestPause), $"step {step}: a pause lasts {pause} more, not {longestPause}");
                Assert.True(
                    IsWithin(earned, leastEarned, time.Length) && IsWithin(until, leastEarned, time.Length),
                    $"step {step}: {earned} and {until} are left of {leastEarned}");
            }
            running.RemoveAll(time => now - time.Began > TimeSpan.FromDays(3) && now - right > TimeSpan.FromDays(3));
            if (running.Count > 20) running.RemoveRange(0, running.Count - 20);
        }
    }

    // Moments are stored in whole seconds.
    private static bool IsWithin(TimeSpan left, TimeSpan least, TimeSpan most) =>
        left.TotalSeconds >= Math.Max(0, least.TotalSeconds) - 2 && left.TotalSeconds <= Math.Max(0, most.TotalSeconds) + 2;

    private sealed record Running(DateTime Began, TimeSpan Length, bool WasRight, string Start, string End);
}

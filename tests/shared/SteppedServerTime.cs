namespace Talmoria.Tests;

/// <summary>A clock for the server that only the test moves.</summary>
public sealed class SteppedServerTime : TimeProvider
{
    private DateTimeOffset now = new(2030, 1, 2, 12, 0, 0, TimeSpan.Zero);

    public override DateTimeOffset GetUtcNow() => now;

    public void Move(TimeSpan time) => now += time;
}

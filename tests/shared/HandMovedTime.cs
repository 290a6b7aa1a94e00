namespace Talmoria.Tests;

/// <summary>A clock for the server whose timers only run when the test says so.</summary>
public sealed class HandMovedTime : TimeProvider
{
    private DateTimeOffset now = new(2030, 1, 2, 12, 0, 0, TimeSpan.Zero);
    private Action? timers;

    public void Tick() => timers?.Invoke();

    public void Move(TimeSpan time) => now += time;

    public override DateTimeOffset GetUtcNow() => now;

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        timers = () => callback(state);
        return base.CreateTimer(static _ => { }, null, Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
    }
}

namespace Talmoria.Engine;

/// <summary>A running sequence of steps with waits between them.</summary>
public sealed class Routine
{
    private readonly IEnumerator<Wait> steps;
    private double due;
    private long startedAt;

    internal Routine(Component owner, IEnumerator<Wait> steps)
    {
        Owner = owner;
        this.steps = steps;
        IsRunning = true;
    }

    /// <summary>False once the routine has ended or was stopped.</summary>
    public bool IsRunning { get; private set; }

    /// <summary>The component that runs the routine.</summary>
    public Component Owner { get; }

    /// <summary>Ends the routine where it waits.</summary>
    public void Stop() => IsRunning = false;

    internal void Advance()
    {
        try
        {
            if (steps.MoveNext())
            {
                startedAt = Clock.Frame;
                due = steps.Current.What switch
                {
                    Wait.Kind.Seconds => Clock.Time + steps.Current.Time,
                    Wait.Kind.Real => Clock.UnscaledTime + steps.Current.Time,
                    _ => 0,
                };
                return;
            }
        }
        catch (Exception exception)
        {
            Log.Error($"routine of {Owner.Describe()}", exception);
        }
        IsRunning = false;
    }

    internal bool IsDue(bool frameEnd)
    {
        var wait = steps.Current;
        if (wait.What == Wait.Kind.FrameEnd) return frameEnd;
        if (frameEnd || startedAt == Clock.Frame) return false;
        try
        {
            return wait.What switch
            {
                Wait.Kind.Seconds => Clock.Time >= due,
                Wait.Kind.Real => Clock.UnscaledTime >= due,
                Wait.Kind.Until => ((Func<bool>)wait.Target!)(),
                Wait.Kind.Routine => !((Routine)wait.Target!).IsRunning,
                _ => true,
            };
        }
        catch (Exception exception)
        {
            Log.Error($"condition of {Owner.Describe()}", exception);
            IsRunning = false;
            return false;
        }
    }
}

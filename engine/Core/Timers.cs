namespace Talmoria.Engine;

/// <summary>Delayed and repeating calls. They count scaled time, keep their phase and go on while their object is hidden.</summary>
internal static class Timers
{
    private sealed class Timer
    {
        public required Component Owner;
        public required Action Call;
        public double Due;
        public float Every;
        public bool Ended;
    }

    private static readonly List<Timer> Pending = [];

    [OnGameStart]
    private static void Reset() => Pending.Clear();

    public static void Start(Component owner, Action call, float first, float every)
    {
        if (!Alive(owner)) return;
        Pending.Add(new Timer { Owner = owner, Call = call, Due = Clock.Time + first, Every = every });
    }

    public static bool IsPending(Component owner, Action? call)
    {
        foreach (var timer in Pending)
        {
            if (!timer.Ended && ReferenceEquals(timer.Owner, owner) && (call == null || timer.Call == call)) return true;
        }
        return false;
    }

    public static void Cancel(Component owner, Action? call)
    {
        foreach (var timer in Pending)
        {
            if (ReferenceEquals(timer.Owner, owner) && (call == null || timer.Call == call)) timer.Ended = true;
        }
    }

    public static void Step()
    {
        var count = Pending.Count;
        for (var i = 0; i < count; i++) Run(Pending[i]);
        Pending.RemoveAll(static timer => timer.Ended);
    }

    private static void Run(Timer timer)
    {
        while (!timer.Ended && timer.Due <= Clock.Time)
        {
            if (!Alive(timer.Owner))
            {
                timer.Ended = true;
                return;
            }
            if (timer.Every > 0) timer.Due += timer.Every;
            else timer.Ended = true;
            try
            {
                timer.Call();
            }
            catch (Exception exception)
            {
                Log.Error($"timer {timer.Call.Method.Name} of {timer.Owner.Describe()}", exception);
            }
        }
    }
}

namespace Talmoria;

/// <summary>
/// Lets time fly while something runs that can only be watched: a tap that has nothing else to do hurries all that runs then, until it has ended.
/// Untouched, everything takes its time.
/// </summary>
public static class Hurry
{
    private const float Haste = 8;
    private const float UsualGrace = 0.4f;

    private sealed record Show(Component Owner, Func<bool> Runs, double OpenFrom)
    {
        public bool IsHurried { get; set; }

        public bool HasEnded => !Owner.IsRunning || !Runs();
    }

    private static readonly List<Show> Shows = [];

    /// <summary>
    /// Something runs that can only be watched, as long as its component is shown and the condition holds. Taps in the first moment were still
    /// meant for what came before, and don't count.
    /// </summary>
    public static void While(Component owner, Func<bool> runs, float grace = UsualGrace) => Shows.Add(new Show(owner, runs, Clock.RealTime + grace));

    /// <summary>The same for a routine.</summary>
    public static void While(Routine routine, float grace = UsualGrace) => While(routine.Owner, () => routine.IsRunning, grace);

    /// <summary>The same until the component goes.</summary>
    public static void While(Component owner) => While(owner, static () => true);

    /// <summary>The same for some seconds.</summary>
    public static void For(Component owner, float seconds)
    {
        var end = Clock.Time + seconds;
        While(owner, () => Clock.Time < end);
    }

    [OnGameStart]
    private static void Reset()
    {
        Shows.Clear();
        GameLoop.Animate += Step;
    }

    private static void Step()
    {
        if (Shows.Count == 0) return;
        Shows.RemoveAll(static show => show.HasEnded);
        var isHurried = false;
        foreach (var show in Shows)
        {
            if (PointerRouter.IsPressWasted && Clock.RealTime >= show.OpenFrom) show.IsHurried = true;
            isHurried |= show.IsHurried;
        }
        Clock.Haste = isHurried ? Haste : 1;
    }
}

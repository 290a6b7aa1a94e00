namespace Talmoria;

/// <summary>
/// Lets time fly while something runs that can only be watched: a tap that has nothing else to do hurries all that runs then, until it has ended.
/// Untouched, everything takes its time.
/// </summary>
public sealed class Hurry : Component
{
    private const float Haste = 8;
    private const float UsualGrace = 0.4f;

    private sealed record Show(Component Owner, Func<bool> Runs, double OpenFrom)
    {
        public bool IsHurried { get; set; }

        public bool HasEnded => !Owner.IsRunning || !Runs();
    }

    private static Instance<Hurry> instance;

    private readonly List<Show> shows = [];

    /// <summary>
    /// Something runs that can only be watched, as long as its component is shown and the condition holds. Taps in the first moment were still
    /// meant for what came before, and don't count.
    /// </summary>
    public static void While(Component owner, Func<bool> runs, float grace = UsualGrace) => Ensure().shows.Add(new Show(owner, runs, Clock.RealTime + grace));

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

    /// <summary>The player wants to go on: what can only be watched hurries.</summary>
    public static void GoOn()
    {
        foreach (var show in Ensure().shows) show.IsHurried |= Clock.RealTime >= show.OpenFrom;
    }

    // Late in the frame it is known what still runs.
    protected override void OnLateFrame()
    {
        shows.RemoveAll(static show => show.HasEnded);
        if (PointerRouter.IsPressWasted) GoOn();
        var isHurried = false;
        foreach (var show in shows) isHurried |= show.IsHurried;
        Clock.Haste = isHurried ? Haste : 1;
    }

    private static Hurry Ensure()
    {
        if (instance.Value is { } there) return there;
        var made = Scenes.Kept.Add("Hurry").Add<Hurry>();
        instance.Set(made);
        return made;
    }
}

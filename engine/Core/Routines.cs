namespace Talmoria.Engine;

internal static class Routines
{
    private static readonly List<Routine> Running = [];

    [OnGameStart]
    private static void Reset() => Running.Clear();

    public static Routine Start(Component owner, IEnumerator<Wait> steps)
    {
        var routine = new Routine(owner, steps);
        if (!Alive(owner) || !owner.GameObject.ActiveInHierarchy)
        {
            routine.Stop();
            return routine;
        }
        Running.Add(routine);
        routine.Advance();
        return routine;
    }

    public static void StopAll(Component owner)
    {
        foreach (var routine in Running)
        {
            if (ReferenceEquals(routine.Owner, owner)) routine.Stop();
        }
    }

    public static void StopAll(GameObject owner)
    {
        foreach (var routine in Running)
        {
            if (ReferenceEquals(routine.Owner.GameObject, owner)) routine.Stop();
        }
    }

    public static void Step(bool frameEnd)
    {
        var count = Running.Count;
        for (var i = 0; i < count; i++)
        {
            var routine = Running[i];
            if (routine.IsRunning && routine.IsDue(frameEnd)) routine.Advance();
        }
        Running.RemoveAll(static routine => !routine.IsRunning);
    }
}

namespace Talmoria.Engine;

/// <summary>What the Escape key does: the newest entry answers whose component is running and can be reached.</summary>
public static class BackKey
{
    private static readonly List<(Component Owner, Action Back, Func<bool>? IsReachable)> Entries = [];

    [OnGameStart]
    private static void Reset() => Entries.Clear();

    /// <summary>Puts an answer on top of the others; it counts as long as its owner lives. While it can't be reached, those below it are asked.</summary>
    public static void Push(Component owner, Action back, Func<bool>? isReachable = null)
    {
        Pop(owner);
        Entries.Add((owner, back, isReachable));
    }

    /// <summary>Takes the answer of this owner away.</summary>
    public static void Pop(Component owner) => Entries.RemoveAll(entry => ReferenceEquals(entry.Owner, owner));

    internal static void Step()
    {
        if (!Keys.IsPressed(Key.Escape) || InputField.TakesEscape) return;
        Entries.RemoveAll(static entry => !Alive(entry.Owner));
        for (var i = Entries.Count - 1; i >= 0; i--)
        {
            var (owner, back, isReachable) = Entries[i];
            if (!owner.IsRunning || GameLoop.HaltedBy is { } top && !owner.GameObject.IsBelow(top) || isReachable?.Invoke() == false) continue;
            Listeners.Call(back, owner);
            return;
        }
    }
}

namespace Talmoria;

/// <summary>Calls the handlers of an event in the order of their priorities.</summary>
public class PriorityEventDispatcher<TKey, TData, TComparer>
    where TKey : notnull
    where TComparer : IEqualityComparer<TKey>, new()
{
    // One registry serves all dispatchers of a kind; the newest one begins it anew.
    private static Dictionary<TKey, PriorityList<Listener>> nameToEvent = null!;

    public PriorityEventDispatcher() => nameToEvent = new Dictionary<TKey, PriorityList<Listener>>(new TComparer());

    public delegate void Handler(TKey key, TData data);

    /// <summary>While set, nothing is dispatched.</summary>
    public bool Paused { get; set; }

    /// <summary>Registers a handler; one that is registered already keeps its priority.</summary>
    public void AddListener(TKey key, Handler handler, int priority = 0)
    {
        if (!nameToEvent.TryGetValue(key, out var listeners)) nameToEvent[key] = listeners = [];
        var listener = new Listener(handler, priority);
        if (!listeners.Contains(listener)) listeners.Add(listener);
    }

    public void RemoveListener(TKey key, Handler handler)
    {
        if (nameToEvent.TryGetValue(key, out var listeners)) listeners.RemoveAll(listener => listener.Handler == handler);
    }

    public void RemoveAllListeners() => nameToEvent.Clear();

    /// <summary>Calls everyone who was registered when the call began.</summary>
    public void Dispatch(TKey key, TData data)
    {
        if (Paused || !nameToEvent.TryGetValue(key, out var listeners)) return;
        foreach (var listener in listeners.Copy()) listener.Handler(key, data);
    }

    /// <summary>A handler with its priority; two with the same handler are equal.</summary>
    public sealed class Listener(Handler handler, int priority) : IComparable<Listener>, IEquatable<Listener>
    {
        public Handler Handler { get; } = handler;

        public int Priority { get; set; } = priority;

        public override bool Equals(object? obj) => Equals(obj as Listener);

        public override int GetHashCode() => Handler.GetHashCode();

        public override string ToString() => $"[Listener: Priority={Priority}]";

        public int CompareTo(Listener? other) => Priority - (other?.Priority ?? 0);

        public bool Equals(Listener? other) => other != null && other.Handler == Handler;
    }
}

namespace Talmoria;

/// <summary>Tells observers about things that have a name in text.</summary>
public sealed class NotificationCenter2
{
    private static NotificationCenter2 defaultCenter = null!;

    private readonly Dictionary<string, List<(object Observer, NotificatonHandlerN Handler)>> notifications = new(StringComparer.Ordinal);

    public delegate void NotificationHandler0();

    public delegate void NotificatonHandlerN(params object?[] arguments);

    public static NotificationCenter2 DefaultInstance => defaultCenter;

    public void AddObserver(object? observer, string name, NotificationHandler0 handler) => AddObserver(observer, name, _ => handler());

    /// <summary>Lets an observer hear of a name; its first handler stays.</summary>
    public void AddObserver(object? observer, string name, NotificatonHandlerN handler)
    {
        if (observer == null || name.Length == 0) return;
        if (!notifications.TryGetValue(name, out var observers)) notifications[name] = observers = [];
        if (!observers.Exists(entry => entry.Observer == observer)) observers.Add((observer, handler));
    }

    public void RemoveObserver(object observer, string name)
    {
        if (notifications.TryGetValue(name, out var observers) && observers.RemoveAll(entry => entry.Observer == observer) > 0 && observers.Count == 0) notifications.Remove(name);
    }

    /// <summary>Calls all who observe the name now.</summary>
    public void PostNotification(string name, params object?[] arguments)
    {
        foreach (var (_, handler) in notifications.GetValueOrDefault(name)?.ToArray() ?? []) handler(arguments);
    }

    [OnGameStart]
    private static void Reset() => defaultCenter = new NotificationCenter2();
}

namespace Talmoria;

/// <summary>Runs what it was given whenever an event comes.</summary>
public sealed class EventListener : Component
{
    /// <summary>The event by its name.</summary>
    public string eventName { get; set; } = "";

    public Action? handler { get; set; }

    public EventName eventType { get; private set; }

    /// <summary>The event of a name; none for a name that isn't one.</summary>
    internal static EventName Find(string name) => Enum.GetNames<EventName>().Contains(name) ? Enum.Parse<EventName>(name) : EventName.NONE;

    protected override void OnEnable()
    {
        eventType = Find(eventName);
        if (eventType != EventName.NONE) EventDispatcher.Instance.AddListener(eventType, OnEvent);
    }

    protected override void OnDisable()
    {
        if (eventType != EventName.NONE) EventDispatcher.Instance.RemoveListener(eventType, OnEvent);
    }

    private void OnEvent(EventName key, object? data) => handler?.Invoke();
}

using System.Globalization;

namespace Talmoria;

/// <summary>Writes what an event tells into a member of another component.</summary>
public sealed class EventDataBinder : Component
{
    /// <summary>The event by its name.</summary>
    public string eventName { get; set; } = "";

    /// <summary>The component and its field or property.</summary>
    public Component? component { get; set; }

    public string field { get; set; } = "";

    /// <summary>The text in which the value stands for {0}; without one the value is written as it is.</summary>
    public string? format { get; set; }

    public EventName EventName { get; private set; }

    private Member? member;

    protected override void OnEnable()
    {
        EventName = EventListener.Find(eventName);
        if (EventName == EventName.NONE || !Alive(component) || field.Length == 0) return;
        member = Member.Find(component.GetType(), field);
        if (member != null) EventDispatcher.Instance.AddListener(EventName, OnEvent);
    }

    protected override void OnDisable() => EventDispatcher.Instance.RemoveListener(EventName, OnEvent);

    private void OnEvent(EventName key, object? data)
    {
        if (member != null && Alive(component)) member.SetValue(component, format == null ? data : string.Format(CultureInfo.InvariantCulture, format, data));
    }
}

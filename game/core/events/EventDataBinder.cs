using System.Globalization;

namespace Talmoria;

/// <summary>Writes what an event tells into a member of another component.</summary>
public sealed class EventDataBinder : Component
{
    private Member? member;

    /// <summary>The event by its name.</summary>
    public string eventName { get; set; } = "";

    /// <summary>The component and its field or property.</summary>
    public Component? component { get; set; }

    public string field { get; set; } = "";

    /// <summary>Whether the value goes through the formatter first.</summary>
    public bool format { get; set; }

    public StringFilter? formatter { get; set; }

    public EventName EventName { get; private set; }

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
        if (member != null && Alive(component)) member.SetValue(component, format && formatter != null ? formatter.Filter(data) : data);
    }

    /// <summary>Puts a value into a text.</summary>
    public sealed class StringFilter
    {
        /// <summary>The text; {0} stands for the value.</summary>
        public string format { get; set; } = "{0}";

        public string Filter(object? data) => format.Replace("{0}", Convert.ToString(data, CultureInfo.InvariantCulture), StringComparison.Ordinal);
    }
}

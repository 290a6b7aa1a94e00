namespace Talmoria;

/// <summary>
/// Marks a static method that opens something by itself on the map when it is due, and tells whether it did. It stands where that is built:
/// <code>
/// [MapPopup(MapMoment.Event, 30)]
/// private static bool ShowItself()
/// </code>
/// </summary>
/// <param name="moment">When the map asks for it.</param>
/// <param name="place">Its place among what is asked for at that moment; the lowest comes first. No two have the same.</param>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class MapPopupAttribute(MapMoment moment, int place) : Attribute
{
    public MapMoment Moment { get; } = moment;

    public int Place { get; } = place;
}

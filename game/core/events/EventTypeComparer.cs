namespace Talmoria;

/// <summary>Compares event names by their values.</summary>
public sealed class EventTypeComparer : IEqualityComparer<EventName>
{
    public bool Equals(EventName x, EventName y) => x == y;

    public int GetHashCode(EventName t) => (int)t;
}

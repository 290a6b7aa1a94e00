namespace Talmoria;

/// <summary>Marks a static method of <see cref="UIMapHandle"/> that opens something when it is due and tells whether it did: <c>static bool CheckInitFoodFest()</c>.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class MapPopupAttribute(MapMoment moment, int order = 0) : Attribute
{
    public MapMoment Moment { get; } = moment;

    public int Order { get; } = order;
}

namespace Talmoria;

/// <summary>Finds where something on the counter hides no station and no dial, so that nobody taps one for the other.</summary>
internal static class PlaceBetweenStations
{
    private const float WeightOfStations = 10;

    /// <summary>Of these places the one where something of this size hides the least, and then the nearest one.</summary>
    public static Vector2 Nearest(Vector2 wanted, Vector2 size, IEnumerable<Vector2> places)
    {
        if (GameManage.Instance is not { } level) return wanted;
        var stations = SpeakingPlace.ThingsToTap(level).ToArray();
        return places.MinBy(place => WeightOfStations * Hidden(place) + Vector2.Distance(place, wanted));

        float Hidden(Vector2 place)
        {
            var area = new Rect(place.X - size.X / 2, place.Y - size.Y / 2, size.X, size.Y);
            return stations.Sum(station => station.Intersect(area).Area);
        }
    }
}

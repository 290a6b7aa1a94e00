namespace Talmoria;

/// <summary>All that features have marked to open by itself on the map.</summary>
public static class MapRow
{
    private static readonly Lazy<ILookup<MapMoment, Func<bool>>> Marked = new(static () => GameAssemblies.Marked<MapPopupAttribute>()
        .OrderBy(static marked => marked.Mark.Place)
        .ToLookup(static marked => marked.Mark.Moment, static marked => marked.Method.CreateDelegate<Func<bool>>()));

    /// <summary>What opens now does so by itself; the player hasn't asked for it.</summary>
    public static bool IsOpening { get; private set; }

    /// <summary>Opens the first thing that is due at a moment; false when nothing is.</summary>
    public static bool Open(MapMoment moment)
    {
        var row = Marked.Value[moment].ToArray();
        if (moment is MapMoment.DrawnEvent or MapMoment.DrawnOffer) Chance.Shuffle(row);
        IsOpening = true;
        try
        {
            return Array.Exists(row, static open => open());
        }
        finally
        {
            IsOpening = false;
        }
    }

    [OnGameStart]
    private static void Reset() => IsOpening = false;
}

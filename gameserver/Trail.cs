namespace Talmoria.GameServer;

/// <summary>How a save stands to another one.</summary>
public enum Descent
{
    Same,

    /// <summary>The other one goes on from it.</summary>
    Former,

    /// <summary>It goes on from the other one.</summary>
    Later,

    /// <summary>Each has gone its own way.</summary>
    Apart,
}

/// <summary>
/// Where a save comes from: it counts for each device how often that one has brought something new to the server. Whoever goes on from a save keeps its counts.
/// </summary>
public static class Trail
{
    /// <summary>The part of a save that holds the counts.</summary>
    public const string Part = "trail_i";

    /// <summary>Reads the counts of a save. Where there are none, nobody knows what was played in it.</summary>
    public static Dictionary<string, int> Read(string? part) => Texts.Object(part)?.ToDictionary(static count => count.Key, static count => Texts.Number(count.Value)) ?? [];

    /// <summary>Compares two saves by their counts. In the first one something may have been played that isn't counted yet.</summary>
    public static Descent Compare(Dictionary<string, int> own, bool isPlayed, Dictionary<string, int> other) => (isPlayed || Exceeds(own, other), other.Count == 0 || Exceeds(other, own)) switch
    {
        (true, true) => Descent.Apart,
        (true, false) => Descent.Later,
        (false, true) => Descent.Former,
        _ => Descent.Same,
    };

    /// <summary>Whether two saves have something in common, so that they are of one player, whatever a server calls them.</summary>
    public static bool IsRelated(Dictionary<string, int> own, Dictionary<string, int> other) => own.Any(count => count.Value > 0 && other.GetValueOrDefault(count.Key) > 0);

    private static bool Exceeds(Dictionary<string, int> one, Dictionary<string, int> other) => one.Any(count => count.Value > other.GetValueOrDefault(count.Key));
}

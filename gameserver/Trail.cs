using System.Text.Json.Nodes;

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

    /// <summary>Whether a save counts at all. Of one that doesn't, nobody knows what was played in it.</summary>
    public static bool IsTold(JsonObject? counts) => counts is { Count: > 0 };

    /// <summary>Compares two saves by their counts. In the first one something may have been played that isn't counted yet.</summary>
    public static Descent Compare(JsonObject? own, bool isPlayed, JsonObject? other) => (isPlayed || Exceeds(own, other), !IsTold(other) || Exceeds(other, own)) switch
    {
        (true, true) => Descent.Apart,
        (true, false) => Descent.Later,
        (false, true) => Descent.Former,
        _ => Descent.Same,
    };

    private static bool Exceeds(JsonObject? one, JsonObject? other) => one?.Any(mark => Texts.Number(mark.Value) > Texts.Number(other?[mark.Key])) ?? false;
}

using System.Text.Json.Nodes;

namespace Talmoria;

// Pushes leave marks in the save. By them one of two saves is known as the former state of the other, whatever has become of the server and its accounts.
public static partial class DataSyncUtils
{
    private const int MarksKept = 100;
    private const string Marks = "count";

    // The last byte of a mark counts what was played while its push had no answer yet.
    private const int Counted = 255;

    /// <summary>Whether a push has marked this save.</summary>
    public static bool HasMark => Trail.GetInt(Marks) > 0;

    private static DataManagerBase Trail => DataManager.GetDataModel().trail;

    /// <summary>Which of two saves goes on from the other one: true for the server's, false for this device's, null when each has gone its own way.</summary>
    public static bool? IsServerLater(string allDatas)
    {
        var other = TrailOf(allDatas);
        return IsLeftBehindBy(other) ? true : GoesOnFrom(other) ? false : null;
    }

    /// <summary>Whether two saves have something in common, so that they are of one player, whatever the server calls them.</summary>
    public static bool IsRelated(string allDatas) =>
        TrailOf(allDatas) is { } other && other.Any(static mark => mark.Key != Marks && Trail.GetInt(mark.Key) is not 0 and var own && IsSame(ValueOf(mark.Value), own));

    /// <summary>
    /// Marks what a push tells of the player: with a new mark, or by counting on in the last one as long as that has no answer, for nobody knows whether
    /// it has arrived.
    /// </summary>
    public static void LeaveMark(bool isNew)
    {
        var count = Trail.GetInt(Marks);
        var last = $"{(count - 1) % MarksKept}";
        if (!isNew && count > 0 && (Trail.GetInt(last) & Counted) < Counted)
        {
            Trail.SetInt(last, Trail.GetInt(last) + 1);
            return;
        }
        Trail.SetInt($"{count % MarksKept}", Guid.NewGuid().GetHashCode() & ~Counted);
        Trail.SetInt(Marks, count + 1);
    }

    private static JsonObject? TrailOf(string allDatas) => APIResultBase.ParseObject($"{APIResultBase.ParseObject(allDatas)?[Trail.IntStorageKey]}");

    /// <summary>Whether this device's save goes on from another one.</summary>
    private static bool GoesOnFrom(JsonObject? other) => Holds(APIResultBase.ParseObject(Trail.IntValuesToJson()), other);

    /// <summary>Whether another save goes on from the one of this device, on which nothing was played since.</summary>
    private static bool IsLeftBehindBy(JsonObject? other) =>
        !HasPlayed() && Holds(other, APIResultBase.ParseObject(Trail.IntValuesToJson()));

    private static bool Holds(JsonObject? trail, JsonObject? former)
    {
        if (trail == null || former == null || !int.TryParse($"{former[Marks]}", out var count) || count <= 0) return false;
        // Whoever goes on from a save keeps each mark at its place. In another place two may be alike by chance.
        var place = $"{(count - 1) % MarksKept}";
        var (own, last) = (ValueOf(trail[place]), ValueOf(former[place]));
        return last != 0 && IsSame(own, last) && own >= last;
    }

    private static int ValueOf(JsonNode? mark) => int.TryParse($"{mark}", out var value) ? value : 0;

    private static bool IsSame(int mark, int other) => (mark | Counted) == (other | Counted);
}

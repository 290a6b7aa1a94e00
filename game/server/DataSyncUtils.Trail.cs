using System.Text.Json.Nodes;
using Talmoria.GameServer;

namespace Talmoria;

// The save tells by itself where it comes from, whatever has become of the server and its accounts.
public static partial class DataSyncUtils
{
    private const string Name = "SyncTrail";

    private static DataManagerBase Marks => DataManager.GetDataModel().trail;

    /// <summary>How this device's save stands to another one.</summary>
    public static Descent CompareWith(string allDatas) => Trail.Compare(APIResultBase.ParseObject(Marks.IntValuesToJson()), HasPlayed(), MarksOf(allDatas));

    /// <summary>Whether two saves have something in common, so that they are of one player, whatever the server calls them.</summary>
    public static bool IsRelated(string allDatas) => MarksOf(allDatas)?.Any(static mark => Marks.GetInt(mark.Key) != 0) ?? false;

    /// <summary>Counts a push that tells something new of the player. One that doesn't tells the old count: nobody knows what was played where none is told.</summary>
    public static void LeaveMark(bool isNew)
    {
        // Whoever begins anew gets a new name, so that no count is used twice.
        if (!StoredSettings.Has(Name)) StoredSettings.SetText(Name, $"{Guid.NewGuid():N}"[..12]);
        var device = StoredSettings.GetText(Name);
        var count = Marks.GetInt(device) + (isNew ? 1 : 0);
        Marks.SetInt(device, count);
        AddChangedKey(Trail.Part, device, count);
    }

    /// <summary>Makes this device's save one that goes on from another one, too.</summary>
    public static void Outlive(string allDatas)
    {
        foreach (var (device, count) in MarksOf(allDatas) ?? []) Marks.SetInt(device, Math.Max(Marks.GetInt(device), int.TryParse($"{count}", out var other) ? other : 0));
        LeaveMark(true);
    }

    private static JsonObject? MarksOf(string allDatas) => APIResultBase.ParseObject($"{APIResultBase.ParseObject(allDatas)?[Trail.Part]}");
}

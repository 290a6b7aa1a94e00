using Talmoria.GameServer;

namespace Talmoria;

// The save tells by itself where it comes from, whatever has become of the server and its accounts.
public static partial class DataSyncUtils
{
    private const string Name = "SyncTrail";
    private const string Counted = "SyncTrailCount";

    private static DataManagerBase Counts => DataManager.GetDataModel().trail;

    private static Dictionary<string, int> Own => Trail.Read(Counts.IntValuesToJson());

    /// <summary>How this device's save stands to another one.</summary>
    public static Descent CompareWith(string allDatas) => Trail.Compare(Own, HasPlayed(), Trail.Read(CountsOf(allDatas)));

    /// <summary>Whether two saves have something in common, so that they are of one player, whatever the server calls them.</summary>
    public static bool IsRelated(string allDatas) => Trail.IsRelated(Own, Trail.Read(CountsOf(allDatas)));

    /// <summary>Counts a push that tells something new of the player. Any other has the old count with it: where none is told, nobody knows what was played.</summary>
    public static void CountPush()
    {
        var device = StoredSettings.GetText(Name);
        // No count is used twice: it may have fallen back when another save took the place of this device's.
        if (device.Length == 0 || HasPlayed() && Counts.GetInt(device) != StoredSettings.GetInt(Counted)) StoredSettings.SetText(Name, device = $"{Guid.NewGuid():N}"[..12]);
        var count = Counts.GetInt(device) + (HasPlayed() ? 1 : 0);
        Counts.SetInt(device, count);
        AddChangedKey(Trail.Part, device, count);
        if (HasPlayed()) StoredSettings.SetInt(Counted, count);
    }

    /// <summary>Makes this device's save go on from another one, too. That is something new, since another device may choose otherwise.</summary>
    public static void Outlive(string allDatas)
    {
        if (CompareWith(allDatas) != Descent.Apart) return;
        foreach (var (device, count) in Trail.Read(CountsOf(allDatas))) Counts.SetInt(device, Math.Max(Counts.GetInt(device), count));
        StoredSettings.SetInt(Unsent, OfPlayer);
    }

    /// <summary>Saves of the first version hold random marks, and how many there have been. Only the number is needed: all saves that began as one go on with it as a count.</summary>
    public static void BringCountsOn()
    {
        if (Counts.GetInt("count") is not (> 0 and var count)) return;
        // Nobody knows whether a push without an answer has arrived, or whether another device has come in between.
        var isUnanswered = StoredSettings.GetText("SyncPush") is { Length: > 0 } push && !push.EndsWith(".0", StringComparison.Ordinal);
        if (isUnanswered) StoredSettings.SetInt(Unsent, OfPlayer);
        Counts.ClearIntValues();
        Counts.SetInt($"old{DataManager.GetInstance().m_DataCurrency.TimeActiveGame}", isUnanswered ? count - 1 : count);
        StoredSettings.Delete("SyncPush");
        StoredSettings.Delete("SyncPushed");
    }

    private static string CountsOf(string allDatas) => $"{APIResultBase.ParseObject(allDatas)?[Trail.Part]}";
}

using System.Globalization;
using System.Text.Json;
using Talmoria.GameServer;

namespace Talmoria;

/// <summary>Learns from the content server what is switched on, and fetches its tables when they differ. All of it happens behind the play; new tables count from the next start on.</summary>
public sealed class VersionFile : Component
{
    private const string Stored = "VersionDB";
    private const string NextTables = "NextVersionDB";
    private const string Arrived = "Database.arrived";
    private const string Tables = "Database";
    private const float AskAgain = 60;

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    /// <summary>The stored setting that names the downloaded tables of this version of the game; without it the ones that came with the game count.</summary>
    public static string Installed => Stored + Services.Device.AppVersion;

    /// <summary>The stored settings that come from there.</summary>
    internal static IEnumerable<string> Keys => [Installed, NextTables, "Polycy_remote", "Lv_UnlockAdsInter", "Lv_UnlockAdsGamewin", "OpenFoodTournament", PlayerPrefKey.OpenPiggy];

    /// <summary>Puts tables that have arrived since the last start into use, before any is read.</summary>
    public static void AdoptTables()
    {
        if (!StoredSettings.Has(NextTables)) return;
        var version = StoredSettings.GetText(NextTables);
        StoredSettings.Delete(NextTables);
        StoredSettings.Delete(Installed);
        var (arrived, tables) = (DataFolder.File(Arrived), DataFolder.File(Tables));
        try
        {
            if (Directory.Exists(tables)) Directory.Delete(tables, true);
            if (version.Length == 0) return;
            Directory.Move(Path.Combine(arrived, Tables), tables);
            StoredSettings.SetText(Installed, version);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error($"the new tables can't be used: {exception.Message}");
        }
    }

    protected override void OnStart() => StartRoutine(LoadVersionDB());

    private IEnumerator<Wait> LoadVersionDB()
    {
        yield return Wait.Until(static () => ListUrl.Server.Length > 0);
        WebCall call;
        while (true)
        {
            call = Services.Web.Send(new WebRequest(ListUrl.VersionFile) { Timeout = Patience });
            yield return Wait.Until(() => call.IsDone);
            if (call.Reply!.IsSuccess) break;
            yield return Wait.Real(AskAgain);
        }
        var text = call.Reply.Text;
        if (DataFolder.WriteText(Stored, text) && Json.TryRead<Dictionary<string, string>>(text, Stored, out var file) && file.Count > 0) SetVersionInfo(file);
    }

    // A value that can't be read ends it there.
    private static void SetVersionInfo(Dictionary<string, string> file)
    {
        try
        {
            Apply(file);
        }
        catch (Exception exception) when (exception is FormatException or OverflowException)
        {
            Log.Warning($"the version file holds a wrong value: {exception.Message}");
            return;
        }
        if (file.TryGetValue("db", out var version) && version != StoredSettings.GetText(Installed))
        {
            GameLoop.Work(static () => ContentVersion.OfTables(ContentFolder.Path), shipped => Choose(version, shipped));
        }
    }

    private static void Apply(Dictionary<string, string> file)
    {
        GameSetting.versionBundleDeco2 = file.GetValueOrDefault("bundleresort2", GameSetting.versionBundleDeco2);
        GameSetting.OpenLoginFb = Number("login_facbook", 0);
        CheatForQA.isFlagTestbtn = Number("flag_testbtn", 0);
        GameSetting.Polycy_remote = Number("Polycy_remote", GameSetting.Polycy_remote);
        GameSetting._timeDelayInitCus = Seconds("TimeDelayCus", 1.5f);
        GameSetting.OpenNoel = Number("OpenXmas", 0);
        GameConstan.MailSupport = file.GetValueOrDefault("mailsupport", GameConstan.MailSupport);
        StoredSettings.SetInt("Lv_UnlockAdsInter", Number("Lv_UnlockAdsInter", 6));
        StoredSettings.SetInt("Lv_UnlockAdsGamewin", Number("Lv_UnlockAdsGamewin", 15));
        GameSetting.OpenFoodTournament = Number("OpenFoodTournament", 0);
        GameSetting.OpenHallowen = Number("OpenHallowen", 0);
        GameSetting.OpenPiggy = Number("OpenPiggy", 0);
        GameSetting.timeDelayLastTus = Seconds("timedelaycustus", 0.5f);

        int Number(string key, int otherwise) => file.TryGetValue(key, out var text) ? int.Parse(text, CultureInfo.InvariantCulture) : otherwise;
        float Seconds(string key, float otherwise) => file.TryGetValue(key, out var text) ? float.Parse(text, CultureInfo.InvariantCulture) : otherwise;
    }

    // The server may have the very tables that came with the game.
    private static void Choose(string version, string? shipped)
    {
        if (version != shipped) DownloadDB(version);
        else if (StoredSettings.Has(Installed)) StoredSettings.SetText(NextTables, "");
    }

    private static void DownloadDB(string version)
    {
        var archive = DataFolder.File("Database.zip");
        Services.RemoteValues.Fetch(_ => Services.Web.Send(new WebRequest(ListUrl.fileUrlForDownload) { SaveTo = archive, Timeout = Patience }, reply =>
        {
            if (!reply.IsSuccess) return;
            GameLoop.Work(() => IsWhole(archive), isWhole =>
            {
                if (isWhole) StoredSettings.SetText(NextTables, version);
            });
        }));
    }

    // Every table has to be readable. One that is missing or lacks rows gives way to the game's own.
    private static bool IsWhole(string archive)
    {
        var folder = DataFolder.File(Arrived);
        try
        {
            if (Directory.Exists(folder)) Directory.Delete(folder, true);
            if (!Archive.Unpack(archive, folder)) return false;
            var hasTables = false;
            foreach (var table in Directory.GetFiles(Path.Combine(ContentFolder.Path, "tables"), "*.json"))
            {
                var arrived = Path.Combine(folder, Tables, Path.GetFileName(table));
                if (!File.Exists(arrived)) continue;
                hasTables = true;
                using var read = JsonDocument.Parse(File.ReadAllBytes(arrived));
                using var own = JsonDocument.Parse(File.ReadAllBytes(table));
                if (TableRows.AreAllIn(read.RootElement, own.RootElement)) continue;
                Log.Warning($"the server's {Path.GetFileName(table)} lacks rows of the game's own, which is used instead");
                File.Delete(arrived);
            }
            if (!hasTables) Log.Error("the server's archive holds no tables");
            return hasTables;
        }
        catch (Exception exception) when (exception is IOException or JsonException or UnauthorizedAccessException)
        {
            Log.Error($"the server's tables can't be used: {exception.Message}");
            return false;
        }
        finally
        {
            File.Delete(archive);
        }
    }
}

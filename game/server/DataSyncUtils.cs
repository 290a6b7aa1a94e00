using System.Text.Json;
using System.Text.Json.Nodes;

namespace Talmoria;

/// <summary>Collects what the cloud save has to learn, and takes a save from there.</summary>
public static partial class DataSyncUtils
{
    private const int ReplacedSavesKept = 5;
    private const string Unsent = "SyncUnsent";

    /// <summary>What belongs to this device and stays when the save is replaced or the player signs out.</summary>
    private static readonly string[] OfDevice =
    [
        "DailyBonus", "TimeLogin", "Rate", "key_downloaded_i", "KeyTerm", "remote_api_config", "country", "countryCode", "social_s", "social_i", "SyncUserId", "SyncUserName",
        "SyncLoginType", "SyncDeviceId", "SyncLastTime", "SyncForceLastDeviceId", "SyncAllDatas", "SyncPush", "onesignal_token", "onesignal_user_id", "fb_friends_count", "SyncFullName",
        "player_referal_code", "invited_by_refcode", "need_retry_push_profile_data", "CustomerNew", "player_time_offset", "dl_quest", "dl_quest_i", "dl_quest_s",
        "evtpopup_data_i", "evtpopup_data_s", "evtpopup_data_f", "NumOpenGameInDay",
        "SERVER_API_BASE_URL", "COUNTRY_SERVICE", "CONTENT_SERVER", "PROBE_ADDRESS", "URL_UPDATE", "WEB_SITE", "MailSupport", Mixer.Music, Mixer.Sound,
    ];

    /// <summary>Parts that change every day, and that no other device needs.</summary>
    private static readonly string[] NeverSent = ["daily_task_s", "daily_task_i", "daily_task_data", "daily_task_f", "app_request_data"];

    private static Dictionary<string, Change> changes = null!;

    private static IEnumerable<string> Parts => GetAllDatasCategory();

    /// <summary>Notes a changed value of a part of the save: a number, a text or a list of numbers.</summary>
    public static void AddChangedKey(string cateId, string k, object v)
    {
        if (IsIgnoredKey(cateId, k)) return;
        var change = ChangeOf(cateId);
        change.Deleted.Remove(k);
        change.Changed[k] = v;
    }

    /// <summary>Notes a value that is gone.</summary>
    public static void AddDeletedKey(string cateId, string k)
    {
        if (IsIgnoredKey(cateId, k)) return;
        var change = ChangeOf(cateId);
        change.Changed.Remove(k);
        change.Deleted.Add(k);
    }

    public static bool IsIgnoredKey(string cateId, string key) => OfDevice.Contains(cateId) || OfDevice.Contains(key) || NeverSent.Contains(cateId);

    /// <summary>Whether the server has something to learn.</summary>
    public static bool IsNeedSync() => changes.Count > 0;

    /// <summary>Whether there are changes that the server doesn't have, also from an earlier game, which ended before it could push them.</summary>
    public static bool HasUnsent() => StoredSettings.Has(Unsent);

    public static void ClearSyncDatas()
    {
        changes = [];
        StoredSettings.Delete(Unsent);
    }

    /// <summary>Notes that the server has everything that was handed over to a push.</summary>
    public static void Confirm()
    {
        if (!IsNeedSync()) StoredSettings.Delete(Unsent);
    }

    /// <summary>All parts of the save, with those of each restaurant, world and pass.</summary>
    public static IEnumerable<string> GetAllDatasCategory()
    {
        var model = DataManager.GetDataModel();
        var data = DataManager.GetInstance();
        return model.listDatas.SelectMany(Dictionaries).Append(model.achievement.StorageKeyPrefix)
            .Concat(GameConstan.lstIdRestaurant.SelectMany(id => Dictionaries(data.GetDataRes(id)).Append($"upgr_res{id}")))
            .Concat(GameConstan.lstIdWorldMap.SelectMany(id => Dictionaries(data.GetDataWorld(id)).Concat(Dictionaries(data.GetDataWorld(id).dataLevelStage))))
            .Concat(data.SeasonIds.SelectMany(id => Dictionaries(data.GetDataSeasonPass(id)))).Concat(data.BonusPassIds.SelectMany(id => Dictionaries(data.GetDataBonusPass(id)))).Distinct();

        static string[] Dictionaries(DataManagerBase part) => [part.IntStorageKey, part.FloatStorageKey, part.StringStorageKey];
    }

    /// <summary>The whole save.</summary>
    public static string ToJson()
    {
        var all = new JsonObject();
        foreach (var part in Parts)
        {
            if (StoredSettings.GetText(part) is { Length: > 0 } text) all[part] = new JsonObject { ["ch"] = text };
        }
        return all.ToJsonString();
    }

    /// <summary>Only what has changed.</summary>
    public static string ToJsonLite()
    {
        var all = new JsonObject();
        foreach (var (part, change) in changes) all[part] = JsonSerializer.Serialize(new { ch = change.Changed, del = change.Deleted });
        return all.ToJsonString();
    }

    /// <summary>Hands the pending changes over to a push.</summary>
    internal static Dictionary<string, Change> TakeChanges()
    {
        var taken = changes;
        changes = [];
        return taken;
    }

    /// <summary>Takes back what a push couldn't bring; what has changed since counts more.</summary>
    internal static void PutBack(Dictionary<string, Change> unsent)
    {
        foreach (var (part, old) in unsent)
        {
            var now = ChangeOf(part);
            foreach (var (key, value) in old.Changed)
            {
                if (!now.Deleted.Contains(key)) now.Changed.TryAdd(key, value);
            }
            foreach (var key in old.Deleted)
            {
                if (!now.Changed.ContainsKey(key)) now.Deleted.Add(key);
            }
        }
    }

    /// <summary>Replaces the save by one from the server; false, and nothing has changed, when that one holds no player.</summary>
    public static bool SaveData(string jsonData)
    {
        if (APIResultBase.ParseObject(jsonData) is not { } all || !all.Any(static part => part.Key is "cr_i" or "world1_i")) return false;
        var known = Parts.ToHashSet();
        DeleteAllKeyWithIgnore();
        foreach (var (part, value) in all)
        {
            var text = $"{value}";
            if (!known.Contains(part) && !IsOfPass(part)) continue;
            text = part.StartsWith("upgr_res", StringComparison.Ordinal) ? GetUpgradeNewDataJson(part, text) ?? ""
                : part == "achi" ? GetAchievementNewDataJson(part, text) ?? ""
                : text;
            if (text.Length > 0) StoredSettings.SetText(part, text);
        }
        StoredSettings.Flush();
        ReloadGameDatas();
        return true;
    }

    /// <summary>Keeps the save that is about to be replaced as a file beside the settings.</summary>
    public static void KeepCopy()
    {
        DataFolder.WriteText($"replaced/{Clock.UtcNow:yyyyMMdd-HHmmss}.json", ToJson());
        var folder = DataFolder.File("replaced");
        if (!Directory.Exists(folder)) return;
        foreach (var old in Directory.GetFiles(folder, "*.json").Order(StringComparer.Ordinal).SkipLast(ReplacedSavesKept)) DataFolder.Delete($"replaced/{Path.GetFileName(old)}");
    }

    /// <summary>How far this device has come.</summary>
    public static StorageData GetLocalStorageData()
    {
        var data = DataManager.GetInstance();
        var world = data.GetDataWorld(data.GetNewestMapId());
        return new StorageData { mapId = world.Id, levelId = Math.Max(1, world.UnlockState), coins = world.Coins, playerGem = data.m_DataCurrency.Gems };
    }

    /// <summary>How far the server's save has come; null when it can't be read.</summary>
    public static StorageData? GetServerStorageData(string allDatas)
    {
        if (APIResultBase.ParseObject(allDatas) is not { Count: > 0 } all) return null;
        int Number(string part, string key) => APIResultBase.ParseObject($"{all[part]}")?[key] is JsonValue value && int.TryParse($"{value}", out var number) ? number : 0;
        var newest = GameConstan.lstIdWorldMap.LastOrDefault(id => Number($"world{id}_i", "unlock") > 0, 1);
        return new StorageData { mapId = newest, levelId = Math.Max(1, Number($"world{newest}_i", "unlock")), coins = Number($"world{newest}_i", "map_coin"), playerGem = Number("cr_i", "pg") };
    }

    /// <summary>Deletes the save and all settings but those of the device.</summary>
    public static void DeleteAllKeyWithIgnore() => StoredSettings.DeleteAll([.. OfDevice, .. ContentPack.Keys]);

    /// <summary>Reads the whole save again, after the stored settings were replaced.</summary>
    public static void ReloadGameDatas()
    {
        DataManager.GetDataModel().LoadAllDatas();
        SaveRepairs.Begin();
    }

    // The other device may have come to passes of which this one has never heard.
    private static bool IsOfPass(string part) => part.StartsWith("season_pass_", StringComparison.Ordinal) || part.StartsWith("bonus_pass_", StringComparison.Ordinal);

    private static Change ChangeOf(string part)
    {
        if (changes.TryGetValue(part, out var change)) return change;
        if (changes.Count == 0) StoredSettings.SetInt(Unsent, 1);
        return changes[part] = new Change();
    }

    [OnGameStart]
    private static void Reset() => changes = [];

    /// <summary>What has happened to one part of the save.</summary>
    internal sealed class Change
    {
        public Dictionary<string, object> Changed { get; } = [];

        public HashSet<string> Deleted { get; } = [];
    }
}

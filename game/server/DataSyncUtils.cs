using System.Text.Json;
using System.Text.Json.Nodes;
using Talmoria.GameServer;

namespace Talmoria;

/// <summary>Collects what the cloud save has to learn, and takes a save from there.</summary>
public static partial class DataSyncUtils
{
    private const int ReplacedSavesKept = 5;
    private const string Unsent = "SyncUnsent";
    private const string Given = "SyncGiven";
    private const int OfPlayer = 1;
    private const int OfGame = 2;
    private const string AchievementsPart = "achi";

    /// <summary>What belongs to this device and stays when the save is replaced or the player signs out.</summary>
    private static readonly string[] OfDevice =
    [
        "DailyBonus", "TimeLogin", "Rate", "key_downloaded_i", "KeyTerm", PolycyControl.Accepted, "remote_api_config", "country", "countryCode", "social_s", "social_i", "SyncUserId", "SyncUserName",
        "SyncLoginType", "SyncDeviceId", "SyncLastTime", "SyncForceLastDeviceId", "SyncAllDatas", Unsent, "onesignal_token", "onesignal_user_id", "fb_friends_count", "SyncFullName",
        "player_referal_code", "invited_by_refcode", "need_retry_push_profile_data", "CustomerNew", "player_time_offset", "dl_quest", "dl_quest_i", "dl_quest_s",
        "evtpopup_data_i", "evtpopup_data_s", "evtpopup_data_f", "NumOpenGameInDay",
        "SERVER_API_BASE_URL", "COUNTRY_SERVICE", "CONTENT_SERVER", "PROBE_ADDRESS", "URL_UPDATE", "WEB_SITE", "MailSupport", Mixer.Music, Mixer.Sound,
        LanguageChoice.Key, SettingControler.NotificationKey, UIPopupLoginFB.Gift,
    ];

    /// <summary>All that stays. What the content server has sent is the same for everybody who plays here.</summary>
    private static IEnumerable<string> Staying => [.. OfDevice, .. ContentPack.Keys, .. VersionFile.Keys];

    /// <summary>Parts that only follow from what is played, or from opening the map: they travel along, and tell nothing of the player.</summary>
    private static readonly string[] FollowPlay = [AchievementsPart, "tutorial_i", "unl_state_i", "unl_state_s", "trail_i"];

    /// <summary>What every device sets by itself, or when a window is only looked at.</summary>
    private static readonly string[] SetByItself =
    [
        "ForceData", "ForceDataFixed", "ResetIDAvatarFrame", "TimeActiveGame1", "time_heart1", "MomentsBegun", "ID_STARERPACK", "NumAdsDecoMissionWatched", nameof(DataCurrency.PlayerMaxHeart),
        "StageOffer", "FrameDefaul", nameof(DataCurrency.OpenPopupEvent), nameof(DataCurrency.idEventFTPlay), nameof(DataCurrency.idEventFTClaimed),
        nameof(DataWorldmap.FIRSTPLAYMAP), nameof(DataWorldmap.MarketOpened),
        "IdSSP", nameof(DataSeasonPass.SSP_TIME_START), nameof(DataSeasonPass.SSP_TIME_TO), nameof(DataSeasonPass.ID_BUNDLE),
        "IdBonusPass", nameof(DataBonusPass.TIME_START), nameof(DataBonusPass.TIME_TO), nameof(DataBonusPass.DataPass), nameof(DataBonusPass.Levelx3BonusPass),
        nameof(DataBonusPass.OPENBONUSPASS), nameof(DataBonusPass.LevelUnlockBonusPass),
    ];

    /// <summary>Parts that change every day, and that no other device needs.</summary>
    private static readonly string[] NeverSent = ["daily_task_s", "daily_task_i", "daily_task_data", "daily_task_f", "app_request_data"];

    private static Dictionary<string, Change> changes = null!;

    private static IEnumerable<string> Parts => GetAllDatasCategory();

    /// <summary>Notes a changed value of a part of the save: a number, a text or a list of numbers.</summary>
    public static void AddChangedKey(string cateId, string k, object v)
    {
        if (IsIgnoredKey(cateId, k)) return;
        var change = ChangeOf(cateId, k);
        change.Deleted.Remove(k);
        change.Changed[k] = v;
    }

    /// <summary>Notes a value that is gone.</summary>
    public static void AddDeletedKey(string cateId, string k)
    {
        if (IsIgnoredKey(cateId, k)) return;
        var change = ChangeOf(cateId, k);
        change.Changed.Remove(k);
        change.Deleted.Add(k);
    }

    public static bool IsIgnoredKey(string cateId, string key) => OfDevice.Contains(cateId) || OfDevice.Contains(key) || NeverSent.Contains(cateId);

    /// <summary>Whether the server has something to learn.</summary>
    public static bool IsNeedSync() => changes.Count > 0;

    /// <summary>Whether there are changes that no push has taken along, also from an earlier game, which ended before it could.</summary>
    public static bool HasUnsent() => StoredSettings.Has(Unsent);

    /// <summary>Has the whole save pushed where nobody knows any more what an earlier game didn't bring to the server.</summary>
    public static void PushAllUnsent()
    {
        if (HasUnsent()) DataLoginUtils.SyncAllDatas = 1;
    }

    /// <summary>Whether the player has done something since the last push began.</summary>
    public static bool HasPlayed() => StoredSettings.GetInt(Unsent) == OfPlayer;

    /// <summary>Whether the game has given something of which nobody knows that the server has it.</summary>
    public static bool HasGiven() => StoredSettings.Has(Given);

    /// <summary>Gives something that every device of the player gives when it is opened.</summary>
    public static void ByItself(Action give) => ByItself(() =>
    {
        give();
        return true;
    });

    /// <summary>Gives something that every device of the player gives when it is opened, and tells what it was.</summary>
    public static T ByItself<T>(Func<T> give, bool isGift = true)
    {
        var hadPlayed = HasPlayed();
        var given = give();
        if (!hadPlayed && HasPlayed())
        {
            StoredSettings.SetInt(Unsent, OfGame);
            if (isGift) StoredSettings.SetInt(Given, 1);
        }
        return given;
    }

    /// <summary>The server has all that was given before the last push began.</summary>
    public static void ConfirmGiven()
    {
        if (!HasUnsent()) StoredSettings.Delete(Given);
    }

    public static void ClearSyncDatas()
    {
        changes = [];
        StoredSettings.Delete(Unsent);
    }

    /// <summary>All parts of the save, with those of each restaurant, world and pass.</summary>
    public static IEnumerable<string> GetAllDatasCategory()
    {
        var model = DataManager.GetDataModel();
        var data = DataManager.GetInstance();
        return model.listDatas.SelectMany(Dictionaries).Append(model.achievement.StorageKeyPrefix)
            .Concat(GameConstan.lstIdRestaurant.SelectMany(id => Dictionaries(data.GetDataRes(id)).Append($"upgr_res{id}")))
            .Concat(GameConstan.lstIdWorldMap.SelectMany(id => Dictionaries(data.GetDataWorld(id)).Concat(Dictionaries(data.GetDataWorld(id).dataLevelStage))))
            .Concat(data.PassPrefixes.SelectMany(static prefix => (string[])[$"{prefix}_i", $"{prefix}_f", $"{prefix}_s"])).Distinct();

        static string[] Dictionaries(DataManagerBase part) => [part.IntStorageKey, part.FloatStorageKey, part.StringStorageKey];
    }

    /// <summary>The whole save. Of a damaged part the game has nothing but what was played since.</summary>
    public static string ToJson()
    {
        var all = new JsonObject();
        foreach (var part in Parts)
        {
            if (StoredSettings.GetText(part) is { Length: > 0 } text) all[part] = new JsonObject { ["ch"] = APIResultBase.ParseObject(text) == null ? "{}" : text };
        }
        return all.ToJsonString();
    }

    /// <summary>Only what has changed.</summary>
    public static string ToJsonLite()
    {
        var all = new JsonObject();
        foreach (var (part, change) in changes) all[part] = change.ToJson();
        return all.ToJsonString();
    }

    /// <summary>
    /// Replaces the save by one from the server; false, and nothing has changed, when that one holds no player.
    /// What the same player has had on this device today, and what is still owed here, stays; of somebody else nothing does.
    /// </summary>
    public static bool SaveData(string jsonData)
    {
        if (APIResultBase.ParseObject(jsonData) is not { } all || !all.Any(static part => part.Key is "cr_i" or "world1_i")) return false;
        var known = Parts.ToHashSet();
        if (IsRelated(jsonData))
        {
            foreach (var part in known) StoredSettings.Delete(part);
        }
        else
        {
            DeleteAllKeyWithIgnore();
        }
        foreach (var (part, value) in all)
        {
            var text = $"{value}";
            if (!known.Contains(part) && !IsOfPass(part)) continue;
            text = part.StartsWith("upgr_res", StringComparison.Ordinal) ? GetUpgradeNewDataJson(part, text) ?? ""
                : part == AchievementsPart ? GetAchievementNewDataJson(part, text) ?? ""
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
    public static StorageData GetLocalStorageData() => StorageData.Of(static part => APIResultBase.ParseObject(StoredSettings.GetText(part)));

    /// <summary>How far the server's save has come; null when it can't be read.</summary>
    public static StorageData? GetServerStorageData(string allDatas) =>
        APIResultBase.ParseObject(allDatas) is { } all ? StorageData.Of(part => APIResultBase.ParseObject($"{all[part]}")) : null;

    /// <summary>Deletes the save and all settings but those of the device, and what waits for other players.</summary>
    public static void DeleteAllKeyWithIgnore() => StoredSettings.DeleteAll([.. Staying, .. StoredSettings.Names(Aside)]);

    /// <summary>Reads the whole save again, after the stored settings were replaced.</summary>
    public static void ReloadGameDatas()
    {
        DataManager.GetDataModel().LoadAllDatas();
        SaveRepairs.Begin();
        if (DataManager.GetInstance().m_DataCurrency.GetInt(GameSetting.InfinityMinutes) is > 0 and var minutes) StoredSettings.SetInt(GameSetting.InfinityMinutes, minutes);
        // The season that gave this player room for more hearts may be over.
        ManagerHeart.Instance?.SetDefaultMaxHeart();
        GameSetting.ForgetPlaces();
        UIMapHandle.LoadUpgradesOnTheirWay();
    }

    // The other device may have come to passes of which this one has never heard.
    private static bool IsOfPass(string part) => part.StartsWith("season_pass_", StringComparison.Ordinal) || part.StartsWith("bonus_pass_", StringComparison.Ordinal);

    private static Change ChangeOf(string part, string key)
    {
        if (!FollowPlay.Contains(part) && !SetByItself.Contains(key) && !key.StartsWith(nameof(DataCurrency.ScoreEvent), StringComparison.Ordinal)) StoredSettings.SetInt(Unsent, OfPlayer);
        else if (!HasUnsent()) StoredSettings.SetInt(Unsent, OfGame);
        return PartOf(part);
    }

    private static Change PartOf(string part) => changes.TryGetValue(part, out var change) ? change : changes[part] = new Change();

    [OnGameStart]
    private static void Reset() => changes = [];

    /// <summary>What has happened to one part of the save.</summary>
    internal sealed class Change
    {
        public Dictionary<string, object> Changed { get; } = [];

        public HashSet<string> Deleted { get; } = [];

        public string ToJson()
        {
            var kinds = new Dictionary<string, object>();
            if (Changed.Count > 0) kinds["ch"] = Changed;
            if (Deleted.Count > 0) kinds["del"] = Deleted;
            return JsonSerializer.Serialize(kinds);
        }
    }
}

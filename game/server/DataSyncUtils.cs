namespace Talmoria;

/// <summary>Collects what the cloud save has to learn, and brings it there.</summary>
public static partial class DataSyncUtils
{
    /// <summary>What belongs to this device and stays when the save is replaced or the player signs out.</summary>
    private static readonly string[] OfDevice =
    [
        "DailyBonus", "TimeLogin", "Rate", "key_downloaded_i", "KeyTerm", "remote_api_config", "country", "countryCode", "social_s", "social_i", "SyncUserId", "SyncUserName",
        "SyncLoginType", "SyncDeviceId", "SyncLastTime", "SyncForceLastDeviceId", "SyncAllDatas", "onesignal_token", "onesignal_user_id", "fb_friends_count", "SyncFullName",
        "player_referal_code", "invited_by_refcode", "need_retry_push_profile_data", "CustomerNew", "player_time_offset", "dl_quest", "dl_quest_i", "dl_quest_s",
        "evtpopup_data_i", "evtpopup_data_s", "evtpopup_data_f", "NumOpenGameInDay",
    ];

    /// <summary>Notes a changed value of a part of the save: a number, a text or a list of numbers.</summary>
    public static void AddChangedKey(string cateId, string k, object v) { }

    /// <summary>Notes a value that is gone.</summary>
    public static void AddDeletedKey(string cateId, string k) { }

    /// <summary>Deletes the save and all settings but those of the device.</summary>
    public static void DeleteAllKeyWithIgnore() => StoredSettings.DeleteAll(OfDevice);

    /// <summary>Reads the whole save again, after the stored settings were replaced.</summary>
    public static void ReloadGameDatas() => DataManager.GetDataModel().LoadAllDatas();
}

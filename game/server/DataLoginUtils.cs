using System.Text.Json.Nodes;

namespace Talmoria;

/// <summary>How the game server knows this player.</summary>
public static class DataLoginUtils
{
    /// <summary>The player's number on the server; 0 before the first login.</summary>
    public static int SyncUserId
    {
        get => StoredSettings.GetInt("SyncUserId");
        set
        {
            StoredSettings.SetInt("SyncUserId", value);
            MyFirebaseTracking.SetUserID();
        }
    }

    public static string SyncUserName
    {
        get => StoredSettings.GetText("SyncUserName");
        set => StoredSettings.SetText("SyncUserName", value);
    }

    /// <summary>How the player has signed in: -1 never, 0 with this device, 1 with the social network.</summary>
    public static int SyncLoginType
    {
        get => StoredSettings.GetInt("SyncLoginType", -1);
        set => StoredSettings.SetInt("SyncLoginType", value);
    }

    /// <summary>The name that other players see.</summary>
    public static string SyncFullName
    {
        get => StoredSettings.GetText("SyncFullName");
        set => StoredSettings.SetText("SyncFullName", value);
    }

    /// <summary>The player's team; 0 for none.</summary>
    public static int SyncTeamId
    {
        get => StoredSettings.GetInt("SyncTeamId");
        set => StoredSettings.SetInt("SyncTeamId", value);
    }

    /// <summary>When the server has taken the save the last time, by its own clock; empty before that.</summary>
    public static string SyncLastTime
    {
        get => StoredSettings.GetText("SyncLastTime");
        set => StoredSettings.SetText("SyncLastTime", value);
    }

    /// <summary>1 when the next push has to carry the whole save.</summary>
    public static int SyncAllDatas
    {
        get => StoredSettings.GetInt("SyncAllDatas");
        set => StoredSettings.SetInt("SyncAllDatas", value);
    }

    /// <summary>1 when a choice between two saves was made, and the server has yet to learn of it.</summary>
    public static int SyncForceLastDeviceId
    {
        get => StoredSettings.GetInt("SyncForceLastDeviceId");
        set => StoredSettings.SetInt("SyncForceLastDeviceId", value);
    }

    public static string PlayerCountry => StoredSettings.GetText("country") is { Length: > 0 } country ? country : "United States";

    /// <summary>What proves this device to the server.</summary>
    public static string DeviceSecret
    {
        get => Credential.Read(Credential.Device) ?? "";
        set => Credential.Write(value, Credential.Device);
    }

    /// <summary>What proves the player after the login. It isn't stored.</summary>
    public static string Session { get; set; } = null!;

    public static string GetDeviceID()
    {
        if (StoredSettings.GetText("SyncDeviceId") is { Length: > 0 } known) return known;
        if (Services.Device.Id is { Length: > 0 } device) StoredSettings.SetText("SyncDeviceId", device);
        else CreateNewDeviceID();
        return StoredSettings.GetText("SyncDeviceId");
    }

    public static void CreateNewDeviceID() => StoredSettings.SetText("SyncDeviceId", $"Desktop{Guid.NewGuid()}");

    public static string GetUserName() => SyncLoginType == 1 ? DataManager.GetInstance().m_DataSocial.fbId : GetDeviceID();

    public static string ClientDataToJson() => new JsonObject
    {
        ["language"] = Localization.CurrentLanguage,
        ["os"] = Services.Device.OperatingSystem,
        ["onesignal_token"] = StoredSettings.GetText("onesignal_token"),
        ["onesignal_user_id"] = StoredSettings.GetText("onesignal_user_id"),
        ["device_name"] = GameUtils.RemoveEmoji(Services.Device.Name),
        ["app_version"] = Services.Device.AppVersion,
        ["country"] = PlayerCountry,
        ["city"] = StoredSettings.GetText("player_city"),
        ["time_zone"] = StoredSettings.GetText("player_time_zone"),
        ["offset"] = StoredSettings.GetText("player_time_offset"),
    }.ToJsonString();

    public static string BasicDataToJson()
    {
        var data = DataManager.GetInstance();
        var basics = new JsonObject
        {
            ["pg"] = data.m_DataCurrency.Gems,
            ["last_time_sync"] = SyncLastTime,
            ["trail"] = DataManager.GetDataModel().trail.IntValuesToJson(),
            ["is_played"] = DataSyncUtils.HasPlayed() ? 1 : 0,
        };
        foreach (var (place, world) in GameConstan.lstIdWorldMap.Index()) basics[$"coin_map{place}"] = data.GetWorldmapCoins(world);
        return basics.ToJsonString();
    }

    /// <summary>
    /// Uses another server from now on, empty for the one on this machine. It knows nobody of the last one: the player begins there with the save of this
    /// device.
    /// </summary>
    public static void MoveTo(string server)
    {
        if (server.Length > 0 && !server.Contains("://", StringComparison.Ordinal)) server = $"http://{server}";
        if (server.Length > 0 && !(Uri.TryCreate(server, UriKind.Absolute, out var address) && address.Scheme is "http" or "https"))
        {
            Log.Error($"{server} isn't the address of a game server");
            return;
        }
        if (server.TrimEnd('/') == GameSetting.NamedServer) return;
        GameSetting.NamedServer = server;
        var social = DataManager.GetInstance().m_DataSocial;
        social.fbId = social.fbToken = "";
        Forget();
    }

    /// <summary>Makes this device one that the server has never seen.</summary>
    public static void Forget()
    {
        (SyncUserId, SyncLoginType, SyncTeamId, SyncAllDatas, SyncForceLastDeviceId) = (0, -1, 0, 0, 0);
        SyncUserName = SyncFullName = SyncLastTime = Session = "";
        CreateNewDeviceID();
    }

    [OnGameStart]
    private static void Reset() => Session = "";
}

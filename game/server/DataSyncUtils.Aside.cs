using System.Text.Json.Nodes;

namespace Talmoria;

// Several people may play on one machine. Whoever signs out leaves the game here as it was, and finds it again; what the server knows better by then is compared as always.
public static partial class DataSyncUtils
{
    private const string Aside = "Aside/";
    private const string FullName = "SyncFullName";
    private const string Profile = "social_i";

    /// <summary>What a replaced save leaves in place, and still belongs to who plays.</summary>
    private static readonly string[] OfPlayerHere =
        ["DailyBonus", "TimeLogin", "social_s", Profile, "SyncUserId", "SyncUserName", "SyncLastTime", "SyncForceLastDeviceId", "SyncAllDatas", Unsent, FullName, "player_referal_code"];

    /// <summary>Puts the whole game of who plays aside, so that another one can begin. That of somebody without an account is gone.</summary>
    public static void PutAside(string account)
    {
        var (place, stays) = (PlaceOf(account), Staying.Except(OfPlayerHere).ToHashSet());
        foreach (var old in StoredSettings.Names(place)) StoredSettings.Delete(old);
        foreach (var key in StoredSettings.Names().Where(key => !stays.Contains(key) && !key.StartsWith(Aside, StringComparison.Ordinal)))
        {
            if (account.Length > 0) StoredSettings.Rename(key, place + key);
            else StoredSettings.Delete(key);
        }
    }

    /// <summary>Goes on with the game that somebody has left here.</summary>
    public static void TakeBack(string account)
    {
        var place = PlaceOf(account);
        foreach (var key in StoredSettings.Names(place)) StoredSettings.Rename(key, key[place.Length..]);
        PushAllUnsent();
    }

    /// <summary>Gives the game that somebody has left here to a new account of the same player.</summary>
    public static void HandOn(string account, string next)
    {
        var place = PlaceOf(account);
        foreach (var key in StoredSettings.Names(place)) StoredSettings.Rename(key, PlaceOf(next) + key[place.Length..]);
    }

    /// <summary>Whether somebody has left a game here.</summary>
    public static bool IsAside(string account) => StoredSettings.Names(PlaceOf(account)).Length > 0;

    /// <summary>What a login tells of the game that somebody has left here.</summary>
    public static string BasicsOf(string account) => new JsonObject
    {
        ["last_time_sync"] = Of(account, "SyncLastTime"),
        ["trail"] = Of(account, DataManager.GetDataModel().trail.IntStorageKey),
        ["is_played"] = StoredSettings.GetInt(PlaceOf(account) + Unsent) == OfPlayer ? 1 : 0,
    }.ToJsonString();

    public static int UserOf(string account) => StoredSettings.GetInt(PlaceOf(account) + "SyncUserId");

    /// <summary>Name, avatar and frame of who has left a game here; null where nobody has.</summary>
    public static (string Name, int Avatar, int Frame)? FaceOf(string account) =>
        APIResultBase.ParseObject(Of(account, Profile)) is { } profile ? (Of(account, FullName), (int?)profile["avatarId"] ?? 0, (int?)profile["FrameId"] ?? 0) : null;

    private static string Of(string account, string key) => StoredSettings.GetText(PlaceOf(account) + key);

    // Each server has accounts of its own.
    private static string PlaceOf(string account) => $"{Aside}{GameSetting.NamedServer}/{account}/";
}

namespace Talmoria;

/// <summary>Where content lies on the content server.</summary>
public static class ListUrl
{
    private const string Folder = "/rk//Talmoria/android/";

    /// <summary>The version of the tables there.</summary>
    public const string versionDB = "ver1.8.1";

    /// <summary>The file that tells which versions there are, and what is switched on.</summary>
    public static string VersionFile => $"{Server}/rk/Talmoria/android/{versionDB}/zq.json?time={Clock.UtcNow.ToFileTimeUtc()}";

    /// <summary>The archive with the tables: where a remote value for this version of the game says, else on the content server.</summary>
    public static string fileUrlForDownload =>
        Of(Services.RemoteValues.Get("DBUrl" + Services.Device.AppVersion) ?? "") is { Length: > 0 } told ? told : $"{Server}{Folder}{versionDB}/Database.zip?time=";

    /// <summary>The second decoration area.</summary>
    public static string UrlServer_Decorate2 => $"{Server}{Folder}ver1.8.0/bundle/decorate/decorate2.zip";

    /// <summary>The content server: the one of the settings, else the game server; empty until there is one.</summary>
    public static string Server => StoredSettings.GetText("CONTENT_SERVER") is { Length: > 0 } chosen ? chosen.TrimEnd('/') : GameSetting.ServerAddress;

    /// <summary>The address that a table names: a place on the content server, or a whole one that is safe.</summary>
    public static string Of(string place) =>
        place.StartsWith('/') ? Server + place : place.StartsWith("https://", StringComparison.OrdinalIgnoreCase) || IsOnServer(place) ? place : "";

    private static bool IsOnServer(string address) => Server.Length > 0 && address.StartsWith(Server + "/", StringComparison.OrdinalIgnoreCase);
}

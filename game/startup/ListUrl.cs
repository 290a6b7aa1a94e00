namespace Talmoria;

/// <summary>Where content lies on the content server.</summary>
public static class ListUrl
{
    private const string Folder = "/rk//Talmoria/android/";

    /// <summary>The version of the tables there.</summary>
    public const string versionDB = "ver1.8.1";

    /// <summary>The archive with the tables.</summary>
    public static string fileUrlForDownload => $"{Server}{Folder}{versionDB}/Database.zip?time=";

    /// <summary>The second decoration area.</summary>
    public static string UrlServer_Decorate2 => $"{Server}{Folder}ver1.8.0/bundle/decorate/decorate2.zip";

    private static string Server => StoredSettings.GetText("CONTENT_SERVER");
}

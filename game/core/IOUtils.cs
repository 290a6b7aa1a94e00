namespace Talmoria;

/// <summary>Reads, writes and clears picture files in the data folder.</summary>
public static class IOUtils
{
    private static readonly TimeSpan Kept = TimeSpan.FromDays(4);

    /// <summary>The folder in which downloaded avatars lie.</summary>
    public static string USER_PROFILE_AVATAR => "user_datas/";

    public static void SaveCache(string folderPath, string fileName, byte[] bytes) => DataFolder.Write(folderPath + fileName, bytes);

    /// <summary>A kept file; null when it isn't there.</summary>
    public static byte[]? LoadCache(string savePath) => DataFolder.Read(savePath);

    /// <summary>A kept picture; null when it isn't there. A damaged one is deleted, so that it is fetched again.</summary>
    public static Picture? LoadSpriteFromCache(string assetPath)
    {
        if (LoadCache(assetPath) is not { } file) return null;
        var picture = CreateSpriteFromBytes(file);
        if (picture == null) DataFolder.Delete(assetPath);
        return picture;
    }

    /// <summary>The picture in the content of a file; null when there is none.</summary>
    public static Picture? CreateSpriteFromBytes(byte[] bytes) => Pictures.Decode("", bytes);

    /// <summary>Deletes what is older than some days.</summary>
    public static void ClearCacheFiles(string assetPath)
    {
        var folder = new DirectoryInfo(DataFolder.File(assetPath));
        if (!folder.Exists) return;
        foreach (var file in folder.GetFiles())
        {
            if (Clock.UtcNow - file.CreationTimeUtc >= Kept) DataFolder.Delete(assetPath + file.Name);
        }
    }
}

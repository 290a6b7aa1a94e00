namespace Talmoria;

/// <summary>The content of the second decoration area, which a game that lacks it can fetch.</summary>
public static class SecondArea
{
    /// <summary>The archive as it is saved.</summary>
    public const string ArchiveName = "decorate2.zip";

    private const string Atlas = "deco2.atlas";
    private const string Version = "BundleDecorate20";

    /// <summary>Whether it came with the game, or was fetched in the version that is asked for.</summary>
    public static bool IsReady
    {
        get
        {
            var file = ContentFolder.File(Atlas);
            return File.Exists(file) && (!file.StartsWith(ContentFolder.Downloaded, StringComparison.Ordinal) || StoredSettings.GetText(Version) == GameSetting.versionBundleDeco2);
        }
    }

    /// <summary>Takes the pictures out of the archive that has arrived; false when it is damaged. Nothing else in it is used.</summary>
    public static bool Unpack()
    {
        var (archive, folder) = (DataFolder.File(ArchiveName), DataFolder.File("decorate2"));
        try
        {
            if (!Archive.Unpack(archive, folder)) return false;
            var unpacked = Path.Combine(folder, Atlas);
            AtlasFile.Open(unpacked);
            Directory.CreateDirectory(ContentFolder.Downloaded);
            File.Move(unpacked, Path.Combine(ContentFolder.Downloaded, Atlas), true);
            return true;
        }
        catch (Exception exception) when (exception is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Error($"{ArchiveName}: {exception.Message}");
            return false;
        }
        finally
        {
            if (Directory.Exists(folder)) Directory.Delete(folder, true);
            File.Delete(archive);
        }
    }

    /// <summary>Remembers that it is there.</summary>
    public static void Keep() => StoredSettings.SetText(Version, GameSetting.versionBundleDeco2);
}

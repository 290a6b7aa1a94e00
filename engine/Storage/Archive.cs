using System.IO.Compression;

namespace Talmoria.Engine;

/// <summary>Unpacks zip files that come from a server.</summary>
public static class Archive
{
    private const int MostFiles = 20_000;
    private const long MostBytes = 256L << 20;

    /// <summary>Unpacks everything into a folder, over what is there; with a damaged or dangerous file nothing changes.</summary>
    public static bool Unpack(string zipPath, string folder)
    {
        var target = Path.GetFullPath(folder);
        var halfway = target.TrimEnd(Path.DirectorySeparatorChar) + ".unpacking";
        try
        {
            if (Directory.Exists(halfway)) Directory.Delete(halfway, true);
            UnpackInto(zipPath, halfway);
            foreach (var file in Directory.EnumerateFiles(halfway, "*", SearchOption.AllDirectories))
            {
                var place = Path.Combine(target, Path.GetRelativePath(halfway, file));
                Directory.CreateDirectory(Path.GetDirectoryName(place)!);
                File.Move(file, place, true);
            }
            return true;
        }
        catch (Exception exception) when (exception is IOException or InvalidDataException or UnauthorizedAccessException or NotSupportedException or ArgumentException)
        {
            Log.Error($"{zipPath} can't be unpacked: {exception.Message}");
            return false;
        }
        finally
        {
            if (Directory.Exists(halfway)) Directory.Delete(halfway, true);
        }
    }

    private static void UnpackInto(string zipPath, string folder)
    {
        Directory.CreateDirectory(folder);
        using var zip = ZipFile.OpenRead(zipPath);
        if (zip.Entries.Count > MostFiles) throw new InvalidDataException($"it holds {zip.Entries.Count} files");
        var left = MostBytes;
        var block = new byte[1 << 16];
        foreach (var entry in zip.Entries)
        {
            var place = Path.GetFullPath(Path.Combine(folder, entry.FullName));
            if (!place.StartsWith(folder + Path.DirectorySeparatorChar, StringComparison.Ordinal)) throw new InvalidDataException($"\"{entry.FullName}\" leads out of the folder");
            if (entry.FullName.EndsWith('/')) continue;
            Directory.CreateDirectory(Path.GetDirectoryName(place)!);
            using var from = entry.Open();
            using var to = File.Create(place);
            while (from.Read(block) is > 0 and var count)
            {
                left -= count;
                if (left < 0) throw new InvalidDataException($"it holds more than {MostBytes >> 20} MB");
                to.Write(block, 0, count);
            }
        }
    }
}

using System.Security.Cryptography;

namespace Talmoria.ContentTool.Sound;

/// <summary>Keeps rendered sounds: one folder for each score, named by the hash of the score and of the code that renders it.</summary>
internal sealed class SoundCache(string folder)
{
    private static readonly TimeSpan Keep = TimeSpan.FromDays(30);

    private readonly string folder = Path.Combine(folder, "sounds");
    private readonly byte[] codeHash = CodeHash.Of("Sound/");

    /// <summary>Where the sounds of a score are, if they have been rendered.</summary>
    public string Entry(string path)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(codeHash);
        hash.AppendData(File.ReadAllBytes(path));
        return Path.Combine(folder, $"{Path.GetFileNameWithoutExtension(path)}-{Convert.ToHexStringLower(hash.GetHashAndReset())[..16]}");
    }

    /// <summary>Fills an entry at one stroke, so that neither a broken build nor one beside this leaves half a sound.</summary>
    public static void Fill(string entry, Action<string> render)
    {
        var draft = $"{entry}.{Guid.NewGuid():N}";
        Directory.CreateDirectory(draft);
        try
        {
            render(draft);
            if (!Directory.Exists(entry)) Directory.Move(draft, entry);
        }
        catch (IOException) when (Directory.Exists(entry))
        {
            // Another build was faster; its sounds are the same.
        }
        finally
        {
            if (Directory.Exists(draft)) Directory.Delete(draft, true);
        }
    }

    /// <summary>Brings the sounds of these entries into a folder, and takes away all others.</summary>
    public static void Publish(IEnumerable<string> entries, string target)
    {
        Directory.CreateDirectory(target);
        var old = Directory.EnumerateFiles(target).ToDictionary(path => Path.GetFileName(path));
        foreach (var source in entries.SelectMany(Directory.EnumerateFiles).Select(path => new FileInfo(path)))
        {
            var file = new FileInfo(Path.Combine(target, source.Name));
            old.Remove(file.Name);

            // A copy keeps the time of its original.
            if (!file.Exists || file.Length != source.Length || file.LastWriteTimeUtc != source.LastWriteTimeUtc) source.CopyTo(file.FullName, true);
        }
        foreach (var path in old.Values) File.Delete(path);
    }

    /// <summary>Notes that these entries are in use, and deletes what no build has used for a long time.</summary>
    public void Tidy(IEnumerable<string> used)
    {
        var now = DateTime.UtcNow;
        foreach (var entry in used) Directory.SetLastWriteTimeUtc(entry, now);
        foreach (var entry in Directory.EnumerateDirectories(folder).Where(entry => Directory.GetLastWriteTimeUtc(entry) < now - Keep)) Directory.Delete(entry, true);
    }
}

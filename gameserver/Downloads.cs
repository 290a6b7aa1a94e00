using System.IO.Compression;
using System.Security.Cryptography;
using System.Text.Json.Nodes;
using Microsoft.AspNetCore.Http;

namespace Talmoria.GameServer;

/// <summary>Hands out content to games that lack it: worlds, kitchens and the second decoration area as archives, the tables, and the file that tells their versions.</summary>
internal sealed class Downloads(World world)
{
    private const string VersionFile = "zq.json";
    private const string Tables = "Database.zip";

    /// <summary>From this day of October on the kitchens are decorated.</summary>
    private const int FirstPumpkins = 18;

    private readonly Dictionary<string, (string Path, byte[] Hash, string Built)> archives = [];
    private readonly Lock packing = new();

    private string ContentFolder => world.Options.ContentFolder;

    /// <summary>Answers with an archive, whole or from a place on, and the hash of the whole.</summary>
    public async Task Answer(HttpContext context, string name)
    {
        if (name == VersionFile)
        {
            await context.Response.WriteAsync(Versions().ToJsonString());
            return;
        }
        if (Find(name) is not var (path, hash))
        {
            context.Response.StatusCode = StatusCodes.Status404NotFound;
            return;
        }
        context.Response.Headers["Repr-Digest"] = $"sha-256=:{Convert.ToBase64String(hash)}:";
        await Results.File(path, "application/zip", enableRangeProcessing: true).ExecuteAsync(context);
    }

    private JsonObject Versions()
    {
        var versions = world.Table("VersionFile");
        versions["db"] = ContentVersion.OfTables(ContentFolder);
        if (world.Now is { Month: 10, Day: >= FirstPumpkins }) versions["OpenHallowen"] = "1";
        versions["bundleresort2"] = world.Table("VersionBundle")["bundleresort2"]?.DeepClone();
        return versions;
    }

    // An archive is packed once, for the first who asks, and again when it is gone or its content was built anew.
    private (string Path, byte[] Hash)? Find(string name)
    {
        if (FilesOf(name) is not { Length: > 0 } files) return null;
        var built = string.Join('\n', files.Select(static file => $"{file.Entry} {File.GetLastWriteTimeUtc(file.File).Ticks}"));
        lock (packing)
        {
            if (!archives.TryGetValue(name, out var known) || known.Built != built || !File.Exists(known.Path))
            {
                var (path, hash) = Pack(name, files);
                archives[name] = known = (path, hash, built);
            }
            return (known.Path, known.Hash);
        }
    }

    private (string Path, byte[] Hash) Pack(string name, (string File, string Entry)[] files)
    {
        var path = Path.Combine(Path.GetFullPath(world.Options.DataFolder), "archives", name);
        var halfway = path + ".new";
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        try
        {
            using (var zip = new ZipArchive(File.Create(halfway), ZipArchiveMode.Create))
            {
                // Pictures are packed already.
                foreach (var (file, entry) in files)
                {
                    zip.CreateEntryFromFile(file, entry, entry.EndsWith(".atlas", StringComparison.Ordinal) ? CompressionLevel.NoCompression : CompressionLevel.Fastest);
                }
            }
            // Whoever is getting the former one gets it whole.
            File.Move(halfway, path, true);
        }
        catch
        {
            // Half an archive would only keep a full disk full.
            File.Delete(halfway);
            throw;
        }
        using var packed = File.OpenRead(path);
        return (path, SHA256.HashData(packed));
    }

    // A world brings its first kitchen along.
    private (string File, string Entry)[] FilesOf(string name)
    {
        if (name == Tables)
        {
            return [.. Directory.GetFiles(Path.Combine(ContentFolder, "tables"), "*.json").Order(StringComparer.Ordinal).Select(static file => (file, $"Database/{Path.GetFileName(file)}"))];
        }
        string[] bundles = NumberIn(name, "map") is > 1 and var id && world.Table("Map")[$"{id}"] is { } row ? [$"map{id}", $"res{row["ResStart"]}"]
            : NumberIn(name, "res") is > 1 and var restaurant ? [$"res{restaurant}"]
            : name == "decorate2.zip" ? ["deco2"]
            : [];
        if (!bundles.All(bundle => File.Exists(Path.Combine(ContentFolder, bundle + ".atlas")))) return [];
        return [.. bundles.SelectMany(static bundle => new[] { bundle + ".atlas", bundle + ".rigs.json" }).Select(file => (Path.Combine(ContentFolder, file), file)).Where(static file => File.Exists(file.Item1))];
    }

    // Each archive has one name: "map2.zip", never "map02.zip".
    private static int NumberIn(string name, string kind) =>
        name.StartsWith(kind, StringComparison.Ordinal) && name.EndsWith(".zip", StringComparison.Ordinal)
                && int.TryParse(name[kind.Length..^4], out var number) && name == $"{kind}{number}.zip"
            ? number
            : 0;
}

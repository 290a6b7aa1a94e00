using System.Text.Json;

namespace Talmoria.ContentTool.Pictures;

/// <summary>
/// Tells the bundle and the scale of every picture. The most exact entry counts: "map/tree" is that path and all below it, "map/tree*" every path that begins so.
/// </summary>
internal sealed class BundleTable
{
    public const string FileName = "bundles.json";

    private readonly Dictionary<string, string> bundles = [];
    private readonly Dictionary<string, float> scales = [];
    private readonly HashSet<string> partsOnly;
    private readonly HashSet<string> shared;

    private BundleTable(JsonElement table)
    {
        foreach (var bundle in table.GetProperty("bundles").EnumerateObject())
        {
            foreach (var entry in bundle.Value.EnumerateArray())
            {
                if (!bundles.TryAdd(entry.GetString()!, bundle.Name)) throw new ContentException(FileName, $"\"{entry}\" stands in two bundles");
            }
        }
        foreach (var scale in table.GetProperty("scales").EnumerateObject()) scales.Add(scale.Name, scale.Value.GetSingle());
        partsOnly = table.GetProperty("partsOnly").EnumerateArray().Select(folder => folder.GetString()!).ToHashSet();
        shared = table.GetProperty("shared").EnumerateArray().Select(bundle => bundle.GetString()!).ToHashSet();
    }

    public static BundleTable Read(string artFolder) => new(JsonFile.Read(artFolder, FileName).Deserialize<JsonElement>());

    public string BundleOf(string name) => Find(bundles, name, out var bundle) ? bundle : throw new ContentException(FileName, $"no bundle takes \"{name}\"");

    /// <summary>Whether a bundle is loaded wherever others need it.</summary>
    public bool IsShared(string bundle) => shared.Contains(bundle);

    /// <summary>Atlas pixels for one pixel of the 1920 x 1080 screen.</summary>
    public float ScaleOf(string name) => Find(scales, name, out var scale) ? scale : 1;

    /// <summary>Whether this is only a part of rigs, which nothing asks for by its own name.</summary>
    public bool IsPartOnly(string name) => partsOnly.Contains(name[..name.IndexOf('/')]);

    private static bool Find<T>(Dictionary<string, T> table, string name, out T value)
    {
        if (table.TryGetValue(name, out value!)) return true;
        for (var length = name.Length; length > 0; length--)
        {
            if (table.TryGetValue(name[..length] + "*", out value!)) return true;
            if (name[length - 1] == '/' && table.TryGetValue(name[..(length - 1)], out value!)) return true;
        }
        return false;
    }
}

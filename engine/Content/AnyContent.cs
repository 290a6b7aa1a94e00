namespace Talmoria.Engine;

/// <summary>Finds every picture and rig without anyone loading its bundle first: for tools and tests. The game loads its bundles itself.</summary>
public static class AnyContent
{
    private static readonly Lazy<Dictionary<string, string>> Bundles = new(static () =>
    {
        var bundles = new Dictionary<string, string>(StringComparer.Ordinal);
        foreach (var file in Files(".atlas"))
        {
            foreach (var picture in AtlasFile.Open(ContentFolder.File(file + ".atlas")).Pictures) bundles.TryAdd(picture.Name, file);
        }
        return bundles;
    });

    /// <summary>The names of all pictures.</summary>
    public static IEnumerable<string> PictureNames => Bundles.Value.Keys;

    /// <summary>From now on a game knows all rigs, and every picture as soon as it is asked for.</summary>
    public static void Use()
    {
        Pictures.BundleOf = Bundles.Value.GetValueOrDefault;
        foreach (var bundle in Files(".rigs.json")) Rigs.Load(bundle);
    }

    private static IEnumerable<string> Files(string ending) =>
        !Directory.Exists(ContentFolder.Path)
            ? []
            : Directory.GetFiles(ContentFolder.Path, "*" + ending).Select(file => Path.GetFileName(file)[..^ending.Length]).Order(StringComparer.Ordinal);
}

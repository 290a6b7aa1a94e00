namespace Talmoria;

/// <summary>Content that a game can lack and then fetches as an archive: a world with its first kitchen, a kitchen, the second decoration area.</summary>
public sealed class ContentPack
{
    private const string DecorationKey = "BundleDecorate20";

    private readonly (string Bundle, string Key, string Version)[] parts;

    private ContentPack(string name, string address, params (string Bundle, string Key, string Version)[] parts) => (Name, Address, this.parts) = (name, address, parts);

    public string Name { get; }

    public string Address { get; }

    /// <summary>Where the archive is saved.</summary>
    public string Archive => DataFolder.File(Name + ".zip");

    /// <summary>Whether all of it came with the game, or was fetched in the version that is asked for.</summary>
    public bool IsThere => parts.All(static part => IsCurrent(part));

    /// <summary>The stored settings that tell which versions were fetched. They belong to the device and not to the save.</summary>
    public static IEnumerable<string> Keys =>
        [DecorationKey, .. MapData.map.Values.Select(static world => world.keyDown), .. ResMap.dicRestaurant.Values.Select(static restaurant => restaurant.keyDown)];

    private static string Downloaded => ContentFolder.Downloaded;

    /// <summary>A world; null when the tables don't know it.</summary>
    public static ContentPack? OfWorld(int id) =>
        MapData.map.TryGetValue(id, out var world)
            ? new($"map{id}", ListUrl.Of(world.UrlDownload), [($"map{id}", world.keyDown, $"{world.versionDown}"), .. KitchenOf(world.ResStart)])
            : null;

    public static ContentPack OfRestaurant(int id) => new($"res{id}", ListUrl.Of(ResMap.dicRestaurant.GetValueOrDefault(id)?.UrlDownload ?? ""), [.. KitchenOf(id)]);

    public static ContentPack OfSecondArea() => new("decorate2", ListUrl.UrlServer_Decorate2, ("deco2", DecorationKey, GameSetting.versionBundleDeco2));

    /// <summary>Puts what the archive that has arrived holds into its place; false, and nothing changes, when something is missing or damaged. Nothing else in it is used.</summary>
    public bool Unpack()
    {
        var folder = DataFolder.File(Name + ".unpacked");
        try
        {
            if (!Engine.Archive.Unpack(Archive, folder)) return false;
            foreach (var part in parts) AtlasFile.Open(Path.Combine(folder, part.Bundle + ".atlas"));
            Directory.CreateDirectory(Downloaded);
            // The pictures come last: a bundle is there when they are.
            foreach (var file in parts.Select(static part => part.Bundle + ".rigs.json").Concat(parts.Select(static part => part.Bundle + ".atlas")))
            {
                if (File.Exists(Path.Combine(folder, file))) File.Move(Path.Combine(folder, file), Path.Combine(Downloaded, file), true);
            }
            return true;
        }
        catch (Exception exception) when (exception is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Error($"{Name}: {exception.Message}");
            return false;
        }
        finally
        {
            if (Directory.Exists(folder)) Directory.Delete(folder, true);
            File.Delete(Archive);
        }
    }

    /// <summary>Remembers which versions are there now.</summary>
    public void Keep()
    {
        foreach (var (_, key, version) in parts) StoredSettings.SetText(key, version);
    }

    private static (string Bundle, string Key, string Version)[] KitchenOf(int id) =>
        ResMap.dicRestaurant.TryGetValue(id, out var restaurant) ? [($"res{id}", restaurant.keyDown, $"{restaurant.versionDown}")] : [];

    private static bool IsCurrent((string Bundle, string Key, string Version) part)
    {
        var file = ContentFolder.File(part.Bundle + ".atlas");
        return File.Exists(file) && (!file.StartsWith(Downloaded, StringComparison.Ordinal) || StoredSettings.GetText(part.Key) == part.Version);
    }
}

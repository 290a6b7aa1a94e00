namespace Talmoria.Gallery;

/// <summary>Everything that the game can show, in the order in which it is listed.</summary>
internal sealed class Catalogue
{
    private const int MostNearNames = 12;

    public Catalogue()
    {
        AnyContent.Use();
        All =
        [
            .. Scenes.Names.Where(name => name != GalleryScene.Name).Select(SceneOf),
            .. Templates.Paths.Where(path => path != GalleryRow.Template).Select(path => new TemplateExhibit(path)),
            new OrdersExhibit(),
            .. Rigs.Names.Order(StringComparer.Ordinal).Select(name => new RigExhibit(name)),
            .. Effects.Names.Order(StringComparer.Ordinal).Select(name => new EffectExhibit(name)),
            .. TextStyles.Names.Select(name => new StyleExhibit(name)),
            .. SoundNames().Select(name => new SoundExhibit(name)),
            .. AnyContent.PictureNames.Order(StringComparer.Ordinal).Select(name => new PictureExhibit(name)),
        ];
    }

    public IReadOnlyList<Exhibit> All { get; }

    public Exhibit? Find(string name) => All.FirstOrDefault(exhibit => exhibit.Name == name);

    /// <summary>The names that someone may have meant.</summary>
    public IEnumerable<string> Near(string name) =>
        All.Select(exhibit => (exhibit.Name, Errors: exhibit.Name.Contains(name, StringComparison.OrdinalIgnoreCase) ? 0 : Distance(LastPart(exhibit.Name), LastPart(name))))
            .Where(near => near.Errors <= 1 + LastPart(name).Length / 3)
            .OrderBy(near => near.Errors)
            .ThenBy(near => near.Name.Length)
            .Select(near => near.Name)
            .Distinct()
            .Take(MostNearNames);

    private static string LastPart(string name) => name[(name.LastIndexOf('/') + 1)..].ToLowerInvariant();

    private static int Distance(string a, string b)
    {
        var row = Enumerable.Range(0, b.Length + 1).ToArray();
        for (var i = 1; i <= a.Length; i++)
        {
            var diagonal = row[0];
            row[0] = i;
            for (var k = 1; k <= b.Length; k++)
            {
                var above = row[k];
                row[k] = Math.Min(Math.Min(row[k], row[k - 1]) + 1, diagonal + (a[i - 1] == b[k - 1] ? 0 : 1));
                diagonal = above;
            }
        }
        return row[b.Length];
    }

    private static IEnumerable<string> SoundNames() =>
        !Directory.Exists(Sounds.Folder)
            ? []
            : Directory.GetFiles(Sounds.Folder, "*" + Sounds.Extension, SearchOption.AllDirectories)
                .Select(file => Path.ChangeExtension(Path.GetRelativePath(Sounds.Folder, file), null).Replace('\\', '/'))
                .Where(name => !name.Contains('~'))
                .Order(StringComparer.Ordinal);

    private static Exhibit SceneOf(string name) => name switch
    {
        "SceneMap1" => new MapExhibit(name, 1),
        "SceneMap2" => new MapExhibit(name, 2),
        "SceneDecorate1" => new DecorationExhibit(name, 1),
        "SceneDecorate2" => new DecorationExhibit(name, 2),
        "SceneGamePlay" => new LevelExhibit(name),
        _ => new SceneExhibit(name),
    };
}

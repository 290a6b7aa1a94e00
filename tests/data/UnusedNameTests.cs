using System.Text.Json;
using System.Text.RegularExpressions;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>
/// Something leads to whatever there is to see, to hear and to read: the code, a table or a layout names it, or has the words that its name is put
/// together from.
/// </summary>
public sealed partial class UnusedNameTests : DataFixture
{
    private static readonly string[] Levels = ["1", "2", "3"];

    [Fact]
    public void Something_leads_to_every_picture_figure_effect_sound_text_and_table()
    {
        var words = CodeReader.Texts(typeof(HeadlessGame), typeof(ConnectDB), typeof(GameServer.Server)).ToHashSet(StringComparer.Ordinal);
        words.UnionWith(GameAssemblies.Types().Where(static kind => kind.IsEnum).SelectMany(Enum.GetNames).SelectMany(static name => (string[])[name, name.ToLowerInvariant()]));
        words.UnionWith(Directory.GetFiles(ContentFolder.Path, "*.json", SearchOption.AllDirectories).Where(static file => Path.GetFileName(Path.GetDirectoryName(file)) != "texts").SelectMany(TextsIn));
        words.UnionWith(words.Select(NewLandmark.PictureOf).ToArray());
        var speller = new NameSpeller(words);
        var figures = Rigs.Names.ToArray();
        Check("picture", AnyContent.PictureNames);
        // Where each upgrade has a look of its own, the plain one only holds what they share.
        Check("figure", figures.Where(name => !figures.Contains(name + "_lv1")));
        Check("sound", Files("sounds").Select(static name => "Sounds/" + name.Split('~')[0]).Distinct());
        Check("text", English.Keys);
        Check("table", Files("tables"));
        using var effects = JsonDocument.Parse(ContentFolder.ReadText("fx/effects.json")!);
        Check("effect", effects.RootElement.EnumerateObject().Select(static effect => effect.Name));

        void Check(string kind, IEnumerable<string> names)
        {
            foreach (var name in names) Rule(speller.CanSpell(name), $"nothing leads to the {kind} {name}");
        }
    }

    private static IEnumerable<string> Files(string folder) => Directory.GetFiles(ContentFolder.File(folder)).Select(static file => Path.GetFileNameWithoutExtension(file)!);

    private static IEnumerable<string> TextsIn(string file)
    {
        using var document = JsonDocument.Parse(File.ReadAllText(file));
        return [.. TextsIn(document.RootElement)];
    }

    // Layouts name files, and write {n} for the level of an upgrade.
    private static IEnumerable<string> TextsIn(JsonElement value) => value.ValueKind switch
    {
        JsonValueKind.Object => value.EnumerateObject().SelectMany(static member => TextsIn(member.Value)),
        JsonValueKind.Array => value.EnumerateArray().SelectMany(TextsIn),
        JsonValueKind.String => Levels.Select(level => Ending().Replace(value.GetString()!, "").Replace("{n}", level, StringComparison.Ordinal)),
        _ => [],
    };

    [GeneratedRegex(@"\.(svg|json)$")]
    private static partial Regex Ending();
}

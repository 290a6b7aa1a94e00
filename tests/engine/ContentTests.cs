using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using System.Text.Json;
using SkiaSharp;
using Svg.Skia;
using Talmoria.ContentTool.Pictures;

namespace Talmoria.Engine.Tests;

public sealed class ContentTests : IDisposable
{
    private const uint Red = 0xFF0000FF;
    private const uint Blue = 0xFFFF0000;

    // Outline and shading as the pictures have them: every kind of step that filters use.
    private const string Solid = """
        <filter id="solid" filterUnits="userSpaceOnUse" x="-100" y="-100" width="2200" height="1300" color-interpolation-filters="sRGB">
        <feGaussianBlur in="SourceGraphic" stdDeviation="2.1" result="ib"/>
        <feComponentTransfer in="ib" result="ink"><feFuncR type="linear" slope="0.38" intercept=".09"/><feFuncG type="linear" slope="0.266" intercept=".02"/><feFuncB type="linear" slope="0.323" intercept=".05"/><feFuncA type="linear" slope="11" intercept="-.7"/></feComponentTransfer>
        <feGaussianBlur in="SourceAlpha" stdDeviation="6" result="b"/>
        <feOffset in="b" dx="-5.40" dy="-7.80" result="o"/>
        <feComposite in="SourceAlpha" in2="o" operator="out" result="m"/>
        <feFlood flood-color="#CB8796" result="f"/>
        <feComposite in="f" in2="m" operator="in" result="d"/>
        <feBlend in="d" in2="SourceGraphic" mode="multiply" result="g"/>
        <feOffset in="b" dx="4.80" dy="6.60" result="o2"/>
        <feComposite in="SourceAlpha" in2="o2" operator="out" result="m2"/>
        <feFlood flood-color="#FFF3CF" flood-opacity="0.9" result="f2"/>
        <feComposite in="f2" in2="m2" operator="in" result="l"/>
        <feBlend in="l" in2="g" mode="overlay" result="lit"/>
        <feMerge><feMergeNode in="ink"/><feMergeNode in="lit"/></feMerge>
        </filter>
        """;

    private readonly string root = Directory.CreateTempSubdirectory("talmoria-content").FullName;
    private readonly ConcurrentQueue<string> said = [];

    public ContentTests()
    {
        Write("_defs.svg", """
            <svg xmlns="http://www.w3.org/2000/svg"><defs>
            <linearGradient id="red"><stop stop-color="#f00"/></linearGradient><linearGradient id="blue"><stop stop-color="#00f"/></linearGradient>
            <filter id="soft"><feGaussianBlur stdDeviation="1"/></filter>
            </defs></svg>
            """);
        Write("bundles.json", """{ "bundles": { "first": ["food"], "second": ["people"] }, "shared": [], "partsOnly": ["people"], "scales": { "people": 2 } }""");
        Write("slices.json", """{ "food/panel": [4, 5, 6, 7] }""");
        Write("food/cherry.svg", Svg("""<rect x="4" y="8" width="10" height="6" fill="url(#red)"/>"""));
        Write("food/panel.svg", Svg("""<rect x="4" y="4" width="12" height="12" fill="#fff"/>"""));
        Write("people/shirt.svg", Svg("""<rect x="2" y="2" width="16" height="16" fill="url(#red)"/>"""));
        Write("people/_base.json", """{ "parts": { "body": { "svg": "people/shirt.svg", "pivot": [10, 10], "z": 1 }, "hat": { "parent": "body" } } }""");
        Write("people/anna.json", """{ "base": "people/_base.json", "swap": { "red": "blue" }, "parts": { "body": { "z": 2 }, "hat": null } }""");
        Write("people/bert.json", """{ "base": "people/_base.json" }""");
    }

    public void Dispose() => Directory.Delete(root, true);

    [Fact]
    public void PicturesReachTheAtlasTrimmedScaledAndWithTheirMaterials()
    {
        Assert.Equal(0, Build());
        var atlas = AtlasFile.Open(Path.Combine(root, "out", "first.atlas"));
        var cherry = Assert.Single(atlas.Pictures, picture => picture.Name == "food/cherry");
        Assert.Equal((20, 20, 3, 7, 12, 8), (cherry.FullWidth, cherry.FullHeight, cherry.OffsetX, cherry.OffsetY, cherry.Width, cherry.Height));
        Assert.Equal((0u, Red), (PixelOf(atlas, cherry, 0, 0), PixelOf(atlas, cherry, 1, 1)));
        // One pixel of the 12 x 8 that are stored is transparent on each side.
        Assert.Equal(
            [true, true, false, false, false],
            new Vector2[] { new(0.5f, 0.5f), new(0.1f, 0.85f), new(0.05f, 0.5f), new(0.5f, 0.1f), new(1.2f, 0.5f) }.Select(cherry.Taps.Contains));
        Assert.Equal(new Margins(4, 5, 6, 7), Assert.Single(atlas.Pictures, picture => picture.Name == "food/panel").Slice);

        var people = AtlasFile.Open(Path.Combine(root, "out", "second.atlas"));
        Assert.Equal(["people/anna/people/shirt", "people/shirt"], people.Pictures.Select(picture => picture.Name));
        Assert.All(people.Pictures, picture => Assert.Equal((2f, 40), (picture.Scale, picture.FullWidth)));
        Assert.Equal([Blue, Red], people.Pictures.Select(picture => PixelOf(people, picture, picture.Width / 2, picture.Height / 2)));
    }

    [Fact]
    public void FiltersGiveWhatTheRendererGives()
    {
        // Wide pictures are drawn without finer detail, so that both drawings can be compared pixel by pixel.
        const string Start = """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1100 120" width="1100" height="120">""";
        const string Shapes = """
            <path d="M30 30H400V90H90Z" fill="#c33" filter="url(#solid)"/>
            <g transform="translate(900 60) rotate(90) scale(-.8 .8)"><circle r="40" fill="#fc3" opacity=".7" filter="url(#solid)"/></g></svg>
            """;
        Write("_defs.svg", $"""<svg xmlns="http://www.w3.org/2000/svg"><defs>{Solid}</defs></svg>""");
        Write("people/anna.json", "{ \"parts\": {} }");
        Write("people/bert.json", "{ \"parts\": {} }");
        Write("food/cherry.svg", Start + Shapes);
        Assert.Equal(0, Build());
        var atlas = AtlasFile.Open(Path.Combine(root, "out", "first.atlas"));
        var picture = Assert.Single(atlas.Pictures, picture => picture.Name == "food/cherry");

        using var svg = new SKSvg();
        svg.FromSvg($"{Start}<defs>{Solid}</defs>{Shapes}");
        using var bitmap = new SKBitmap(new SKImageInfo(1100, 120, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        canvas.DrawPicture(svg.Picture);
        var expected = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        var page = atlas.ReadPage(picture.Page);
        var differences = new List<int>();
        for (var y = 0; y < picture.Height; y++)
        {
            for (var x = 0; x < picture.Width; x++)
            {
                var (mine, other) = (page[((picture.Y + y) * atlas.Pages[picture.Page].Width) + picture.X + x], expected[((picture.OffsetY + y) * 1100) + picture.OffsetX + x]);
                for (var shift = 0; shift < 32; shift += 8) differences.Add(Math.Abs((int)((mine >> shift) & 255) - (int)((other >> shift) & 255)));
            }
        }
        Assert.InRange(differences.Average(), 0, 1);
        Assert.InRange(differences.Count(difference => difference > 20) / (double)differences.Count, 0, .001);
    }

    [Fact]
    public void RigsAreMergedWithTheirBases()
    {
        Assert.Equal(0, Build());
        using var rigs = JsonDocument.Parse(File.ReadAllText(Path.Combine(root, "out", "second.rigs.json")));
        Assert.Equal(
            """{"people/anna":{"parts":{"body":{"svg":"people/anna/people/shirt","pivot":[10,10],"z":2}}},"people/bert":{"parts":{"body":{"svg":"people/shirt","pivot":[10,10],"z":1},"hat":{"parent":"body"}}}}""",
            JsonSerializer.Serialize(rigs));
    }

    [Fact]
    public void AFigureWaitsInItsOwnPoseAndGesturesStartAndEndThere()
    {
        Write("people/_waving.json", """
            { "parts": { "arm": { "rot": 10 }, "head": {} }, "animations": {
              "idle": { "length": 2, "loop": true, "tracks": { "arm": [{ "t": 0, "rot": -1 }, { "t": 1, "rot": 1 }] } },
              "walk": { "length": 2, "loop": true, "tracks": { "arm": [{ "t": 0, "rot": 5 }] } },
              "order": { "length": 1, "tracks": { "arm": [{ "t": 0, "rot": 0 }, { "t": 0.5, "rot": 80 }, { "t": 1, "rot": 0 }] } } } }
            """);
        Write("people/carl.json", """{ "base": "people/_waving.json", "pose": { "arm": 40, "head": 3 } }""");
        Assert.Equal(0, Build());
        using var rigs = JsonDocument.Parse(File.ReadAllText(Path.Combine(root, "out", "second.rigs.json")));
        var animations = rigs.RootElement.GetProperty("people/carl").GetProperty("animations");
        Assert.Equal([29, 31], Angles("idle", "arm"));
        Assert.Equal([5], Angles("walk", "arm"));
        Assert.Equal([30, 80, 30], Angles("order", "arm"));
        Assert.Equal([3], Angles("order", "head"));

        IEnumerable<float> Angles(string animation, string part) => animations.GetProperty(animation)
            .GetProperty("tracks")
            .GetProperty(part)
            .EnumerateArray()
            .Select(static key => key.GetProperty("rot").GetSingle());
    }

    [Fact]
    public void OnlyWhatChangedIsBuiltAgain()
    {
        Assert.Equal(0, Build());
        said.Clear();
        Assert.Equal(0, Build());
        Assert.Empty(said);
        Write("food/cherry.svg", Svg("""<rect x="4" y="8" width="10" height="6" fill="url(#blue)"/>"""));
        Assert.Equal(0, Build());
        Assert.Equal(["picture 1 of 1", "atlas first"], said);
        File.Delete(Path.Combine(root, "art", "people", "bert.json"));
        File.Delete(Path.Combine(root, "art", "people", "anna.json"));
        Assert.Equal(0, Build());
        Assert.Equal(["first.atlas"], Directory.GetFiles(Path.Combine(root, "out")).Select(Path.GetFileName));
    }

    [Theory]
    [InlineData("food/bad.svg", """<rect x="4" y="4" width="9" height="9" fill="url(#plaid)"/>""", "no material or filter \"plaid\"")]
    [InlineData("food/bad.svg", """<rect x="4" y="4" width="19" height="9" fill="#000"/>""", "cut off at the right")]
    [InlineData("food/bad.svg", """<g filter="url(#soft)"><rect x="4" y="4" width="9" height="9" filter="url(#soft)"/></g>""", "ignored")]
    [InlineData("food/bad.svg", "<rect", "food/bad.svg")]
    [InlineData("people/bad.json", """{ "parts": { "body": { "svg": "people/coat.svg" } } }""", "no picture \"people/coat.svg\"")]
    [InlineData("people/bad.json", """{ "parts": { "body": { "parent": "head" } } }""", "parent \"head\"")]
    [InlineData("people/bad.json", """{ "parts": { "body": { "svg": "food/cherry.svg" } } }""", "bundle \"first\"")]
    [InlineData("people/bad.json", """{ "parts": {}, "animations": { "walk": { "tracks": { "leg": [] } } } }""", "\"leg\"")]
    [InlineData("people/bad.json", """{ "parts": {}, "pose": { "leg": 3 } }""", "the pose turns \"leg\"")]
    [InlineData("people/bad.json", """{ "parts": """, "people/bad.json")]
    [InlineData("_defs.svg", "<rect", "_defs.svg")]
    [InlineData("elsewhere/fine.svg", "", "no bundle takes \"elsewhere/fine\"")]
    public void AFaultStopsTheBuildAndNamesTheFile(string file, string content, string fault)
    {
        Write(file, file.EndsWith(".svg", StringComparison.Ordinal) ? Svg(content) : content);
        Assert.Equal(1, Build());
        Assert.Contains(said, line => line.Contains(": error: ") && line.Contains(fault) && (line.Contains(file) || line.Contains("bundles.json")));
    }

    [Fact]
    public void ADamagedAtlasIsRefused()
    {
        Assert.Equal(0, Build());
        var path = Path.Combine(root, "out", "first.atlas");
        var bytes = File.ReadAllBytes(path);
        File.WriteAllBytes(path, bytes[..^10]);
        Assert.Throws<InvalidDataException>(() => AtlasFile.Open(path).ReadPage(0));
        File.WriteAllBytes(path, bytes[..30]);
        Assert.Throws<InvalidDataException>(() => AtlasFile.Open(path));
        File.WriteAllBytes(path, new byte[100]);
        Assert.Throws<InvalidDataException>(() => AtlasFile.Open(path));

        var (random, refused) = (new Random(1), 0);
        for (var i = 0; i < 500; i++)
        {
            var damaged = bytes.ToArray();
            damaged[random.Next(4, 120)] = (byte)random.Next(256);
            File.WriteAllBytes(path, damaged);
            try
            {
                AtlasFile.Open(path);
            }
            catch (InvalidDataException)
            {
                refused++;
            }
        }
        Assert.InRange(refused, 100, 500);
    }

    [Fact]
    public void TheContentFolderIsBesideTheProgramOrInAFolderAbove()
    {
        var program = Directory.CreateDirectory(Path.Combine(root, "game", "bin")).FullName;
        var built = Directory.CreateDirectory(Path.Combine(root, "artifacts", "content")).FullName;
        Assert.Equal(built, ContentFolder.Find(program));
        var beside = Directory.CreateDirectory(Path.Combine(program, "content")).FullName;
        Assert.Equal(beside, ContentFolder.Find(program));
    }

    private static string Svg(string shapes) => $"""<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 20 20" width="20" height="20">{shapes}</svg>""";

    private static uint PixelOf(AtlasFile atlas, AtlasPicture picture, int x, int y) =>
        atlas.ReadPage(picture.Page)[((picture.Y + y) * atlas.Pages[picture.Page].Width) + picture.X + x];

    private int Build() => PictureBuild.Build(Path.Combine(root, "art"), Path.Combine(root, "cache"), Path.Combine(root, "out"), said.Enqueue);

    private void Write(string file, string content)
    {
        var path = Path.Combine(root, "art", file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, content);
    }
}

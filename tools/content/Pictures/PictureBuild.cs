using System.Collections.Concurrent;
using System.Text.Json;
using System.Text.Json.Nodes;
using Talmoria.ContentTool.Pictures.Drawing;

namespace Talmoria.ContentTool.Pictures;

/// <summary>Turns the art folder into atlases, rigs and data files.</summary>
public sealed class PictureBuild
{
    private const string SlicesFile = "slices.json";

    private readonly string artFolder;
    private readonly OutputFolder output;
    private readonly PictureCache cache;
    private readonly Definitions definitions;
    private readonly PictureSources sources;
    private readonly BundleTable bundles;
    private readonly Dictionary<string, float[]> slices;
    private readonly Dictionary<string, PictureOrder> orders = [];

    private PictureBuild(string artFolder, string cacheFolder, string outputFolder)
    {
        this.artFolder = artFolder;
        output = new OutputFolder(outputFolder);
        cache = new PictureCache(cacheFolder);
        definitions = new Definitions(artFolder);
        sources = new PictureSources(artFolder);
        bundles = BundleTable.Read(artFolder);
        slices = JsonFile.Read(artFolder, SlicesFile).ToDictionary(pair => pair.Key, pair => pair.Value.Deserialize<float[]>() is { Length: 4 } margins
            ? margins
            : throw new ContentException(SlicesFile, $"\"{pair.Key}\" needs four numbers"));
        if (slices.Keys.FirstOrDefault(name => !sources.Names.Contains(name)) is { } missing) throw new ContentException(SlicesFile, $"there is no picture \"{missing}\"");
    }

    /// <summary>Builds what has changed. Progress and faults are told line by line; the number of faults is returned.</summary>
    public static int Build(string artFolder, string cacheFolder, string outputFolder, Action<string> say)
    {
        try
        {
            var build = new PictureBuild(artFolder, cacheFolder, outputFolder);
            foreach (var name in build.sources.Names.Where(name => !build.bundles.IsPartOnly(name))) build.Order(name, name, build.sources.TextOf(name));
            build.WriteData();
            return build.WritePictures(say);
        }
        catch (ContentException fault)
        {
            say(fault.Message);
            return 1;
        }
    }

    private void Order(string name, string source, string text) =>
        orders.TryAdd(name, new PictureOrder(name, bundles.BundleOf(name), source + ".svg", text, bundles.ScaleOf(source), slices.GetValueOrDefault(source)));

    private void WriteData()
    {
        var files = Directory.EnumerateFiles(artFolder, "*.json", SearchOption.AllDirectories)
            .Select(path => Path.GetRelativePath(artFolder, path).Replace('\\', '/'))
            .Where(file => !Path.GetFileName(file).StartsWith('_') && file is not (BundleTable.FileName or SlicesFile))
            .Order(StringComparer.Ordinal)
            .Select(file => (Name: file, Data: JsonFile.Read(artFolder, file)))
            .ToLookup(file => RigReader.IsRig(file.Data));
        var reader = new RigReader(artFolder);
        var rigs = files[true].Select(file => reader.Read(file.Name)).ToList();
        foreach (var rig in rigs) NamePictures(rig);
        foreach (var bundle in rigs.GroupBy(rig => bundles.BundleOf(rig.Name)))
        {
            WriteJson(bundle.Key + ".rigs.json", new JsonObject(bundle.Select(rig => KeyValuePair.Create(rig.Name, (JsonNode?)rig.Data))));
        }
        var data = new DataFiles(sources.Names, rigs.Select(rig => rig.Name).ToHashSet());
        foreach (var file in files[false]) WriteJson(file.Name, data.Rewrite(file.Name, file.Data));
    }

    // A part whose materials the rig exchanges becomes a picture of its own.
    private void NamePictures(Rig rig)
    {
        rig.Data.Remove("note");
        var home = bundles.BundleOf(rig.Name);
        foreach (var user in rig.PictureUsers())
        {
            if ((string?)user["svg"] is not { Length: > 0 } path) continue;
            var source = Path.ChangeExtension(path, null);
            if (!sources.Names.Contains(source)) throw new ContentException(rig.File, $"there is no picture \"{path}\"");
            var (plain, text) = (sources.TextOf(source), sources.TextOf(source, rig.Swap));
            var name = text == plain ? source : $"{rig.Name}/{source}";
            Order(name, source, text);
            if (orders[name].Bundle is var bundle && bundle != home && !bundles.IsShared(bundle))
            {
                throw new ContentException(rig.File, $"\"{path}\" belongs to the bundle \"{bundle}\", which may not be loaded");
            }
            user["svg"] = name;
        }
    }

    private int WritePictures(Action<string> say)
    {
        var pictures = orders.Values.AsParallel()
            .Select(order => (Order: order, Key: PictureCache.KeyOf(order, definitions)))
            .OrderBy(picture => picture.Order.Name, StringComparer.Ordinal)
            .ToList();
        var missing = pictures.DistinctBy(picture => picture.Key).Where(picture => !cache.Contains(picture.Key)).OrderByDescending(picture => picture.Order.Text.Length).ToList();
        var (done, faults) = (0, 0);
        // Without a limit more and more threads would each hold a drawing in memory.
        var oneForEachCore = new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount };
        Parallel.ForEach(Partitioner.Create(missing, EnumerablePartitionerOptions.NoBuffering), oneForEachCore, picture =>
        {
            try
            {
                cache.Write(picture.Key, Draw(picture.Order));
                say($"picture {Interlocked.Increment(ref done)} of {missing.Count}");
            }
            catch (ContentException fault)
            {
                Interlocked.Increment(ref faults);
                say(fault.Message);
            }
        });
        if (faults > 0) return faults;
        if (missing.Count > 0) cache.Tidy(pictures.Select(picture => picture.Key).Distinct());
        WriteAtlases(pictures, say);
        output.Close();
        return 0;
    }

    private TrimmedRaster Draw(PictureOrder order)
    {
        var picture = Rasterizer.Draw(order.File, PictureText.Complete(order.File, order.Text, definitions), order.Scale);
        if (EdgeCheck.FindCut(order.File, picture, order.Scale) is { } fault) throw new ContentException(order.File, fault);
        return order.Slice == null ? TrimmedRaster.Trim(picture) : TrimmedRaster.Whole(picture);
    }

    private void WriteAtlases(IReadOnlyList<(PictureOrder Order, string Key)> pictures, Action<string> say)
    {
        foreach (var bundle in pictures.GroupBy(picture => picture.Order.Bundle))
        {
            var source = string.Join('\n', bundle.Select(picture => $"{picture.Order.Name} {picture.Key} {string.Join(',', picture.Order.Slice ?? [])}"));
            output.Write(bundle.Key + ".atlas", source, path =>
            {
                say($"atlas {bundle.Key}");
                AtlasWriter.Write(path, [.. bundle], cache.Read);
            });
        }
    }

    private void WriteJson(string file, JsonObject data)
    {
        var text = data.ToJsonString();
        output.Write(file, text, path => File.WriteAllText(path, text));
    }
}

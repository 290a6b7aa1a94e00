using System.Collections.Concurrent;
using System.Text.RegularExpressions;

namespace Talmoria.ContentTool.Pictures;

/// <summary>The SVG files of the art folder by name, the path without extension. Files that start with "_" are no pictures.</summary>
internal sealed partial class PictureSources(string artFolder)
{
    private readonly ConcurrentDictionary<string, string> texts = new();

    public IReadOnlySet<string> Names { get; } = Directory.EnumerateFiles(artFolder, "*.svg", SearchOption.AllDirectories)
        .Where(path => !Path.GetFileName(path).StartsWith('_'))
        .Select(path => Path.ChangeExtension(Path.GetRelativePath(artFolder, path), null).Replace('\\', '/'))
        .ToHashSet(StringComparer.Ordinal);

    public string TextOf(string name) => texts.GetOrAdd(name, key => File.ReadAllText(Path.Combine(artFolder, key + ".svg")));

    /// <summary>The drawing with some materials exchanged for others, each in all its forms.</summary>
    public string TextOf(string name, IReadOnlyDictionary<string, string> swap) => swap.Count == 0
        ? TextOf(name)
        : Material().Replace(TextOf(name), match => swap.TryGetValue(match.Groups[1].Value, out var other) ? $"url(#{other}{match.Groups[2].Value})" : match.Value);

    [GeneratedRegex(@"url\(#([a-z0-9]+)(-r|-lo|-hi|-flat)?\)")]
    private static partial Regex Material();
}

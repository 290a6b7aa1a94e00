using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

namespace Talmoria.ContentTool.Pictures;

/// <summary>The gradients and filters that all pictures share.</summary>
internal sealed partial class Definitions
{
    public const string FileName = "_defs.svg";

    private readonly Dictionary<string, (XElement Element, string Text, string[] Uses)> known = [];

    public Definitions(string artFolder)
    {
        foreach (var element in Read(artFolder).Elements().Where(element => element.Name.LocalName == "defs").Elements())
        {
            var text = element.ToString(SaveOptions.DisableFormatting);
            var id = (string?)element.Attribute("id") ?? throw new ContentException(FileName, $"<{element.Name.LocalName}> needs an id");
            if (!known.TryAdd(id, (element, text, [.. NamesIn(text)]))) throw new ContentException(FileName, $"\"{id}\" is defined twice");
        }
    }

    public XElement? Find(string id) => known.TryGetValue(id, out var found) ? found.Element : null;

    /// <summary>The shared definitions that a text needs, in a fixed order.</summary>
    public IReadOnlyCollection<string> UsedBy(string text)
    {
        var used = new SortedSet<string>(StringComparer.Ordinal);
        var open = new Stack<string>(NamesIn(text));
        while (open.TryPop(out var id))
        {
            if (!known.TryGetValue(id, out var definition) || !used.Add(id)) continue;
            foreach (var next in definition.Uses) open.Push(next);
        }
        return used;
    }

    public string TextOf(string id) => known[id].Text;

    private static XElement Read(string artFolder)
    {
        try
        {
            return XDocument.Load(Path.Combine(artFolder, FileName)).Root!;
        }
        catch (Exception exception) when (exception is XmlException or IOException)
        {
            throw new ContentException(FileName, exception.Message);
        }
    }

    /// <summary>The names that a text refers to.</summary>
    public static IEnumerable<string> NamesIn(string text) => Reference().Matches(text).Select(match => match.Groups[1].Value).Distinct();

    [GeneratedRegex("""(?:url\(#|href="#)([^")]+)""")]
    private static partial Regex Reference();
}

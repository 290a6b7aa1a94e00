using System.Globalization;
using System.Xml;
using System.Xml.Linq;

namespace Talmoria.ContentTool.Pictures.Drawing;

/// <summary>Completes the SVG text of a picture with the shared definitions, and finds what the renderer can't draw.</summary>
internal static class PictureText
{
    /// <summary>
    /// Inserts the definitions that the picture refers to. Every filtered shape gets a filter of its own whose region fits the shape:
    /// faster than one large region for all, and the renderer, which remembers filters by region, can't mix up two shapes of equal size.
    /// </summary>
    public static string Complete(string file, string text, Definitions shared)
    {
        XElement svg;
        try
        {
            svg = XDocument.Parse(text).Root!;
        }
        catch (XmlException exception)
        {
            throw new ContentException(file, exception.Message);
        }
        var space = svg.Name.Namespace;
        Check(file, svg);
        var own = svg.Descendants()
            .Where(element => element.Attribute("id") != null)
            .GroupBy(element => (string)element.Attribute("id")!)
            .ToDictionary(group => group.Key, group => group.First());
        var added = new XElement(space + "defs");
        foreach (var id in shared.UsedBy(text).Where(id => !own.ContainsKey(id))) added.Add(Copy(shared.Find(id)!, space));
        foreach (var id in Definitions.NamesIn(text))
        {
            if (!own.ContainsKey(id) && shared.Find(id) == null) throw new ContentException(file, $"there is no material or filter \"{id}\"");
        }
        FitFilters(svg, own, shared, added);
        svg.AddFirst(added);
        return svg.ToString(SaveOptions.DisableFormatting);
    }

    private static void FitFilters(XElement svg, Dictionary<string, XElement> own, Definitions shared, XElement added)
    {
        var count = 0;
        foreach (var shape in svg.Descendants().Where(element => element.Attribute("filter") != null).ToArray())
        {
            if (Definitions.NamesIn((string)shape.Attribute("filter")!).FirstOrDefault() is not { } id || ShapeBounds.Of(shape) is not { } region) continue;
            var filter = Copy(own.GetValueOrDefault(id) ?? shared.Find(id)!, svg.Name.Namespace);
            var reach = filter.Descendants().Select(Reach).Append(2).Max();
            region.Inflate(reach, reach);
            var name = $"{id}.{count++}";
            filter.SetAttributeValue("id", name);
            filter.SetAttributeValue("filterUnits", "userSpaceOnUse");
            filter.SetAttributeValue("x", region.Left);
            filter.SetAttributeValue("y", region.Top);
            filter.SetAttributeValue("width", region.Width);
            filter.SetAttributeValue("height", region.Height);
            added.Add(filter);
            shape.SetAttributeValue("filter", $"url(#{name})");
        }
    }

    // How far a filter step can carry colour.
    private static float Reach(XElement step)
    {
        var shift = Math.Max(Math.Abs(ShapeBounds.Number(step, "dx")), Math.Abs(ShapeBounds.Number(step, "dy")));
        return (3 * ShapeBounds.Number(step, "stdDeviation")) + shift + (2 * ShapeBounds.Number(step, "radius")) + 2;
    }

    private static XElement Copy(XElement element, XNamespace space)
    {
        var copy = new XElement(element);
        foreach (var part in copy.DescendantsAndSelf()) part.Name = space + part.Name.LocalName;
        return copy;
    }

    private static void Check(string file, XElement svg)
    {
        if (svg.Attribute("viewBox") == null || svg.Attribute("width") == null || svg.Attribute("height") == null)
        {
            throw new ContentException(file, "needs viewBox, width and height");
        }
        foreach (var element in svg.Descendants())
        {
            var name = element.Name.LocalName;
            if (name is "text" or "image" or "feColorMatrix" or "feTurbulence") throw new ContentException(file, $"<{name}> can't be drawn");
            if (element.Attribute("filter") is { } filter && element.Ancestors().Any(above => above.Attribute("filter") != null))
            {
                throw new ContentException(file, string.Create(CultureInfo.InvariantCulture, $"{filter} stands inside a filtered group, where it is ignored"));
            }
        }
    }
}

using System.Globalization;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using SkiaSharp;

namespace Talmoria.ContentTool.Pictures.Drawing;

/// <summary>What an SVG element covers in its own coordinates, strokes included.</summary>
internal static partial class ShapeBounds
{
    /// <summary>The bounds of an element, or null where they can't be told from its attributes.</summary>
    public static SKRect? Of(XElement element) => Of(element, SKMatrix.Identity, true, false);

    public static float Number(XElement element, string attribute, float rest = 0) =>
        float.TryParse(((string?)element.Attribute(attribute))?.TrimEnd('p', 'x'), CultureInfo.InvariantCulture, out var value) ? value : rest;

    private static SKRect? Of(XElement element, SKMatrix matrix, bool isTop, bool hasStroke)
    {
        if (!isTop && (string?)element.Attribute("transform") is { } transform)
        {
            if (Transform(transform) is not { } own) return null;
            matrix = matrix.PreConcat(own);
        }
        if ((string?)element.Attribute("stroke") is { } stroke) hasStroke = stroke != "none";
        if (element.Name.LocalName == "g") return OfGroup(element, matrix, hasStroke);
        if (Shape(element) is not { } bounds) return null;
        if (hasStroke)
        {
            var width = element.AncestorsAndSelf().Select(above => Number(above, "stroke-width", -1)).FirstOrDefault(width => width >= 0, 1);
            bounds.Inflate(width, width);
        }
        return matrix.MapRect(bounds);
    }

    private static SKRect? OfGroup(XElement group, SKMatrix matrix, bool hasStroke)
    {
        SKRect? all = null;
        foreach (var child in group.Elements().Where(child => child.Name.LocalName is not ("defs" or "title" or "desc" or "clipPath" or "mask")))
        {
            if (Of(child, matrix, false, hasStroke) is not { } bounds) return null;
            all = all is { } before ? SKRect.Union(before, bounds) : bounds;
        }
        return all;
    }

    private static SKRect? Shape(XElement element)
    {
        float N(string attribute) => Number(element, attribute);
        switch (element.Name.LocalName)
        {
            case "path":
                using (var path = SKPath.ParseSvgPathData((string?)element.Attribute("d") ?? "")) return path?.Bounds;
            case "rect":
                return SKRect.Create(N("x"), N("y"), N("width"), N("height"));
            case "circle":
                return new SKRect(N("cx") - N("r"), N("cy") - N("r"), N("cx") + N("r"), N("cy") + N("r"));
            case "ellipse":
                return new SKRect(N("cx") - N("rx"), N("cy") - N("ry"), N("cx") + N("rx"), N("cy") + N("ry"));
            case "line":
                return new SKRect(N("x1"), N("y1"), N("x2"), N("y2")).Standardized;
            default:
                return null;
        }
    }

    private static SKMatrix? Transform(string text)
    {
        var matrix = SKMatrix.Identity;
        foreach (Match step in Function().Matches(text))
        {
            var v = Value().Matches(step.Groups[2].Value).Select(value => float.Parse(value.Value, CultureInfo.InvariantCulture)).ToArray();
            SKMatrix? next = (step.Groups[1].Value, v.Length) switch
            {
                ("translate", 1) => SKMatrix.CreateTranslation(v[0], 0),
                ("translate", 2) => SKMatrix.CreateTranslation(v[0], v[1]),
                ("scale", 1) => SKMatrix.CreateScale(v[0], v[0]),
                ("scale", 2) => SKMatrix.CreateScale(v[0], v[1]),
                ("rotate", 1) => SKMatrix.CreateRotationDegrees(v[0]),
                ("rotate", 3) => SKMatrix.CreateRotationDegrees(v[0], v[1], v[2]),
                ("matrix", 6) => new SKMatrix(v[0], v[2], v[4], v[1], v[3], v[5], 0, 0, 1),
                _ => null,
            };
            if (next == null) return null;
            matrix = matrix.PreConcat(next.Value);
        }
        return matrix;
    }

    [GeneratedRegex(@"(\w+)\s*\(([^)]*)\)")]
    private static partial Regex Function();

    [GeneratedRegex(@"-?(?:\d+\.?\d*|\.\d+)(?:e-?\d+)?")]
    private static partial Regex Value();
}

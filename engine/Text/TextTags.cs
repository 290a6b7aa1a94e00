/*
 * Reads one tag at a time and keeps the looks in force on a stack that belongs to the caller. An
 * opening tag pushes a changed copy of the top look, and a closing tag pops it. Read returns how
 * many characters to skip, or 0 with the stack untouched for anything it does not understand. The
 * stack must already hold a base look, since Read peeks at it.
 */
using System.Globalization;

namespace Talmoria.Engine;

/// <summary>Reads the tags inside of texts.</summary>
internal static class TextTags
{
    private static readonly Dictionary<string, Color> Names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["white"] = Color.White,
        ["black"] = Color.Black,
        ["grey"] = Color.Parse("#808080"),
        ["gray"] = Color.Parse("#808080"),
        ["red"] = Color.Parse("#FF4A3D"),
        ["orange"] = Color.Parse("#FF9022"),
        ["yellow"] = Color.Parse("#FFE14D"),
        ["green"] = Color.Parse("#66CB2E"),
        ["cyan"] = Color.Parse("#55D3BD"),
        ["blue"] = Color.Parse("#2FA4F5"),
        ["purple"] = Color.Parse("#A466EC"),
        ["magenta"] = Color.Parse("#FF86AE"),
        ["brown"] = Color.Parse("#8D4A29"),
    };

    private static readonly Dictionary<string, Color>.AlternateLookup<ReadOnlySpan<char>> ByName = Names.GetAlternateLookup<ReadOnlySpan<char>>();

    /// <summary>Reads the tag at the start of a text and changes the look by it; 0 when there is none, else its length.</summary>
    public static int Read(ReadOnlySpan<char> text, Stack<TextLook> looks)
    {
        var end = text.IndexOf('>');
        // Covers a missing '>' (-1) and an empty "<>" (1), so tag[0] exists below. The first
        // character itself is not checked.
        if (end < 2) return 0;
        var tag = text[1..end];
        if (tag[0] == '/')
        {
            // The closing name is not matched with the opening one: the newest look goes. The last
            // look stays, so a surplus closing tag returns 0.
            if (tag[1..] is not ("color" or "size" or "b") || looks.Count < 2) return 0;
            looks.Pop();
            return end + 1;
        }
        var look = looks.Peek();
        var cut = tag.IndexOf('=');
        var value = cut < 0 ? default : tag[(cut + 1)..].Trim('"');
        switch (cut < 0 ? tag : tag[..cut])
        {
            case "b": look = look with { Heavy = true }; break;
            case "color" when value.StartsWith('#'): look = look with { Color = Color.Parse(value.ToString()) }; break;
            case "color" when ByName.TryGetValue(value, out var color): look = look with { Color = color }; break;
            // "size=150%" sets Scale to 1.5 and keeps Size, while "size=40" sets Size and keeps
            // Scale.
            case "size" when value.EndsWith('%') && Number(value[..^1], out var percent): look = look with { Scale = percent / 100 }; break;
            case "size" when Number(value, out var size): look = look with { Size = size }; break;
            default: return 0;
        }
        looks.Push(look);
        return end + 1;
    }

    /// <summary>
    /// The invariant culture reads "1.5" alike on every machine. The range also refuses NaN.
    /// </summary>
    private static bool Number(ReadOnlySpan<char> text, out float number) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number) && number is > 0 and < 1000;
}

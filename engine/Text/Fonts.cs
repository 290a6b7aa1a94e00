using System.Globalization;
using System.Text;
using SkiaSharp;

namespace Talmoria.Engine;

/// <summary>Finds a font for every letter: the shipped ones first, then those of the system.</summary>
internal static class Fonts
{
    private const int HeavyWeight = 800;
    private const int BoldWeight = 700;

    // Families of the usual systems, the best first.
    private static readonly string[] ThaiFamilies = ["Noto Sans Thai", "Leelawadee UI", "Thonburi"];
    private static readonly string[] KoreanFamilies = ["Noto Sans CJK KR", "Noto Sans KR", "Malgun Gothic", "Apple SD Gothic Neo"];
    private static readonly string[] JapaneseFamilies = ["Noto Sans CJK JP", "Noto Sans JP", "Yu Gothic UI", "Meiryo", "Hiragino Sans"];
    private static readonly string[] ChineseFamilies = ["Noto Sans CJK SC", "Noto Sans SC", "Microsoft YaHei UI", "Microsoft YaHei", "PingFang SC"];

    private static readonly string[] EmojiFamilies = ["Noto Color Emoji", "Segoe UI Emoji", "Apple Color Emoji"];

    private static readonly FontFace Heavy = Load(Path.Combine(ContentFolder.Path, "letters", "talmoria.ttf"));
    private static readonly FontFace Bold = Load(Path.Combine(AppContext.BaseDirectory, "fonts", "OpenSans-Bold.ttf"));
    private static readonly Lazy<SKFontManager> System = new(() => SKFontManager.Default);
    private static readonly Dictionary<(string Family, bool Heavy), FontFace?> Families = [];
    private static readonly Dictionary<(int Letter, bool Heavy, string? Language), FontFace?> Found = [];

    /// <summary>Height of capital letters as a fraction of the letter size.</summary>
    public const float CapHeight = 0.714f;

    public static FontFace Main(bool heavy) => heavy ? Heavy : Bold;

    /// <summary>The font for a letter that follows one of another font.</summary>
    public static FontFace For(Rune letter, FontFace? before, bool heavy)
    {
        var main = Main(heavy);
        if (before != null && StaysWithNeighbour(letter) && (IsUnseen(letter) || before.Has(letter.Value))) return before;
        if (IsUnseen(letter) || main.Has(letter.Value)) return main;
        if (Bold.Has(letter.Value)) return Bold;
        var key = (letter.Value, heavy, TextStyles.Language);
        if (!Found.TryGetValue(key, out var face))
        {
            face = Search(letter.Value, heavy);
            Found[key] = face;
            if (face == null) Log.WarningOnce($"no font has the letter U+{letter.Value:X4}");
        }
        return face ?? main;
    }

    /// <summary>Whether there is a letter for everything in a text.</summary>
    public static bool CanWrite(string text) => text.EnumerateRunes().All(static letter => For(letter, null, true).Has(letter.Value) || IsUnseen(letter));

    // Loading the list of the system's fonts takes a while; it is ready by the time a text needs it.
    [OnGameStart]
    private static void Prepare()
    {
        if (!System.IsValueCreated) Task.Run(() => System.Value);
    }

    private static bool IsUnseen(Rune letter) =>
        letter.Value < ' ' || letter.Value == 0xA0 || Rune.GetUnicodeCategory(letter) is UnicodeCategory.Format or UnicodeCategory.Control
            || letter.Value is >= 0xFE00 and <= 0xFE0F;

    private static bool StaysWithNeighbour(Rune letter) =>
        IsUnseen(letter)
        || Rune.GetUnicodeCategory(letter) is UnicodeCategory.NonSpacingMark or UnicodeCategory.SpacingCombiningMark or UnicodeCategory.EnclosingMark or UnicodeCategory.SpaceSeparator;

    private static FontFace? Search(int letter, bool heavy)
    {
        foreach (var family in FamiliesFor(letter))
        {
            if (Family(family, heavy) is { } face && face.Has(letter)) return face;
        }
        // This build of the drawing library can't look a letter up, so every family is asked.
        var manager = System.Value;
        foreach (var family in manager.FontFamilies)
        {
            using var typeface = manager.MatchFamily(family, StyleFor(heavy));
            if (typeface == null) continue;
            using var font = new SKFont(typeface);
            if (font.ContainsGlyph(letter) && Family(family, heavy) is { } face && face.HasOutline(letter)) return face;
        }
        return null;
    }

    private static IEnumerable<string> FamiliesFor(int letter) => letter switch
    {
        >= 0x0E00 and <= 0x0E7F => ThaiFamilies,
        >= 0x1100 and <= 0x11FF or >= 0x3130 and <= 0x318F or >= 0xAC00 and <= 0xD7AF => KoreanFamilies,
        >= 0x3040 and <= 0x30FF => JapaneseFamilies,
        >= 0x2E80 and <= 0x9FFF or >= 0xF900 and <= 0xFAFF or >= 0xFF00 and <= 0xFFEF or >= 0x20000 and <= 0x3FFFF => TextStyles.Language switch
        {
            "Japanese" => [.. JapaneseFamilies, .. ChineseFamilies],
            "Korean" => [.. KoreanFamilies, .. ChineseFamilies],
            _ => [.. ChineseFamilies, .. JapaneseFamilies],
        },
        >= 0x2600 and <= 0x27BF or >= 0x1F000 and <= 0x1FAFF => EmojiFamilies,
        _ => [],
    };

    private static FontFace? Family(string name, bool heavy)
    {
        if (Families.TryGetValue((name, heavy), out var face)) return face;
        var typeface = System.Value.MatchFamily(name, StyleFor(heavy));
        if (typeface != null && typeface.FamilyName == name) face = new FontFace(typeface);
        return Families[(name, heavy)] = face;
    }

    private static SKFontStyle StyleFor(bool heavy) => new(heavy ? HeavyWeight : BoldWeight, (int)SKFontStyleWidth.Normal, SKFontStyleSlant.Upright);

    private static FontFace Load(string path)
    {
        if (SKTypeface.FromFile(path) is { } typeface) return new FontFace(typeface);
        Log.Error($"there is no font {path}");
        return new FontFace(SKTypeface.Default);
    }
}

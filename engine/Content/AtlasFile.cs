using System.IO.Compression;
using System.Runtime.InteropServices;

namespace Talmoria.Engine;

/// <summary>A file of pictures packed into pages. Opening reads only the list; pages can be read by several threads at once.</summary>
public sealed class AtlasFile
{
    // The first number of every atlas file; changes with the format.
    private const int Signature = 0x32_41_4C_54;

    private const int LongestSide = 4096;

    private readonly string path;

    private AtlasFile(string path, AtlasPage[] pages, AtlasPicture[] pictures)
    {
        this.path = path;
        Pages = pages;
        Pictures = pictures;
    }

    public IReadOnlyList<AtlasPage> Pages { get; }

    public IReadOnlyList<AtlasPicture> Pictures { get; }

    // The rest of a damaged file can look like a list too, of pages and places that there are not.
    private bool IsSound => Pages.All(static page => page is { Width: > 0 and <= LongestSide, Height: > 0 and <= LongestSide }) && Pictures.All(IsOnItsPage);

    private bool IsOnItsPage(AtlasPicture picture) =>
        picture is { Page: >= 0, X: >= 0, Y: >= 0, Width: >= 0 and <= LongestSide, Height: >= 0 and <= LongestSide, FullWidth: > 0, FullHeight: > 0, Scale: > 0 }
        && picture.Page < Pages.Count
        && picture.X <= Pages[picture.Page].Width - picture.Width
        && picture.Y <= Pages[picture.Page].Height - picture.Height;

    /// <summary>Reads the list of pages and pictures; throws <see cref="InvalidDataException"/> when the file is none of ours.</summary>
    public static AtlasFile Open(string path)
    {
        using var reader = new BinaryReader(File.OpenRead(path));
        try
        {
            if (reader.ReadInt32() != Signature) throw new InvalidDataException($"{path} is no atlas of this version");
            var pages = new AtlasPage[ReadCount(reader)];
            for (var i = 0; i < pages.Length; i++) pages[i] = new(reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt64(), reader.ReadInt32());
            var pictures = new AtlasPicture[ReadCount(reader)];
            for (var i = 0; i < pictures.Length; i++) pictures[i] = ReadPicture(reader);
            var atlas = new AtlasFile(path, pages, pictures);
            return atlas.IsSound ? atlas : throw new InvalidDataException($"{path} is damaged");
        }
        catch (Exception exception) when (exception is EndOfStreamException or FormatException)
        {
            throw new InvalidDataException($"{path} is cut off or damaged");
        }
    }

    /// <summary>The premultiplied pixels of a page (0xAABBGGRR, row by row from the top).</summary>
    public uint[] ReadPage(int index)
    {
        var page = Pages[index];
        var pixels = new uint[page.Width * page.Height];
        using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.Read, 1 << 16);
        file.Position = page.Start;
        using var inflated = new DeflateStream(file, CompressionMode.Decompress);
        try
        {
            inflated.ReadExactly(MemoryMarshal.AsBytes(pixels.AsSpan()));
        }
        catch (EndOfStreamException)
        {
            throw new InvalidDataException($"{path} is cut off");
        }

        return pixels;
    }

    // A damaged file may name more than it can hold.
    private static int ReadCount(BinaryReader reader) =>
        reader.ReadInt32() is >= 0 and var count && count < reader.BaseStream.Length ? count : throw new InvalidDataException("an atlas has impossible numbers");

    private static AtlasPicture ReadPicture(BinaryReader reader) => new(
        reader.ReadString(),
        Page: reader.ReadInt32(),
        X: reader.ReadInt32(),
        Y: reader.ReadInt32(),
        Width: reader.ReadInt32(),
        Height: reader.ReadInt32(),
        OffsetX: reader.ReadInt32(),
        OffsetY: reader.ReadInt32(),
        FullWidth: reader.ReadInt32(),
        FullHeight: reader.ReadInt32(),
        Scale: reader.ReadSingle(),
        Slice: reader.ReadBoolean() ? new Margins(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle()) : null,
        Taps: TapMask.Read(reader));
}

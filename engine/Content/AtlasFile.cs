using System.IO.Compression;
using System.Runtime.InteropServices;

namespace Talmoria.Engine;

/// <summary>A file of pictures packed into pages. Opening reads only the list; pages can be read by several threads at once.</summary>
public sealed class AtlasFile
{
    // The first number of every atlas file; changes with the format.
    private const int Signature = 0x33_41_4C_54;

    private const int LongestSide = 4096;

    /// <summary>Rows of a band; only the last one of a page may have fewer.</summary>
    public const int BandHeight = 256;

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
            for (var i = 0; i < pages.Length; i++) pages[i] = ReadPlace(reader);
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
        byte[] packed = [];
        for (var band = 0; band < page.Ends.Length; band++) ReadBand(page, band, pixels.AsSpan(band * BandHeight * page.Width), ref packed);
        return pixels;
    }

    /// <summary>Writes the pixels of one band of a page to the beginning of a span. The array for the packed ones grows as needed and can be used again.</summary>
    public void ReadBand(AtlasPage page, int band, Span<uint> pixels, ref byte[] packed)
    {
        var start = band == 0 ? 0 : page.Ends[band - 1];
        var length = page.Ends[band] - start;
        if (packed.Length < length) packed = new byte[length];
        using var file = File.OpenHandle(path);
        if (RandomAccess.Read(file, packed.AsSpan(0, length), page.Start + start) < length) throw new InvalidDataException($"{path} is cut off");
        var rows = Math.Min(BandHeight, page.Height - band * BandHeight);
        if (!Unpack(packed.AsSpan(0, length), pixels[..(rows * page.Width)], page.Width)) throw new InvalidDataException($"{path} is damaged");
    }

    // Each row of a band is stored as its difference to the one above. Widths are multiples of 64.
    private static bool Unpack(ReadOnlySpan<byte> packed, Span<uint> pixels, int width)
    {
        var bytes = MemoryMarshal.AsBytes(pixels);
        if (!BrotliDecoder.TryDecompress(packed, bytes, out var length) || length < bytes.Length) return false;
        var vectors = MemoryMarshal.Cast<uint, Vector<byte>>(pixels);
        var row = width / Vector<uint>.Count;
        for (var i = row; i < vectors.Length; i++) vectors[i] += vectors[i - row];
        return true;
    }

    private static AtlasPage ReadPlace(BinaryReader reader)
    {
        var page = new AtlasPage(reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt64(), []);
        if (page.Height is < 1 or > LongestSide) throw new InvalidDataException("an atlas has impossible numbers");
        var ends = new int[(page.Height + BandHeight - 1) / BandHeight];
        for (var i = 0; i < ends.Length; i++)
        {
            ends[i] = reader.ReadInt32();
            if (ends[i] <= (i == 0 ? 0 : ends[i - 1]) || ends[i] > reader.BaseStream.Length) throw new InvalidDataException("an atlas has impossible numbers");
        }
        return page with { Ends = ends };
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

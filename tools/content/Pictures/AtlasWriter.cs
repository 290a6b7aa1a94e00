using System.IO.Compression;
using System.Numerics;
using System.Runtime.InteropServices;

namespace Talmoria.ContentTool.Pictures;

/// <summary>Packs pictures into pages and writes them as an atlas file.</summary>
internal static class AtlasWriter
{
    // The first number of every atlas file; changes with the format.
    private const int Signature = 0x33_41_4C_54;

    private const int LargestPage = 4096;

    // A page's width is a multiple of this, so that its rows can be packed as vectors.
    private const int WidthStep = 64;

    // Small pictures are drawn in between each other: when they share a page, a frame needs few draw calls. This much of it they fill safely; large ones take the rest.
    private const double ShareOfSmall = 0.87;

    // Pages are packed in bands of rows, so that several threads can unpack one.
    private const int BandHeight = 256;
    private const int Quality = 9;
    private const int Window = 22;

    // Pixels round every picture, so that drawing never reaches a neighbour, not even in the smallest copy of a page, which has a quarter of its size.
    private const int Border = 3;

    private sealed record Place(int Page, int X, int Y);

    /// <summary>Writes the atlas. Pictures with equal keys share one place.</summary>
    public static void Write(string path, IReadOnlyList<(PictureOrder Order, string Key)> pictures, Func<string, TrimmedRaster> read)
    {
        var rasters = pictures.Select(picture => picture.Key)
            .Distinct()
            .AsParallel()
            .AsOrdered()
            .Select(key => (Key: key, Raster: read(key)))
            .ToDictionary(pair => pair.Key, pair => pair.Raster);
        var places = Arrange(rasters, out var pages);
        var bands = new byte[pages.Count][][];
        Parallel.For(
            0, pages.Count,
            page => bands[page] = Pack(pages[page].Width, Paint(pages[page], places.Where(place => place.Value.Page == page).Select(place => (place.Value, rasters[place.Key])))));

        var draft = path + ".new";
        using (var writer = new BinaryWriter(File.Create(draft)))
        {
            // The list is written twice: its length has to be known before the pages' places can be told.
            WriteList(writer, pages, bands, 0, pictures, rasters, places);
            var start = writer.BaseStream.Position;
            writer.BaseStream.Position = 0;
            WriteList(writer, pages, bands, start, pictures, rasters, places);
            foreach (var band in bands.SelectMany(static page => page)) writer.Write(band);
        }
        File.Move(draft, path, true);
    }

    private static Dictionary<string, Place> Arrange(Dictionary<string, TrimmedRaster> rasters, out List<(int Width, int Height)> pages)
    {
        var places = new Dictionary<string, Place>();
        var left = rasters.OrderBy(pair => AreaOf(pair.Value.Solid)).ThenBy(pair => pair.Key, StringComparer.Ordinal).ToList();
        pages = [];
        while (left.Count > 0)
        {
            var layout = new PageLayout(WidthFor(left.Select(pair => pair.Value.Solid)), LargestPage);
            var small = CountSmall(left.Select(pair => pair.Value.Solid));
            var order = left.Index()
                .OrderBy(pair => pair.Index >= small)
                .ThenByDescending(pair => pair.Item.Value.Solid.Height)
                .ThenByDescending(pair => pair.Item.Value.Solid.Width);
            foreach (var (_, (key, picture)) in order)
            {
                var (width, height) = (picture.Solid.Width + (2 * Border), picture.Solid.Height + (2 * Border));
                if (layout.TryPlace(width, height, out var x, out var y)) places.Add(key, new Place(pages.Count, x + Border, y + Border));
            }
            pages.Add((RoundUp(layout.UsedWidth), layout.UsedHeight));
            left.RemoveAll(pair => places.ContainsKey(pair.Key));
        }
        return places;
    }

    // How many of the pictures, from the smallest on, surely find room in one page.
    private static int CountSmall(IEnumerable<Drawing.Raster> pictures)
    {
        var room = ShareOfSmall * LargestPage * LargestPage;
        return pictures.TakeWhile(picture => (room -= AreaOf(picture)) >= 0).Count();
    }

    private static long AreaOf(Drawing.Raster picture) => (picture.Width + (2 * Border)) * (long)(picture.Height + (2 * Border));

    private static int RoundUp(int width) => (width + WidthStep - 1) / WidthStep * WidthStep;

    private static int WidthFor(IEnumerable<Drawing.Raster> pictures)
    {
        var (area, widest) = (0L, 0);
        foreach (var picture in pictures)
        {
            area += AreaOf(picture);
            widest = Math.Max(widest, picture.Width + (2 * Border));
        }
        var square = (int)Math.Sqrt(area * 1.05);
        return Math.Min(LargestPage, RoundUp(Math.Max(widest, square)));
    }

    private static uint[] Paint((int Width, int Height) page, IEnumerable<(Place Place, TrimmedRaster Picture)> pictures)
    {
        var pixels = new uint[page.Width * page.Height];
        foreach (var (place, picture) in pictures)
        {
            var solid = picture.Solid;
            for (var y = 0; y < solid.Height; y++) solid.Pixels.AsSpan(y * solid.Width, solid.Width).CopyTo(pixels.AsSpan(((place.Y + y) * page.Width) + place.X));
            Extend(pixels, page.Width, place, picture);
        }
        return pixels;
    }

    // Where a drawing reaches the edge of its picture, the edge is repeated, so that pictures side by side show no seam.
    private static void Extend(uint[] pixels, int stride, Place place, TrimmedRaster picture)
    {
        var (width, height) = (picture.Solid.Width, picture.Solid.Height);
        var corner = (place.Y * stride) + place.X;
        for (var y = 0; y < height; y++)
        {
            var row = pixels.AsSpan(corner + (y * stride) - Border, width + (2 * Border));
            if (picture.OffsetX == 0) row[..Border].Fill(row[Border]);
            if (picture.OffsetX + width == picture.FullWidth) row[^Border..].Fill(row[^(Border + 1)]);
        }
        var first = pixels.AsSpan(corner - Border, width + (2 * Border));
        var last = pixels.AsSpan(corner - Border + ((height - 1) * stride), width + (2 * Border));
        for (var y = 1; y <= Border; y++)
        {
            if (picture.OffsetY == 0) first.CopyTo(pixels.AsSpan(corner - Border - (y * stride)));
            if (picture.OffsetY + height == picture.FullHeight) last.CopyTo(pixels.AsSpan(corner - Border + ((height - 1 + y) * stride)));
        }
    }

    private static byte[][] Pack(int width, uint[] pixels) =>
        [.. pixels.Chunk(width * BandHeight).AsParallel().AsOrdered().Select(band => PackBand(width, band))];

    // Neighbouring rows differ little, so each is stored as its difference to the one above.
    private static byte[] PackBand(int width, uint[] pixels)
    {
        var vectors = MemoryMarshal.Cast<uint, Vector<byte>>(pixels.AsSpan());
        var row = width / Vector<uint>.Count;
        for (var i = vectors.Length - 1; i >= row; i--) vectors[i] -= vectors[i - row];
        var bytes = MemoryMarshal.AsBytes(pixels.AsSpan());
        var packed = new byte[BrotliEncoder.GetMaxCompressedLength(bytes.Length)];
        return BrotliEncoder.TryCompress(bytes, packed, out var length, Quality, Window)
            ? packed[..length]
            : throw new InvalidOperationException("a band of an atlas can't be packed");
    }

    private static void WriteList(
        BinaryWriter writer,
        List<(int Width, int Height)> pages,
        byte[][][] bands,
        long start,
        IReadOnlyList<(PictureOrder Order, string Key)> pictures,
        Dictionary<string, TrimmedRaster> rasters,
        Dictionary<string, Place> places)
    {
        writer.Write(Signature);
        writer.Write(pages.Count);
        for (var i = 0; i < pages.Count; i++)
        {
            writer.Write(pages[i].Width);
            writer.Write(pages[i].Height);
            writer.Write(start);
            var end = 0;
            foreach (var band in bands[i]) writer.Write(end += band.Length);
            start += end;
        }
        writer.Write(pictures.Count);
        foreach (var (order, key) in pictures)
        {
            var (picture, place) = (rasters[key], places[key]);
            writer.Write(order.Name);
            ReadOnlySpan<int> numbers =
                [place.Page, place.X, place.Y, picture.Solid.Width, picture.Solid.Height, picture.OffsetX, picture.OffsetY, picture.FullWidth, picture.FullHeight];
            foreach (var number in numbers) writer.Write(number);
            writer.Write(order.Scale);
            writer.Write(order.Slice != null);
            foreach (var margin in order.Slice ?? []) writer.Write(margin);
            foreach (var row in picture.TapRows) writer.Write(row);
        }
    }
}

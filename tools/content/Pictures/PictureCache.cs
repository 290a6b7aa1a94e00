using System.IO.Compression;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;
using Talmoria.ContentTool.Pictures.Drawing;

namespace Talmoria.ContentTool.Pictures;

/// <summary>Keeps drawn pictures by the hash of everything that they are made of, the drawing code included.</summary>
internal sealed class PictureCache(string cacheFolder)
{
    private static readonly TimeSpan Keep = TimeSpan.FromDays(30);
    private static readonly byte[] DrawingCode = CodeHash.Of("Pictures/Drawing/");

    private readonly string folder = Path.Combine(cacheFolder, "pictures");

    public static string KeyOf(PictureOrder order, Definitions definitions)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(DrawingCode);
        hash.AppendData(Encoding.UTF8.GetBytes($"{order.Scale:R} {order.Slice != null} {order.Text}"));
        foreach (var id in definitions.UsedBy(order.Text)) hash.AppendData(Encoding.UTF8.GetBytes(definitions.TextOf(id)));
        return Convert.ToHexStringLower(hash.GetHashAndReset())[..32];
    }

    public bool Contains(string key) => File.Exists(PathOf(key));

    /// <summary>Keeps a picture, at one stroke, so that neither a broken build nor one beside this leaves half of it.</summary>
    public void Write(string key, TrimmedRaster picture)
    {
        var path = PathOf(key);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var draft = $"{path}.{Guid.NewGuid():N}";
        using (var writer = new BinaryWriter(File.Create(draft)))
        {
            foreach (var number in (ReadOnlySpan<int>)[picture.FullWidth, picture.FullHeight, picture.OffsetX, picture.OffsetY, picture.Solid.Width, picture.Solid.Height])
            {
                writer.Write(number);
            }
            using var deflated = new DeflateStream(writer.BaseStream, CompressionLevel.Fastest);
            deflated.Write(MemoryMarshal.AsBytes(picture.Solid.Pixels.AsSpan()));
        }
        File.Move(draft, path, true);
    }

    public TrimmedRaster Read(string key)
    {
        using var reader = new BinaryReader(File.OpenRead(PathOf(key)));
        var (fullWidth, fullHeight, offsetX, offsetY, width, height) = (
            reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32());
        var pixels = new uint[width * height];
        using var inflated = new DeflateStream(reader.BaseStream, CompressionMode.Decompress);
        inflated.ReadExactly(MemoryMarshal.AsBytes(pixels.AsSpan()));
        return new TrimmedRaster(fullWidth, fullHeight, offsetX, offsetY, new Raster(width, height, pixels));
    }

    /// <summary>Notes that these pictures are in use, and deletes what no build has used for a long time.</summary>
    public void Tidy(IEnumerable<string> used)
    {
        var now = DateTime.UtcNow;
        foreach (var key in used) File.SetLastWriteTimeUtc(PathOf(key), now);
        foreach (var path in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Where(path => File.GetLastWriteTimeUtc(path) < now - Keep)) File.Delete(path);
    }

    private string PathOf(string key) => Path.Combine(folder, key[..2], key[2..]);
}

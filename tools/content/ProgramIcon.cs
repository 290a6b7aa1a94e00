using System.Buffers.Binary;
using System.Runtime.InteropServices;
using SkiaSharp;
using Talmoria.ContentTool.Pictures;
using Talmoria.ContentTool.Pictures.Drawing;

namespace Talmoria.ContentTool;

/// <summary>Writes the program's icon as Windows and macOS want it: one file each, with PNG pictures of several sizes.</summary>
internal static class ProgramIcon
{
    private const string Source = "feature/title/app_icon.svg";
    private const float SourceSize = 1024;

    // How macOS names the sizes.
    private static readonly (int Size, string Name)[] Apple = [(128, "ic07"), (256, "ic08"), (512, "ic09"), (1024, "ic10")];
    private static readonly int[] Windows = [16, 24, 32, 48, 64, 256];

    public static void Write(string artFolder, string outputFolder)
    {
        var source = Path.Combine(artFolder, Source);
        if (!File.Exists(source)) return;
        var (ico, icns) = (Path.Combine(outputFolder, "Talmoria.ico"), Path.Combine(outputFolder, "Talmoria.icns"));
        if (File.GetLastWriteTimeUtc(icns) > File.GetLastWriteTimeUtc(source)) return;
        Directory.CreateDirectory(outputFolder);
        var text = PictureText.Complete(Source, File.ReadAllText(source), new Definitions(artFolder));
        var pictures = Windows.Union(Apple.Select(static entry => entry.Size)).AsParallel().ToDictionary(static size => size, size => Draw(text, size));
        File.WriteAllBytes(ico, ForWindows(pictures));
        File.WriteAllBytes(icns, ForApple(pictures));
    }

    private static byte[] Draw(string text, int size)
    {
        var raster = Rasterizer.Draw(Source, text, size / SourceSize);
        using var image = SKImage.FromPixelCopy(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Premul), MemoryMarshal.AsBytes(raster.Pixels.AsSpan()));
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }

    private static byte[] ForWindows(Dictionary<int, byte[]> pictures)
    {
        const int ListStart = 6;
        const int EntryLength = 16;
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write((short)0);
        writer.Write((short)1);
        writer.Write((short)Windows.Length);
        var place = ListStart + (Windows.Length * EntryLength);
        foreach (var size in Windows)
        {
            // 256 is written as 0.
            writer.Write((byte)size);
            writer.Write((byte)size);
            writer.Write((short)0);
            writer.Write((short)1);
            writer.Write((short)32);
            writer.Write(pictures[size].Length);
            writer.Write(place);
            place += pictures[size].Length;
        }
        foreach (var size in Windows) writer.Write(pictures[size]);
        return file.ToArray();
    }

    private static byte[] ForApple(Dictionary<int, byte[]> pictures)
    {
        const int HeadLength = 8;
        using var file = new MemoryStream();
        WriteHead("icns", HeadLength + Apple.Sum(entry => HeadLength + pictures[entry.Size].Length));
        foreach (var (size, name) in Apple)
        {
            WriteHead(name, HeadLength + pictures[size].Length);
            file.Write(pictures[size]);
        }
        return file.ToArray();

        void WriteHead(string name, int length)
        {
            Span<byte> number = stackalloc byte[4];
            BinaryPrimitives.WriteInt32BigEndian(number, length);
            file.Write(System.Text.Encoding.ASCII.GetBytes(name));
            file.Write(number);
        }
    }
}

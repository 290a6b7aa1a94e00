using System.Runtime.InteropServices;
using SkiaSharp;

namespace Talmoria.Engine;

/// <summary>Writes pixels into PNG files.</summary>
internal static class PictureFile
{
    private const float MostOfOneColor = 0.99f;

    /// <summary>Writes the file; false when that failed or when the picture shows next to nothing.</summary>
    public static bool Save(string path, int width, int height, uint[] pixels)
    {
        try
        {
            using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque));
            pixels.CopyTo(MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan()));
            using var data = bitmap.Encode(SKEncodedImageFormat.Png, 100);
            if (Path.GetDirectoryName(path) is { Length: > 0 } folder) Directory.CreateDirectory(folder);
            using var file = File.Create(path);
            data.SaveTo(file);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error($"the picture \"{path}\" can't be written", exception);
            return false;
        }
        var commonest = pixels.CountBy(static pixel => pixel).Max(static color => color.Value);
        if (commonest < pixels.Length * MostOfOneColor) return true;
        Log.Error($"the picture \"{path}\" is empty");
        return false;
    }
}

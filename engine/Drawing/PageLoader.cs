using System.Collections.Concurrent;
using System.Diagnostics;
using Microsoft.Xna.Framework.Graphics;

namespace Talmoria.Engine;

/// <summary>Brings atlas pages to the GPU band by band: read and halved by other threads, handed over in strips on the main one.</summary>
internal static class PageLoader
{
    private const int StripPixels = 1 << 19;
    private const int MostBands = 12;
    private const float LeastTime = 0.005f;
    private const float PartOfFrame = 1f / 3;
    private static readonly int MostReaders = Math.Max(1, Environment.ProcessorCount / 2);

    private static readonly Queue<PageBand> Waiting = new();
    private static readonly ConcurrentQueue<PageBand> Unread = new();
    private static readonly ConcurrentQueue<PageBand> Ready = new();
    private static readonly uint[] Strip = new uint[StripPixels];
    private static int underWay;
    private static int asked;
    private static int readers;
    private static PageBand? current;

    public static bool IsLoading => Waiting.Count + underWay > 0;

    /// <summary>How much of what was asked for since the last rest is there, from 0 to 1.</summary>
    public static float Progress => IsLoading ? 1 - (float)(Waiting.Count + underWay) / asked : 1;

    /// <summary>Starts to read all pages of an atlas.</summary>
    public static void Start(AtlasFile file, TexturePage[] pages)
    {
        if (!IsLoading) asked = 0;
        for (var i = 0; i < pages.Length; i++)
        {
            var upload = new PageUpload(file, i, pages[i]);
            for (var band = 0; band < upload.MissingBands; band++) Waiting.Enqueue(new PageBand(upload, band));
            asked += upload.MissingBands;
        }
        ReadOn();
    }

    /// <summary>Hands pages over for a few milliseconds; longer where drawing is slow, or the fewer frames would bring less.</summary>
    public static void Step()
    {
        var start = Stopwatch.GetTimestamp();
        var time = TimeSpan.FromSeconds(Math.Max(LeastTime, Clock.HeardDelta * PartOfFrame));
        while ((current != null || Ready.TryDequeue(out current)) && Stopwatch.GetElapsedTime(start) < time)
        {
            if (!current.Upload.IsIdle && !WriteStrip(current)) continue;
            End(current);
            current = null;
            ReadOn();
        }
    }

    // Only a few bands at a time: what is read faster than it can be handed over would fill the memory.
    private static void ReadOn()
    {
        for (; underWay < MostBands && Waiting.TryDequeue(out var band); underWay++)
        {
            band.Reserve();
            Unread.Enqueue(band);
        }
        while (!Unread.IsEmpty && Volatile.Read(ref readers) < MostReaders)
        {
            Interlocked.Increment(ref readers);
            Task.Run(ReadAll);
        }
    }

    private static void ReadAll()
    {
        byte[] packed = [];
        while (Unread.TryDequeue(out var band))
        {
            try
            {
                band.Upload.Memory?.Touch();
                if (!band.Upload.IsIdle) band.Read(ref packed);
            }
            catch (Exception exception) when (exception is IOException or InvalidDataException or UnauthorizedAccessException)
            {
                Log.Error("a page of pictures can't be read", exception);
                band.Upload.IsDamaged = true;
            }
            Ready.Enqueue(band);
        }
        Interlocked.Decrement(ref readers);
    }

    /// <summary>Writes the next rows of the band; true when it is complete.</summary>
    private static bool WriteStrip(PageBand band)
    {
        var page = band.Upload.Page;
        if (band.Upload.Texture == null)
        {
            band.Upload.Memory?.Free();
            band.Upload.Texture = new Texture2D(TexturePage.Device, page.Width, page.Height, true, SurfaceFormat.Color);
        }
        var width = page.Width >> band.Level;
        var height = band.Height >> band.Level;
        var rows = Math.Min(height - band.Row, StripPixels / width);
        band[band.Level].Slice(band.Row * width, rows * width).CopyTo(Strip);
        if (rows > 0) band.Upload.Texture.SetData(band.Level, new(0, (band.Top >> band.Level) + band.Row, width, rows), Strip, 0, rows * width);
        band.Row += rows;
        if (band.Row < height) return false;
        band.Row = 0;
        return ++band.Level > BatchDrawer.AtlasLevels;
    }

    private static void End(PageBand band)
    {
        band.Free();
        underWay--;
        var upload = band.Upload;
        if (--upload.MissingBands > 0) return;
        if (upload.IsIdle) upload.Texture?.Dispose();
        else upload.Page.Texture = upload.Texture;
        upload.Memory?.Free();
    }
}

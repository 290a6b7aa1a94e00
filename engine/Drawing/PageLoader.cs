using System.Buffers;
using System.Collections.Concurrent;
using System.Diagnostics;
using Microsoft.Xna.Framework.Graphics;

namespace Talmoria.Engine;

/// <summary>Brings atlas pages to the GPU: read and halved by other threads, handed over in strips on the main one.</summary>
internal static class PageLoader
{
    private sealed class Upload(TexturePage page, uint[][] levels, TextureMemory? memory)
    {
        public TexturePage Page { get; } = page;
        public uint[][] Levels { get; } = levels;
        public TextureMemory? Memory { get; } = memory;
        public Texture2D? Texture { get; set; }
        public int Level { get; set; }
        public int Row { get; set; }
    }

    private const int StripPixels = 1 << 19;
    private static readonly TimeSpan TimeOfFrame = TimeSpan.FromMilliseconds(5);

    private static readonly ConcurrentQueue<Upload> Ready = new();
    private static int underWay;
    private static int asked;
    private static Upload? current;

    public static bool IsLoading => Volatile.Read(ref underWay) > 0;

    /// <summary>How much of what was asked for since the last rest is there, from 0 to 1.</summary>
    public static float Progress => Volatile.Read(ref underWay) is > 0 and var left ? 1 - (float)left / asked : 1;

    /// <summary>Starts to read all pages of an atlas.</summary>
    public static void Start(AtlasFile file, TexturePage[] pages)
    {
        if (!IsLoading) asked = 0;
        asked += pages.Length;
        Interlocked.Add(ref underWay, pages.Length);
        var memories = Array.ConvertAll(pages, static page => TextureMemory.Reserve(page.Width, page.Height));
        var threads = new ParallelOptions { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount / 2) };
        Task.Run(() => Parallel.For(0, pages.Length, threads, i => Read(file, i, pages[i], memories[i])));
    }

    /// <summary>Hands pages over for a few milliseconds.</summary>
    public static void Step()
    {
        var start = Stopwatch.GetTimestamp();
        while ((current != null || Ready.TryDequeue(out current)) && Stopwatch.GetElapsedTime(start) < TimeOfFrame)
        {
            if (!current.Page.IsFree && !WriteStrip(current)) continue;
            if (current.Page.IsFree) current.Texture?.Dispose();
            else current.Page.Texture = current.Texture;
            current.Memory?.Free();
            foreach (var level in current.Levels) ArrayPool<uint>.Shared.Return(level);
            current = null;
            Interlocked.Decrement(ref underWay);
        }
    }

    private static void Read(AtlasFile file, int index, TexturePage page, TextureMemory? memory)
    {
        try
        {
            if (!page.IsFree)
            {
                var levels = new uint[BatchDrawer.AtlasLevels + 1][];
                for (var i = 0; i < levels.Length; i++) levels[i] = ArrayPool<uint>.Shared.Rent((page.Width >> i) * (page.Height >> i));
                file.ReadPage(index, levels[0]);
                for (var i = 1; i < levels.Length; i++) Halve(levels[i - 1], page.Width >> i - 1, page.Height >> i - 1, levels[i]);
                memory?.Touch();
                Ready.Enqueue(new Upload(page, levels, memory));
                return;
            }
        }
        catch (Exception exception) when (exception is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Error("a page of pictures can't be read", exception);
        }
        memory?.Free();
        Interlocked.Decrement(ref underWay);
    }

    /// <summary>Writes the next rows of the page; true when it is complete.</summary>
    private static bool WriteStrip(Upload upload)
    {
        var page = upload.Page;
        if (upload.Texture == null)
        {
            upload.Memory?.Free();
            upload.Texture = new Texture2D(TexturePage.Device, page.Width, page.Height, true, SurfaceFormat.Color);
        }
        var width = page.Width >> upload.Level;
        var height = page.Height >> upload.Level;
        var rows = Math.Min(height - upload.Row, Math.Max(1, StripPixels / width));
        upload.Texture.SetData(upload.Level, new(0, upload.Row, width, rows), upload.Levels[upload.Level], upload.Row * width, rows * width);
        upload.Row += rows;
        if (upload.Row < height) return false;
        upload.Row = 0;
        return ++upload.Level == upload.Levels.Length;
    }

    private static void Halve(uint[] pixels, int width, int height, uint[] half)
    {
        var at = 0;
        for (var y = 0; y + 1 < height; y += 2)
        {
            var upper = pixels.AsSpan(y * width, width);
            var lower = pixels.AsSpan((y + 1) * width, width);
            for (var x = 0; x + 1 < width; x += 2) half[at++] = Middle(upper[x], upper[x + 1], lower[x], lower[x + 1]);
        }
    }

    // Two of the four colour parts at a time, in the even bytes of a number.
    private static uint Middle(uint a, uint b, uint c, uint d)
    {
        const uint Even = 0x00ff00ff;
        const uint Rounding = 0x00020002;
        var low = (a & Even) + (b & Even) + (c & Even) + (d & Even) + Rounding;
        var high = (a >> 8 & Even) + (b >> 8 & Even) + (c >> 8 & Even) + (d >> 8 & Even) + Rounding;
        return (low >> 2 & Even) | (high >> 2 & Even) << 8;
    }
}

using System.Diagnostics;
using Microsoft.Xna.Framework.Graphics;
using Talmoria.Engine;

namespace Talmoria.Speed;

/// <summary>Loads the pictures of a content bundle and measures until all can be seen, and the longest frame meanwhile.</summary>
internal sealed class LoadSpeed(string bundle) : IMeasurement
{
    private long start;
    private TimeSpan total;
    private TimeSpan longest;

    public void Start(GraphicsDevice device)
    {
        GameLoop.Start(new DeviceTime());
        start = Stopwatch.GetTimestamp();
        Pictures.Load(bundle);
    }

    public bool Frame()
    {
        var frame = Stopwatch.GetTimestamp();
        PageLoader.Step();
        var time = Stopwatch.GetElapsedTime(frame);
        if (time > longest) longest = time;
        total = Stopwatch.GetElapsedTime(start);
        return Pictures.IsLoading;
    }

    public void Report()
    {
        Figures.Print($"load_{bundle}", total.TotalMilliseconds, "ms");
        Figures.Print($"load_{bundle}_longest_frame", longest.TotalMilliseconds, "ms");
    }
}

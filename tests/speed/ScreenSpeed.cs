using System.Diagnostics;
using Microsoft.Xna.Framework.Graphics;
using Talmoria.Engine;

namespace Talmoria.Speed;

/// <summary>Shows a screen and measures what a frame of it costs: all steps and all drawing calls.</summary>
internal abstract class ScreenSpeed(string name, int warmUpFrames = 300) : IMeasurement
{
    private const int MeasuredFrames = 1800;

    /// <summary>As in the game, a frame comes when the one before is on the screen; else the time would be that of waiting for it.</summary>
    private static readonly TimeSpan Pause = TimeSpan.FromMilliseconds(5);

    private readonly List<double> times = new(MeasuredFrames);
    private readonly SteppedTime time = new(new DateTime(2030, 1, 1, 12, 0, 0));
    private ScreenDrawer drawer = null!;
    private long allocated;
    private int mostBatches;
    private int frame;

    protected string Name => name;

    public void Start(GraphicsDevice device)
    {
        drawer = new ScreenDrawer(device);
        GameLoop.Start(time);
        Chance.Seed(1);
        ConnectDB.LoadDataGame();
        Open();
    }

    public bool Frame()
    {
        PageLoader.Step();
        if (!Pictures.IsLoading)
        {
            Thread.Sleep(Pause);
            time.Advance(1 / 60.0);
        }
        Play();
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        var start = Stopwatch.GetTimestamp();
        GameLoop.Step();
        drawer.Draw();
        var milliseconds = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        if (Pictures.IsLoading) return true;
        if (frame >= warmUpFrames)
        {
            times.Add(milliseconds);
            allocated += GC.GetAllocatedBytesForCurrentThread() - bytes;
            mostBatches = Math.Max(mostBatches, drawer.Painter.BatchCount);
            MoveTo((float)(frame - warmUpFrames) / MeasuredFrames);
        }
        return ++frame < warmUpFrames + MeasuredFrames;
    }

    public virtual void Report()
    {
        Figures.Print($"{Name}_median", Figures.Quantile(times, 0.5), "ms");
        Figures.Print($"{Name}_99", Figures.Quantile(times, 0.99), "ms");
        Figures.Print($"{Name}_allocated", (double)allocated / MeasuredFrames, "bytes");
        Figures.Print($"{Name}_draw_calls", mostBatches, "calls");
    }

    protected abstract void Open();

    /// <summary>What the player does before each frame.</summary>
    protected virtual void Play() { }

    /// <summary>Shows a part of the screen, from 0 at its beginning to 1 at its end.</summary>
    protected virtual void MoveTo(float part) { }
}

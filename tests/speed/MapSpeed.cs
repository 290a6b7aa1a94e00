using System.Diagnostics;
using System.Numerics;
using Microsoft.Xna.Framework.Graphics;
using Talmoria.Engine;

namespace Talmoria.Speed;

/// <summary>Glides over the whole map of a world and measures what a frame costs: all steps and all drawing calls.</summary>
internal sealed class MapSpeed(int world) : IMeasurement
{
    private const int WarmUpFrames = 300;
    private const int MeasuredFrames = 1800;

    private readonly List<double> times = new(MeasuredFrames);
    private readonly Painter painter = new();
    private readonly SteppedTime time = new(new DateTime(2030, 1, 1, 12, 0, 0));
    private BatchDrawer drawer = null!;
    private long allocated;
    private int mostBatches;
    private int frame;

    public void Start(GraphicsDevice device)
    {
        drawer = new BatchDrawer(device);
        GameLoop.Start(time);
        Chance.Seed(1);
        ConnectDB.LoadDataGame();
        Scenes.Load($"SceneMap{world}");
    }

    public bool Frame()
    {
        PageLoader.Step();
        if (!Pictures.IsLoading) time.Advance(1 / 60.0);
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        var start = Stopwatch.GetTimestamp();
        GameLoop.Step();
        painter.Begin();
        Renderer.Draw(painter);
        drawer.Draw(painter);
        var milliseconds = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        if (Pictures.IsLoading) return true;
        if (frame >= WarmUpFrames)
        {
            times.Add(milliseconds);
            allocated += GC.GetAllocatedBytesForCurrentThread() - bytes;
            mostBatches = Math.Max(mostBatches, painter.BatchCount);
            var land = CameraMapManager.Instance.Land;
            CameraMapManager.Instance.Show(new Vector2(land.X + land.Width * (frame - WarmUpFrames) / MeasuredFrames, 0));
        }
        return ++frame < WarmUpFrames + MeasuredFrames;
    }

    public void Report()
    {
        Figures.Print($"map{world}_median", Figures.Quantile(times, 0.5), "ms");
        Figures.Print($"map{world}_99", Figures.Quantile(times, 0.99), "ms");
        Figures.Print($"map{world}_allocated", (double)allocated / MeasuredFrames, "bytes");
        Figures.Print($"map{world}_draw_calls", mostBatches, "calls");
    }
}

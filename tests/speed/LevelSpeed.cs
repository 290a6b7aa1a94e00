using System.Diagnostics;
using Microsoft.Xna.Framework.Graphics;
using Talmoria.Engine;
using Talmoria.Levels;

namespace Talmoria.Speed;

/// <summary>Lets the bot play a busy level and measures what a frame costs: all steps and all drawing calls.</summary>
internal sealed class LevelSpeed(int level, int tier) : IMeasurement
{
    private const int WarmUpFrames = 1200;
    private const int MeasuredFrames = 1800;

    private readonly List<double> times = new(MeasuredFrames);
    private readonly Painter painter = new();
    private readonly SteppedTime time = new(new DateTime(2030, 1, 1, 12, 0, 0));
    private LevelBot bot = null!;
    private BatchDrawer drawer = null!;
    private long allocated;
    private int mostBatches;
    private int frame;

    public void Start(GraphicsDevice device)
    {
        drawer = new BatchDrawer(device);
        GameLoop.Start(time);
        Chance.Seed(1);
        Job.Read(1, level, tier).Choose();
        bot = new LevelBot(Skill.Expert);
        Scenes.Load(GameConstan.id_MainScene);
    }

    public bool Frame()
    {
        PageLoader.Step();
        if (!Pictures.IsLoading) time.Advance(1 / 60.0);
        bot.Step();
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
        }
        return ++frame < WarmUpFrames + MeasuredFrames;
    }

    public void Report()
    {
        Figures.Print("frame_median", Figures.Quantile(times, 0.5), "ms");
        Figures.Print("frame_99", Figures.Quantile(times, 0.99), "ms");
        Figures.Print("frame_allocated", (double)allocated / MeasuredFrames, "bytes");
        Figures.Print("draw_calls", mostBatches, "calls");
    }
}

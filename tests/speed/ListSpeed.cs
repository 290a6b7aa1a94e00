using System.Diagnostics;
using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Speed;

/// <summary>Opens a long list above the map, measures how long that takes with all its pictures, and scrolls through it.</summary>
internal abstract class ListSpeed(string name) : ScreenSpeed(name)
{
    private ScrollView? list;
    private long start;
    private TimeSpan openTime;

    public override void Report()
    {
        Figures.Print($"{Name}_open", openTime.TotalMilliseconds, "ms");
        base.Report();
    }

    protected override void Open() => Scenes.Load("SceneMap1");

    protected abstract ScrollView OpenList();

    protected override void MoveTo(float part)
    {
        if (list == null)
        {
            start = Stopwatch.GetTimestamp();
            list = OpenList();
            return;
        }
        if (openTime == default) openTime = Stopwatch.GetElapsedTime(start);
        list.JumpTo(new Vector2(0, list.Range.Y * part));
    }
}

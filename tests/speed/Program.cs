using System.Diagnostics;
using System.Reflection;
using Talmoria.Engine;
using Talmoria.Levels;
using Talmoria.Speed;

const int BusyLevel = 10;
const int HardestTier = 3;
const int WarmUpLevels = 40;
const int MeasuredLevels = 40;

Assembly.Load("Talmoria");
if (FirstPictureSpeed.Of(args) is { } first)
{
    using var window = new SpeedWindow(first);
    window.Run();
    return;
}
FirstPictureSpeed.Measure();
// The way of a player comes first: whatever runs before it would make it quicker.
using (var window = new SpeedWindow(new RoadSpeed(BusyLevel), new BatchSpeed(), new LoadSpeed("common"), new LoadSpeed("res1"), new LoadSpeed("map1"), new LevelSpeed(BusyLevel, HardestTier), new MapSpeed(1), new MapSpeed(2), new RankingSpeed(), new DecorationSpeed(1), new DecorationSpeed(2))) window.Run();

var played = 0.0;
var start = 0L;
for (var run = -WarmUpLevels; run < MeasuredLevels; run++)
{
    if (run == 0) (played, start) = (0, Stopwatch.GetTimestamp());
    Play.Run(1, BusyLevel, HardestTier, Skill.Expert, run + WarmUpLevels);
    played += Clock.Time;
}
Figures.Print("headless_level", played / Stopwatch.GetElapsedTime(start).TotalSeconds, "times real time");
await ServerSpeed.Measure();

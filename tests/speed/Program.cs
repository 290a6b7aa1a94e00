using System.Diagnostics;
using System.Reflection;
using Talmoria.Engine;
using Talmoria.Levels;
using Talmoria.Speed;

const int BusyLevel = 10;
const int HardestTier = 3;

Assembly.Load("Talmoria");
Play.Run(1, BusyLevel, HardestTier, Skill.Expert, 1);
var start = Stopwatch.GetTimestamp();
Play.Run(1, BusyLevel, HardestTier, Skill.Expert, 2);
Figures.Print("headless_level", Clock.Time / Stopwatch.GetElapsedTime(start).TotalSeconds, "times real time");

using var window = new SpeedWindow(new RoadSpeed(BusyLevel), new BatchSpeed(), new LoadSpeed("common"), new LoadSpeed("res1"), new LoadSpeed("map1"), new LevelSpeed(BusyLevel, HardestTier), new MapSpeed(1), new MapSpeed(2));
window.Run();

using System.Diagnostics;
using System.Reflection;
using Talmoria.Engine;
using Talmoria.Levels;
using Talmoria.Speed;

const int BusyLevel = 10;
const int HardestTier = 3;
const int WarmUpLevels = 40;
const int MeasuredLevels = 40;

const string DrawingThreads = "LP_NUM_THREADS";
if (Environment.GetEnvironmentVariable(DrawingThreads) == null)
{
    // Drawing without a GPU would otherwise take all cores, also the one that is measured.
    using var program = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, args) { Environment = { [DrawingThreads] = $"{Math.Max(1, Environment.ProcessorCount / 2)}" } })!;
    program.WaitForExit();
    return program.ExitCode;
}

Assembly.Load("Talmoria");
// The developer's own game stays as it is.
var data = Directory.CreateTempSubdirectory("talmoria-speed-");
DataFolder.Path = Path.Combine(data.FullName, "game");
try
{
    await Measure();
}
finally
{
    data.Delete(true);
}
return 0;

async Task Measure()
{
    if (FirstPictureSpeed.Of(args) is { } first)
    {
        using var window = new SpeedWindow(first);
        window.Run();
        return;
    }
    if (IsAsked("start")) FirstPictureSpeed.Measure();
    // The way of a player comes first: whatever runs before it would make it quicker.
    (string Part, IMeasurement Measurement)[] measurements =
    [
        ("road", new RoadSpeed(BusyLevel)),
        ("loading", new BatchSpeed()), ("loading", new LoadSpeed("common")), ("loading", new LoadSpeed("res1")), ("loading", new LoadSpeed("map1")),
        ("screens", new LevelSpeed(BusyLevel, HardestTier)), ("screens", new MapSpeed(1)), ("screens", new MapSpeed(2)), ("screens", new DecorationSpeed(1)), ("screens", new DecorationSpeed(2)),
        ("lists", new ChatSpeed()), ("lists", new RankingSpeed()),
    ];
    using (var window = new SpeedWindow([.. measurements.Where(measurement => IsAsked(measurement.Part)).Select(static measurement => measurement.Measurement)])) window.Run();
    if (IsAsked("levels")) PlayLevels();
    if (IsAsked("server")) await ServerSpeed.Measure();
}

bool IsAsked(string part) => args.Length == 0 || args.Contains(part);

static void PlayLevels()
{
    var played = 0.0;
    var start = 0L;
    for (var run = -WarmUpLevels; run < MeasuredLevels; run++)
    {
        if (run == 0) (played, start) = (0, Stopwatch.GetTimestamp());
        Play.Run(1, BusyLevel, HardestTier, Skill.Expert, run + WarmUpLevels);
        played += Clock.Time;
    }
    Figures.Print("headless_level", played / Stopwatch.GetElapsedTime(start).TotalSeconds, "times real time");
}

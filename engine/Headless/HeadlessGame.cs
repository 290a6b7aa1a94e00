using System.Diagnostics;

namespace Talmoria.Engine;

/// <summary>
/// The real game without window, graphics, sound and waiting, for tests and bots: fixed steps, repeatable chance, a data folder of its own and
/// recorded outside services. One at a time in each process.
/// </summary>
public sealed partial class HeadlessGame : IDisposable
{
    /// <summary>Seconds of one frame.</summary>
    public const double FrameTime = 1 / 60.0;

    private readonly List<string> log = [];
    private readonly Action<string>? formerListener = Log.Written;
    private readonly string formerFolder = DataFolder.Path;
    private readonly DirectoryInfo? passingFolder;
    private readonly int seed;
    private readonly Action? prepare;

    /// <summary>Starts the game, without a scene yet. A folder that is given stays when the game ends; what prepares the game runs at each of its starts.</summary>
    public HeadlessGame(int seed = 1, DateTime? utcStart = null, string? folder = null, Action? prepare = null)
    {
        (this.seed, this.prepare) = (seed, prepare);
        Time = new SteppedTime(utcStart ?? new DateTime(2030, 1, 2, 12, 0, 0));
        if (folder == null) passingFolder = Directory.CreateTempSubdirectory("talmoria-");
        DataFolder.Path = folder ?? passingFolder!.FullName;
        Log.Written = Write;
        Start();
    }

    /// <summary>The game's clock, a new one after each restart; a test may change its date or let hours pass without a frame.</summary>
    public SteppedTime Time { get; private set; }

    /// <summary>Whether a frame in which an error was logged ends in an exception.</summary>
    public bool FailsOnErrors { get; set; } = true;

    /// <summary>All log lines of this game so far.</summary>
    public IReadOnlyList<string> LogLines
    {
        get
        {
            lock (log) return [.. log];
        }
    }

    /// <summary>Runs some frames.</summary>
    public void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
        {
            Time.Advance(FrameTime);
            GameLoop.Step();
            StoredSettings.WaitForDisk();
            if (FailsOnErrors) FailOnError();
        }
    }

    /// <summary>Runs the frames of some seconds.</summary>
    public void Run(double seconds) => Step((int)Math.Round(seconds / FrameTime));

    /// <summary>Runs until the condition holds; false when it doesn't within some seconds.</summary>
    public bool RunUntil(Func<bool> condition, double limit = 60)
    {
        for (var left = (int)Math.Ceiling(limit / FrameTime); !condition(); left--)
        {
            if (left <= 0) return false;
            Step();
        }
        return true;
    }

    /// <summary>Runs at the pace of the machine until the condition holds, for what others send by themselves; false when it doesn't within some real seconds.</summary>
    public bool WaitFor(Func<bool> condition, double realSeconds = 20)
    {
        for (var start = Stopwatch.GetTimestamp(); !condition(); Thread.Sleep(1))
        {
            if (Stopwatch.GetElapsedTime(start).TotalSeconds > realSeconds) return false;
            Step();
        }
        return true;
    }

    /// <summary>Gives the window another size.</summary>
    public void Resize(int width, int height) => Screen.Resize(width, height);

    /// <summary>Loads a scene by its number and runs until it is there.</summary>
    public void Load(int scene) => Finish(Scenes.Load(scene), $"{scene}");

    /// <summary>Loads a scene by its name and runs until it is there.</summary>
    public void Load(string scene) => Finish(Scenes.Load(scene), scene);

    /// <summary>Ends the game and starts it again with the same data folder. A killed game gets no chance to store anything.</summary>
    public void Restart(bool killed = false)
    {
        if (!killed) GameLoop.Quit();
        Time = new SteppedTime(Time.UtcNow, Time.Zone);
        Start();
    }

    public void Dispose()
    {
        EventSocket.CloseAll();
        StoredSettings.Close();
        Log.Written = formerListener;
        DataFolder.Path = formerFolder;
        ContentFolder.Reset();
        passingFolder?.Delete(true);
    }

    private void Start()
    {
        GameLoop.Start(Time, seed);
        Services.Ads = new RecordedAds();
        Services.Analytics = new RecordedAnalytics();
        Services.Device = new RecordedDevice();
        Services.Reachability = new FixedReachability();
        Services.SocialNetwork = new RecordedSocialNetwork();
        Services.Web = new RecordedWeb();
        prepare?.Invoke();
    }

    private void Finish(SceneLoad? load, string name)
    {
        if (load == null) throw new ArgumentException($"there is no scene \"{name}\"");
        if (!RunUntil(() => load.IsDone)) throw new TimeoutException($"scene \"{name}\" doesn't appear");
    }

    private void Write(string line)
    {
        lock (log) log.Add(line);
    }

    private void FailOnError()
    {
        lock (log)
        {
            if (log.Find(static line => line.StartsWith("error: ", StringComparison.Ordinal)) is { } error) throw new InvalidOperationException(error);
        }
    }
}

using System.Diagnostics;

namespace Talmoria.Engine;

/// <summary>Runs the steps of all components in their fixed order, frame by frame, on one thread.</summary>
public static class GameLoop
{
    private static readonly TimeSpan FullFrame = TimeSpan.FromMilliseconds(8);
    private static readonly TimeSpan LongestFarewell = TimeSpan.FromSeconds(1);

    private static readonly List<Component> Running = [];
    private static readonly List<Component?> Frames = [];
    private static readonly List<Component?> LateFrames = [];
    private static readonly List<Component> Starting = [];
    private static readonly List<Component> Dying = [];
    private static readonly List<Action> Posted = [];
    private static readonly List<Action> Taken = [];
    private static readonly List<Func<bool>> Farewells = [];
    private static bool paused;
    private static long frameStart;
    private static GameObject? haltedBy;

    /// <summary>
    /// While it lives, the game's time stands still, and with it waits, timers, tweens and sounds; only this object and what is below it answer the player.
    /// Frame steps go on: what runs meanwhile counts real time.
    /// </summary>
    public static GameObject? HaltedBy
    {
        get => Alive(haltedBy) ? haltedBy : null;
        set
        {
            haltedBy = value;
            PointerRouter.Cancel();
        }
    }

    /// <summary>Whether the game stands still for something.</summary>
    public static bool Halted => HaltedBy != null;

    /// <summary>Whether sounds stand still: what loads in the background runs frames there, too.</summary>
    internal static bool IsSilent => paused || Halted;

    /// <summary>Whether this frame has worked so long that what can wait should leave the rest to the next one. Never so in tests, whose time doesn't pass by itself.</summary>
    public static bool IsLate => Clock.PassesByItself && Stopwatch.GetElapsedTime(frameStart) > FullFrame;

    /// <summary>Whether something goes on while the window is in the background.</summary>
    public static bool WorksUnseen => Find<IWorksUnseen>() != null;

    /// <summary>Counts the games that were begun in this process.</summary>
    internal static int Number { get; private set; }

    /// <summary>Begins a new game in this process: all statics get their first values, nothing of an earlier game is left. With a seed, chance repeats itself.</summary>
    public static void Start(ITimeSource time, int? seed = null)
    {
        Number++;
        Running.Clear();
        Frames.Clear();
        LateFrames.Clear();
        Starting.Clear();
        Dying.Clear();
        lock (Posted) Posted.Clear();
        Farewells.Clear();
        paused = false;
        frameStart = Stopwatch.GetTimestamp();
        haltedBy = null;
        Clock.Start(time);
        Chance.Start(seed);
        GameStart.Run();
    }

    /// <summary>Hands something over from another thread; it runs at the start of the next frame.</summary>
    public static void Post(Action action)
    {
        lock (Posted) Posted.Add(action);
    }

    /// <summary>Has another thread do something that takes long, and hands its result over, or nothing when it fails; a later game hears nothing of it.</summary>
    public static void Work<T>(Func<T> work, Action<T?> done)
    {
        var game = Number;
        Task.Run(() =>
        {
            T? result = default;
            Safely(() => result = work(), "work of another thread");
            Post(() =>
            {
                if (game == Number) done(result);
            });
        });
    }

    /// <summary>Runs one frame up to, but without, its drawing.</summary>
    public static void Step()
    {
        frameStart = Stopwatch.GetTimestamp();
        Clock.NextFrame(Halted);
        RunPosted();
        Pointer.Step();
        Keys.Step();
        Safely(BackKey.Step, "back key");
        Safely(InputField.StepFocused, "writing");
        Safely(PointerRouter.Step, "pointer");
        RunStarts();
        RunAll(Frames, Component.Step.Frame);
        Timers.Step();
        Routines.Step(false);
        RunStarts();
        Safely(Tweens.Step, "tweens");
        Safely(SoundVoices.Step, "sound");
        RunAll(LateFrames, Component.Step.LateFrame);
        Routines.Step(true);
        RunStarts();
        RunDestruction();
        Scenes.Step();
        StoredSettings.Step();
    }

    /// <summary>Tells all components that the window went to the background or came back; repeated notices are dropped.</summary>
    public static void Pause(bool nowPaused)
    {
        if (paused == nowPaused) return;
        paused = nowPaused;
        if (!paused)
        {
            Clock.Skip();
            // The device may have travelled meanwhile.
            TimeZoneInfo.ClearCachedData();
        }
        Tell(nowPaused ? Component.Step.Pause : Component.Step.Resume);
        if (!nowPaused) return;
        SoundVoices.Hold();
        RunPosted();
        StoredSettings.Finish();
    }

    /// <summary>Lets the game end only when something is done, or after a second; for components that hear of the end.</summary>
    public static void EndAfter(Func<bool> isDone) => Farewells.Add(isDone);

    /// <summary>Tells all components that the game ends.</summary>
    public static void Quit()
    {
        var start = Stopwatch.GetTimestamp();
        Tell(Component.Step.Quit);
        RunPosted();
        StoredSettings.Finish();
        while (Farewells.Exists(static isDone => !isDone()) && Stopwatch.GetElapsedTime(start) < LongestFarewell)
        {
            Thread.Sleep(1);
            RunPosted();
            StoredSettings.Finish();
        }
        EventSocket.CloseAll();
        StoredSettings.Close();
    }

    /// <summary>All running components of a kind, in the order in which they were enabled.</summary>
    public static IEnumerable<T> All<T>() where T : class => Running.OfType<T>();

    /// <summary>The first running component of a kind.</summary>
    public static T? Find<T>() where T : class
    {
        foreach (var component in Running)
        {
            if (component is T found) return found;
        }
        return null;
    }

    internal static void Add(Component component)
    {
        Running.Add(component);
        if (!component.Started) Starting.Add(component);
        var kind = ComponentKind.Of(component);
        if (kind.HasFrame) Frames.Add(component);
        if (kind.HasLateFrame) LateFrames.Add(component);
    }

    internal static void Remove(Component component)
    {
        Running.Remove(component);
        Clear(Frames, component);
        Clear(LateFrames, component);
    }

    internal static void DestroyAtFrameEnd(Component component) => Dying.Add(component);

    private static void Tell(Component.Step step)
    {
        foreach (var component in Running.ToArray())
        {
            if (component.IsRunning) component.Run(step);
        }
    }

    private static void Clear(List<Component?> list, Component component)
    {
        var index = list.IndexOf(component);
        if (index >= 0) list[index] = null;
    }

    private static void RunPosted()
    {
        lock (Posted)
        {
            if (Posted.Count == 0) return;
            Taken.AddRange(Posted);
            Posted.Clear();
        }
        foreach (var action in Taken) Safely(action, "handed over call");
        Taken.Clear();
    }

    private static void RunStarts()
    {
        for (var i = 0; i < Starting.Count; i++)
        {
            var component = Starting[i];
            if (component.IsRunning && !component.Started) component.Run(Component.Step.Start);
        }
        Starting.Clear();
    }

    private static void RunAll(List<Component?> list, Component.Step step)
    {
        var count = list.Count;
        var gaps = false;
        for (var i = 0; i < count; i++)
        {
            if (list[i] is { } component)
            {
                if (component.Started) component.Run(step);
            }
            else
            {
                gaps = true;
            }
        }
        if (gaps) list.RemoveAll(static component => component == null);
    }

    internal static void RunDestruction()
    {
        for (var i = 0; i < Dying.Count; i++) Dying[i].Run(Component.Step.Destroy);
        Dying.Clear();
    }

    internal static void Safely(Action action, string what)
    {
        try
        {
            action();
        }
        catch (Exception exception)
        {
            Log.Error(what, exception);
        }
    }
}

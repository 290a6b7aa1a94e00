namespace Talmoria.Engine;

/// <summary>A piece of behaviour or appearance on an object.</summary>
public abstract class Component
{
    private bool enabled = true;
    private bool awake;
    private bool running;

    /// <summary>The object that carries this component.</summary>
    public GameObject GameObject { get; internal set; } = null!;

    /// <summary>The name of the object.</summary>
    public string Name => GameObject.Name;

    /// <summary>Whether the component itself is switched on.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value || IsDestroyed) return;
            enabled = value;
            if (IsAttached) Refresh();
        }
    }

    /// <summary>True when the component is switched on and its object is active.</summary>
    public bool IsRunning => running;

    internal bool IsAttached { get; set; }

    internal bool IsDestroyed { get; private set; }

    internal bool Started { get; private set; }

    /// <summary>Once, at the first activation of the object.</summary>
    protected virtual void OnWake() { }

    /// <summary>At every activation, inside the call that activates.</summary>
    protected virtual void OnEnable() { }

    /// <summary>Once, before the first frame step.</summary>
    protected virtual void OnStart() { }

    /// <summary>In every frame.</summary>
    protected virtual void OnFrame() { }

    /// <summary>In every frame, after all tweens.</summary>
    protected virtual void OnLateFrame() { }

    /// <summary>At every deactivation, and before the end.</summary>
    protected virtual void OnDisable() { }

    /// <summary>Once, at the end of the frame in which the object was destroyed.</summary>
    protected virtual void OnDestroy() { }

    /// <summary>When the window goes to the background (true) and when it comes back (false), strictly alternating.</summary>
    protected virtual void OnPause(bool paused) { }

    /// <summary>When the game ends.</summary>
    protected virtual void OnQuit() { }

    /// <summary>Starts a routine; its first stretch runs at once. On a hidden object nothing starts.</summary>
    public Routine StartRoutine(IEnumerator<Wait> steps) => Routines.Start(this, steps);

    /// <summary>Stops all routines of this component.</summary>
    public void StopAllRoutines() => Routines.StopAll(this);

    /// <summary>Calls an operation once after some scaled time.</summary>
    public void Delay(Action call, float seconds) => Timers.Start(this, call, seconds, 0);

    /// <summary>Calls an operation again and again; the first call comes in a timer pass, never inside this one.</summary>
    public void Repeat(Action call, float first, float every) => Timers.Start(this, call, first, every);

    /// <summary>Whether a delayed or repeating call of the operation is due.</summary>
    public bool IsPending(Action call) => Timers.IsPending(this, call);

    /// <summary>Cancels the delayed and repeating calls of the operation.</summary>
    public void Cancel(Action call) => Timers.Cancel(this, call);

    /// <summary>Cancels all delayed and repeating calls of this component.</summary>
    public void CancelAll() => Timers.Cancel(this, null);

    /// <summary>The first component of a kind on the same object.</summary>
    public T? Get<T>() where T : class => GameObject.Get<T>();

    /// <summary>Removes this component; its object stays.</summary>
    public void Destroy()
    {
        if (IsDestroyed) return;
        GameObject.Forget(this);
        MarkDestroyed();
    }

    internal string Describe() => $"{GetType().Name} on \"{GameObject?.Name}\"";

    internal void Refresh()
    {
        var active = !IsDestroyed && GameObject.ActiveInHierarchy;
        if (active && !awake)
        {
            awake = true;
            Run(Step.Wake);
            active = !IsDestroyed && GameObject.ActiveInHierarchy;
        }
        var now = active && enabled;
        if (now == running) return;
        running = now;
        if (now)
        {
            GameLoop.Add(this);
            Run(Step.Enable);
        }
        else
        {
            GameLoop.Remove(this);
            Run(Step.Disable);
        }
    }

    /// <summary>Disables at once; the rest happens at the end of the frame.</summary>
    internal void MarkDestroyed()
    {
        if (IsDestroyed) return;
        if (running)
        {
            running = false;
            GameLoop.Remove(this);
            Run(Step.Disable);
        }
        IsDestroyed = true;
        Routines.StopAll(this);
        Timers.Cancel(this, null);
        if (awake) GameLoop.DestroyAtFrameEnd(this);
    }

    internal void Run(Step step)
    {
        try
        {
            switch (step)
            {
                case Step.Wake: OnWake(); break;
                case Step.Enable: OnEnable(); break;
                case Step.Start:
                    Started = true;
                    OnStart();
                    break;
                case Step.Frame: OnFrame(); break;
                case Step.LateFrame: OnLateFrame(); break;
                case Step.Disable: OnDisable(); break;
                case Step.Destroy: OnDestroy(); break;
                case Step.Pause: OnPause(true); break;
                case Step.Resume: OnPause(false); break;
                case Step.Quit: OnQuit(); break;
            }
        }
        catch (Exception exception)
        {
            Log.Error($"{step} of {Describe()}", exception);
        }
    }

    internal enum Step { Wake, Enable, Start, Frame, LateFrame, Disable, Destroy, Pause, Resume, Quit }
}

namespace Talmoria.Engine.Tests;

/// <summary>Writes down its steps, but for those of every frame; a test may let something happen in one of them.</summary>
internal sealed class StepRecorder : Component
{
    public List<string> Steps = [];
    public Dictionary<string, Action> During = [];

    protected override void OnWake() => Record("wake");

    protected override void OnEnable() => Record("enable");

    protected override void OnStart() => Record("start");

    protected override void OnFrame() => Record("frame");

    protected override void OnLateFrame() => Record("late");

    protected override void OnDisable() => Record("disable");

    protected override void OnDestroy() => Record("destroy");

    protected override void OnPause(bool paused) => Record(paused ? "pause" : "resume");

    protected override void OnQuit() => Record("quit");

    private void Record(string step)
    {
        if (step is not ("frame" or "late")) Steps.Add($"{Name} {step}");
        if (During.Remove(step, out var action)) action();
    }
}

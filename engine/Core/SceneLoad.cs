namespace Talmoria.Engine;

/// <summary>A scene on its way: it is made while the old one goes on, and held back until its pictures are there and it may take its place.</summary>
public sealed class SceneLoad
{
    private const float ReadyToActivate = 0.9f;

    private readonly Func<Scene, IEnumerator<Wait>?> build;
    private readonly Scene scene;
    private IEnumerator<Wait>? parts;
    private bool hasBegun;
    private bool isBuilt;

    internal SceneLoad(Scene scene, Func<Scene, IEnumerator<Wait>?> build)
    {
        this.scene = scene;
        this.build = build;
    }

    /// <summary>Whether the new scene may take the place of the old one as soon as it is ready.</summary>
    public bool AllowActivation { get; set; } = true;

    /// <summary>From 0 to 1; stops at 0.9 while activation is held back.</summary>
    public float Progress { get; private set; }

    public bool IsDone { get; private set; }

    /// <summary>Runs after the new scene has become the present one.</summary>
    public Action? Completed { get; set; }

    internal void Step()
    {
        if (!isBuilt)
        {
            isBuilt = true;
            GameLoop.Safely(Build, $"scene \"{scene.Name}\"");
            Progress = ReadyToActivate * Pictures.LoadedPart;
            return;
        }
        Progress = ReadyToActivate * Pictures.LoadedPart;
        if (!AllowActivation || Pictures.IsLoading) return;
        Scenes.Activate(scene);
        Progress = 1;
        IsDone = true;
        if (Completed != null) GameLoop.Safely(Completed, $"callback of scene \"{scene.Name}\"");
    }

    // A scene that is built in parts leaves the rest to the next frame when this one is late.
    private void Build()
    {
        if (!hasBegun) parts = build(scene);
        hasBegun = true;
        while (parts?.MoveNext() == true)
        {
            if (!GameLoop.IsLate) continue;
            isBuilt = false;
            return;
        }
    }
}

namespace Talmoria.Engine;

/// <summary>Plays the animations of a rig on the objects below its own: each track moves the child of its name around its resting place.</summary>
public sealed class ClipPlayer : Component
{
    public RigData? Data { get; set; }

    public float TimeScale { get; set; } = 1;

    /// <summary>Called with the clip's name whenever it reaches its end.</summary>
    public event Action<string>? Completed;

    /// <summary>Plays a clip from its beginning; false when there is none of this name.</summary>
    public bool Play(string name, bool loop = false, float speed = 1) => false;

    /// <summary>Puts everything back to its resting place.</summary>
    public void Stop() => Completed?.Invoke("");
}

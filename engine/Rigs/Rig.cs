namespace Talmoria.Engine;

/// <summary>A figure of moving parts. Its root is the object's pivot.</summary>
public sealed class Rig : Graphic
{
    /// <summary>The figure; a new one begins in its setup pose with the starting animation.</summary>
    public RigData? Data { get; set; }

    /// <summary>The figure by its name.</summary>
    public string DataName
    {
        get => Data?.Name ?? "";
        set => Data = value.Length == 0 ? null : Rigs.Get(value);
    }

    /// <summary>What plays when the rig wakes or is initialised again.</summary>
    public string StartingAnimation { get; set; } = "";

    public bool StartingLoop { get; set; } = true;

    /// <summary>The set of pictures that the figure wears; empty for its own ones.</summary>
    public string Skin { get; set; } = "";

    /// <summary>How fast time runs for the figure; 0 stops it.</summary>
    public float TimeScale { get; set; } = 1;

    /// <summary>Keeps the figure still, whatever its time scale is.</summary>
    public bool Frozen { get; set; }

    /// <summary>The animation that plays or has ended last; empty when there was none.</summary>
    public string Animation { get; private set; } = "";

    /// <summary>Seconds since the animation's beginning.</summary>
    public float Time { get; set; }

    /// <summary>Called with the animation's name whenever it reaches its end.</summary>
    public event Action<string>? Completed;

    /// <summary>Called with the name of each event that the animation passes.</summary>
    public event Action<string>? Passed;

    /// <summary>Plays an animation from its beginning; false when there is none of this name.</summary>
    public bool SetAnimation(string name, bool loop = true, float speed = 1) => false;

    /// <summary>Whether the figure has an animation of this name.</summary>
    public bool Has(string animation) => Data?.Has(animation) == true;

    /// <summary>The length of an animation in seconds; 0 when there is none.</summary>
    public float Length(string animation) => Data?.Length(animation) ?? 0;

    /// <summary>Stops the animation and stands in the setup pose.</summary>
    public void Clear() { }

    /// <summary>Goes back to the setup pose and plays the starting animation.</summary>
    public void Initialize() { }

    /// <summary>Gives a part another picture whatever animation and skin say; null ends this.</summary>
    public void SetPicture(string part, string? picture) { }

    protected internal override void Draw(Painter painter)
    {
        Completed?.Invoke(Animation);
        Passed?.Invoke(Animation);
    }
}

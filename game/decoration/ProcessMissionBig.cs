namespace Talmoria;

/// <summary>How far the player has come with a step of the big mission.</summary>
public sealed class ProcessMissionBig
{
    public int Level { get; set; }

    /// <summary>The builds that were counted for it.</summary>
    public int process { get; set; }

    public bool Rewarded { get; set; }
}

namespace Talmoria;

public sealed partial class UIMapHandle
{
    /// <summary>The list of missions opens by itself in this scene.</summary>
    public bool CheckFirstShowMission { get; set; } = true;
}

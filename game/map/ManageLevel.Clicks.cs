namespace Talmoria;

public sealed partial class ManageLevel
{
    /// <summary>Taps a level for the player, which opens what stands before it; false when the map doesn't have it.</summary>
    public Func<int, bool> ClickLevel { get; set; } = static _ => false;
}

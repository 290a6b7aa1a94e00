namespace Talmoria;

/// <summary>One field of the spin wheel.</summary>
public sealed class ItemSpinWheel
{
    public int reward { get; set; }

    public int percent { get; set; }
}

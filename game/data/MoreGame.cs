namespace Talmoria;

/// <summary>A setting of the popup that shows another game.</summary>
public sealed class MoreGame
{
    public string Name { get; set; } = "";

    public string State { get; set; } = "";
}

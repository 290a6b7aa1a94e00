namespace Talmoria;

/// <summary>A part of an area's ground, cared for and neglected.</summary>
public sealed class DecorateGround : DecorateThing
{
    public string old { get; set; } = "";
}

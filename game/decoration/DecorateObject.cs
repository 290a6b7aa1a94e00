namespace Talmoria;

/// <summary>Where the object of a mission stands, what is there before it is built, and what moves on it afterwards.</summary>
public sealed class DecorateObject : DecorateThing
{
    public int mission { get; set; }

    public List<DecorateThing> before { get; set; } = [];

    /// <summary>In the object's own space, with its foot as the origin.</summary>
    public List<DecorateThing> after { get; set; } = [];
}

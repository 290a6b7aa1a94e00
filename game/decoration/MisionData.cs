namespace Talmoria;

/// <summary>A mission of the decoration: what it builds and what that costs.</summary>
public sealed class MisionData
{
    public int ID { get; set; }

    public int Phase { get; set; }

    public string Content { get; set; } = "";

    public int Card { get; set; }

    public int Gem { get; set; }

    public int Bundle { get; set; }
}

namespace Talmoria;

/// <summary>The newest version of the game and what its notice tells.</summary>
public sealed class TableVersion
{
    public int ID { get; set; }

    public string Version { get; set; } = "";

    public string Title { get; set; } = "";

    public string Content { get; set; } = "";

    public string ForceUpdate { get; set; } = "";

    public string State { get; set; } = "";

    public int GemX { get; set; }
}

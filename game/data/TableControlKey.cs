namespace Talmoria;

/// <summary>The stages at which a level gives its key and its card.</summary>
public sealed class TableControlKey
{
    public int Level { get; set; }
    public int Key { get; set; }
    public int Card { get; set; }
}

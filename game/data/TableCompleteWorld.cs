namespace Talmoria;

/// <summary>What the player gets for a finished world.</summary>
public sealed class TableCompleteWorld
{
    public int ID { get; set; }

    public int World { get; set; }

    public int Coin { get; set; }

    public int Gem { get; set; }

    public int Heart { get; set; }

    public int Boost1 { get; set; }

    public int Boost2 { get; set; }

    public int Boost3 { get; set; }

    public int X { get; set; }
}

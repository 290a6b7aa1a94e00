namespace Talmoria;

/// <summary>The spin wheel of a group of players.</summary>
public sealed class SpinWheelData
{
    public int ID { get; set; }

    public ItemSpinWheel Gem1 { get; set; } = new();

    public ItemSpinWheel Gem2 { get; set; } = new();

    public ItemSpinWheel Coins { get; set; } = new();

    public ItemSpinWheel Boost1 { get; set; } = new();

    public ItemSpinWheel Boost2 { get; set; } = new();

    public ItemSpinWheel Boost3 { get; set; } = new();

    public ItemSpinWheel Boost4 { get; set; } = new();

    public ItemSpinWheel Hearts { get; set; } = new();

    public int CoinsToSpine { get; set; }

    public int Time { get; set; }

    public int FreeSpin { get; set; }

    public int GemToSpin { get; set; }

    public int AdsSpin { get; set; }

    public int QuantitySpinAfterWatchAds { get; set; }
}

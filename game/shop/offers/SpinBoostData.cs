namespace Talmoria;

/// <summary>What a small wheel can stop at: five rewards with their amounts and chances in percent.</summary>
public sealed class SpinBoostData
{
    public List<int> LstIDBoost { get; set; } = [];

    public List<int> Quantity { get; set; } = [];

    public List<int> Percent { get; set; } = [];
}

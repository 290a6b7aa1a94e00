namespace Talmoria;

/// <summary>A reward as the server sends it.</summary>
public sealed class ItemReward
{
    public int type { get; set; }

    public int quantity { get; set; }
}

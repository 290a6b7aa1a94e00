namespace Talmoria;

/// <summary>A gift in a mail.</summary>
public sealed class GameRewardItem
{
    public int type { get; set; }

    public int quantity { get; set; }

    /// <summary>The world whose coins are meant.</summary>
    public int map_id { get; set; }
}

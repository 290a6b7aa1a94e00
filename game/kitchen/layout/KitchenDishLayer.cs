namespace Talmoria;

/// <summary>A layer of some dishes.</summary>
public sealed class KitchenDishLayer
{
    /// <summary>How the names of its pictures begin; the level of its upgrade item follows.</summary>
    public string picture { get; set; } = "";

    public int upgradeItem { get; set; }

    /// <summary>Its size in orders, beside the picture's own.</summary>
    public float scale { get; set; } = 1;
}

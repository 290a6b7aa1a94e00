namespace Talmoria;

/// <summary>Dishes that are made of the same layers; the table "ConfigFood" tells which of them each dish has.</summary>
public sealed class KitchenDish
{
    /// <summary>The number of the plain dish; toppings make the next ones of it.</summary>
    public int first { get; set; }

    public int last { get; set; }

    /// <summary>Size of the layers on plates, in pixels of the 1920 x 1080 screen.</summary>
    public float w { get; set; }

    public float h { get; set; }

    /// <summary>The first three layers lie elsewhere in each dish.</summary>
    public bool moves { get; set; }

    /// <summary>From below.</summary>
    public List<KitchenDishLayer> layers { get; set; } = [];
}

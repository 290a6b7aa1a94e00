namespace Talmoria;

/// <summary>A group of players, by the keys that they have found.</summary>
public sealed class ItemTypeUser
{
    public int ID { get; set; }

    public string Type { get; set; } = "";

    public int Keys { get; set; }

    public int Price { get; set; }
}

namespace Talmoria;

/// <summary>Something that the gift of a landmark can hold.</summary>
public sealed class GiftboxLandmarkData
{
    public int ID { get; set; }

    public int Type { get; set; }

    public int Quantity { get; set; }
}

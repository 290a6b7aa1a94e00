namespace Talmoria;

/// <summary>The food fest of the week: the points that open its three boxes, and what they hold.</summary>
public sealed class FoodFestData
{
    public int Status { get; set; }

    public int Point1 { get; set; }

    public int Point2 { get; set; }

    public int Point3 { get; set; }

    public List<int> TypeRewardGift1 { get; set; } = [];

    public List<int> CountRewardGift1 { get; set; } = [];

    public List<int> TypeRewardGift2 { get; set; } = [];

    public List<int> CountRewardGift2 { get; set; } = [];

    public List<int> TypeRewardGift3 { get; set; } = [];

    public List<int> CountRewardGift3 { get; set; } = [];
}

namespace Talmoria;

/// <summary>The food fest of the week: the points that open its three boxes, and what they hold.</summary>
public sealed class FoodFestData
{
    private int[]? points;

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

    /// <summary>The won levels that open each box.</summary>
    public int[] Points => points ??= [Point1, Point2, Point3];

    /// <summary>What a box holds, the first one being 0.</summary>
    public IReadOnlyList<(REWARD_TYPE Type, int Quantity)> Gift(int box) => box switch
    {
        0 => RewardList.Of(TypeRewardGift1, CountRewardGift1),
        1 => RewardList.Of(TypeRewardGift2, CountRewardGift2),
        _ => RewardList.Of(TypeRewardGift3, CountRewardGift3),
    };
}

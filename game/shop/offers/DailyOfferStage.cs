namespace Talmoria;

/// <summary>What the daily offer holds at one of its stages.</summary>
public sealed class DailyOfferStage
{
    public int ID { get; set; }

    public List<int> idPack { get; set; } = [];

    public List<int> LstID_Reward { get; set; } = [];

    public List<int> NumID_Reward { get; set; } = [];

    public List<int> Percent { get; set; } = [];

    public int NumRewardRandom { get; set; }

    public int Quantity { get; set; }

    public float PriceStage { get; set; }

    public int TotalAds { get; set; }

    /// <summary>What the free pack may bring.</summary>
    internal IReadOnlyList<(REWARD_TYPE Type, int Quantity)> Gifts => [.. RewardList.Of(LstID_Reward, NumID_Reward).Select(RewardList.Usable)];
}

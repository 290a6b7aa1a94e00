namespace Talmoria;

/// <summary>One tier of a bonus pass as the server tells it. Kinds and amounts are JSON arrays.</summary>
public sealed class ItemBonusPass
{
    public int ID { get; set; }
    public int Point { get; set; }
    public string TypeRewardBuy { get; set; } = "";
    public string CountRewardBuy { get; set; } = "";
    public string TypeRewardFree { get; set; } = "";
    public string CountRewardFree { get; set; } = "";

    /// <summary>The frame around an avatar, and that avatar.</summary>
    public int idFrame { get; set; }
    public int idAvatar { get; set; }
    public int isLastGift { get; set; }

    public IReadOnlyList<(REWARD_TYPE Type, int Quantity)> RewardsOf(bool isPremium) => isPremium ? Read(TypeRewardBuy, CountRewardBuy) : Read(TypeRewardFree, CountRewardFree);

    /// <summary>Reads the tiers of a pass; none at all when the text is no pass that can be played.</summary>
    public static Dictionary<int, ItemBonusPass> ReadAll(string text) =>
        text.Length > 0 && Json.TryRead<Dictionary<int, ItemBonusPass>>(text, "bonus pass", out var tiers) && IsPlayable(tiers) ? tiers : [];

    private static IReadOnlyList<(REWARD_TYPE Type, int Quantity)> Read(string kinds, string amounts) => RewardList.Of(Numbers(kinds) ?? [], Numbers(amounts) ?? []);

    private static List<int>? Numbers(string text) => Json.TryRead<List<int>>(text, "bonus pass", out var numbers) ? numbers : null;

    // The levels know how many tiers there are.
    private static bool IsPlayable(Dictionary<int, ItemBonusPass> tiers) => tiers.Count == BonusPassController.Tiers && Enumerable.Range(0, tiers.Count).All(id =>
        tiers.GetValueOrDefault(id) is { } tier && tier.ID == id && tier.Point >= Math.Min(id, 1) && HasPairs(tier.TypeRewardBuy, tier.CountRewardBuy)
            && HasPairs(tier.TypeRewardFree, tier.CountRewardFree));

    private static bool HasPairs(string kinds, string amounts) => Numbers(kinds) is { } types && Numbers(amounts) is { } counts && types.Count == counts.Count;
}

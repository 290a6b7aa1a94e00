namespace Talmoria;

/// <summary>Makes rewards of the kinds and the amounts that tables and the server list side by side.</summary>
public static class RewardList
{
    private const int CoinsForUnknown = 50;

    public static IReadOnlyList<(REWARD_TYPE Type, int Quantity)> Of(IEnumerable<int> kinds, IEnumerable<int> amounts) =>
        [.. kinds.Zip(amounts, static (kind, amount) => ((REWARD_TYPE)kind, amount))];

    /// <summary>The same of JSON arrays.</summary>
    public static IReadOnlyList<(REWARD_TYPE Type, int Quantity)> Read(string kinds, string amounts, string source) =>
        Of(Json.Read<List<int>>(kinds, source), Json.Read<List<int>>(amounts, source));

    /// <summary>What a gift brings: coins in place of a booster that the player can't use yet.</summary>
    public static (REWARD_TYPE Type, int Quantity) Usable((REWARD_TYPE Type, int Quantity) reward) =>
        ItemBoostInfor.IsUnknown(reward.Type) ? (REWARD_TYPE.Coins, CoinsForUnknown * reward.Quantity) : reward;

    /// <summary>The same for a gift of several things; the coins come together.</summary>
    public static IEnumerable<(REWARD_TYPE Type, int Quantity)> Usable(IEnumerable<(REWARD_TYPE Type, int Quantity)> gift) =>
        gift.Select(Usable).GroupBy(static reward => reward.Type, static (type, rewards) => (type, rewards.Sum(static reward => reward.Quantity)));
}

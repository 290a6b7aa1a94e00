namespace Talmoria;

/// <summary>What a season gives: its tiers, and the gift behind the last of them.</summary>
public sealed class SeasonTables
{
    private const int FewestTiers = 2;

    /// <summary>The number that names the tables.</summary>
    public int Content { get; private init; }

    public Dictionary<int, SeasonPassItemData> Tiers { get; private init; } = [];

    /// <summary>For each tier the kinds and amounts of its rewards: first the paid ones, then the free ones.</summary>
    public Dictionary<int, List<Dictionary<int, int>>> Rewards { get; private init; } = [];

    public List<LastGiftSSPData> Gifts { get; private init; } = [];

    /// <summary>The kinds and amounts of all last gifts.</summary>
    public Dictionary<int, int> GiftRewards { get; } = [];

    /// <summary>A season can be played with them.</summary>
    public bool IsComplete => Tiers.Count >= FewestTiers && Gifts.Count > 0;

    public static SeasonTables Of(int content)
    {
        var tiers = ConnectDB.Read<Dictionary<int, SeasonPassItemData>>($"SeasonPass{content}");
        var tables = new SeasonTables
        {
            Content = content,
            Tiers = tiers,
            Rewards = tiers.ToDictionary(static tier => tier.Key, static tier =>
                new List<Dictionary<int, int>> { Amounts(tier.Value.TypeRewardBuy, tier.Value.CountRewardBuy), Amounts(tier.Value.TypeRewardFree, tier.Value.CountRewardFree) }),
            Gifts = ConnectDB.Read<List<LastGiftSSPData>>($"SeasonPass_LastGift{content}"),
        };
        foreach (var (kind, amount) in tables.Gifts.SelectMany(static gift => Amounts(gift.TypeReward, gift.CountReward))) tables.GiftRewards.TryAdd(kind, amount);
        return tables;
    }

    /// <summary>The tier that points reach; the first one costs nothing.</summary>
    public int TierAt(int points)
    {
        var (left, tier) = (points, 0);
        while (Tiers.TryGetValue(tier + 1, out var next) && left >= next.Point)
        {
            left -= next.Point;
            tier++;
        }
        return tier;
    }

    /// <summary>What a tier gives to everybody, or to those who have premium.</summary>
    public IReadOnlyList<(REWARD_TYPE Type, int Quantity)> RewardsOf(int tier, bool isPremium) => Plain(Rewards[tier][isPremium ? 0 : 1]);

    /// <summary>What the last gift holds.</summary>
    public IReadOnlyList<(REWARD_TYPE Type, int Quantity)> LastGift => Plain(GiftRewards);

    private static IReadOnlyList<(REWARD_TYPE Type, int Quantity)> Plain(Dictionary<int, int> rewards) => [.. rewards.Select(static reward => Plain(reward.Key, reward.Value))];

    // Some kinds stand for one frame, avatar or sticker of a single season.
    private static (REWARD_TYPE Type, int Quantity) Plain(int kind, int amount) => kind switch
    {
        (int)REWARD_TYPE.Frame_puppy => (REWARD_TYPE.FrameGame, 2),
        (int)REWARD_TYPE.FrameSSP2 => (REWARD_TYPE.FrameGame, 3),
        39 => (REWARD_TYPE.FrameGame, 4),
        43 => (REWARD_TYPE.FrameGame, 5),
        >= 20 and <= 22 => (REWARD_TYPE.Avatar, kind - 16),
        >= 29 and <= 31 => (REWARD_TYPE.Avatar, kind - 22),
        >= 40 and <= 42 => (REWARD_TYPE.Avatar, kind - 30),
        >= 44 and <= 46 => (REWARD_TYPE.Avatar, kind - 31),
        >= 23 and <= 25 => (REWARD_TYPE.Emoji, kind - 22),
        >= 32 and <= 38 => (REWARD_TYPE.Emoji, kind - 28),
        >= 47 and <= 49 => (REWARD_TYPE.Emoji, kind - 36),
        _ => ((REWARD_TYPE)kind, amount),
    };

    private static Dictionary<int, int> Amounts(string kinds, string amounts)
    {
        var rewards = new Dictionary<int, int>();
        foreach (var (kind, amount) in ConnectDB.Numbers(kinds).Zip(ConnectDB.Numbers(amounts))) rewards.TryAdd(kind, amount);
        return rewards;
    }
}

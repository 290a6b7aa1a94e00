namespace Talmoria;

/// <summary>What waits for a player who was away for long.</summary>
public sealed class ItemRewardWelcomeback
{
    /// <summary>The kinds and amounts, as JSON arrays.</summary>
    public string LstIDReward { get; set; } = "";

    public string LstReward { get; set; } = "";

    public IEnumerable<(REWARD_TYPE Type, int Quantity)> Rewards =>
        Json.Read<List<int>>(LstIDReward, "WelcomeBack").Zip(Json.Read<List<int>>(LstReward, "WelcomeBack"), static (type, quantity) => ((REWARD_TYPE)type, quantity));
}

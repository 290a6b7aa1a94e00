namespace Talmoria;

/// <summary>What waits for a player who was away for long.</summary>
public sealed class ItemRewardWelcomeback : RewardRow;

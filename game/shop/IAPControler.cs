namespace Talmoria;

/// <summary>Gives the contents of packs and shows them.</summary>
public static partial class IAPControler
{
    /// <summary>What the pack that was taken last has given.</summary>
    public static List<(REWARD_TYPE Type, int Quantity)> LstItemReward { get; private set; } = null!;

    /// <summary>Opens the reward popup for what was given, unless that is nothing, and forgets it.</summary>
    public static void SetRewardView(List<(REWARD_TYPE Type, int Quantity)> rewards, Action? closed = null)
    {
        var shown = rewards.Where(static reward => reward.Quantity > 0).ToList();
        rewards.Clear();
        RewardIAP2020.Present(shown, closed);
    }

    [OnGameStart]
    private static void Reset() => LstItemReward = [];
}

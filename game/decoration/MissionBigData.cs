namespace Talmoria;

/// <summary>A step of the big mission of the decoration.</summary>
public sealed class MissionBigData
{
    public int Level { get; set; }

    public int CountNeed { get; set; }

    public int TypeReward1 { get; set; }

    public int NumberReward1 { get; set; }

    public int TypeReward2 { get; set; }

    public int NumberReward2 { get; set; }

    public int TypeReward3 { get; set; }

    public int NumberReward3 { get; set; }

    public IReadOnlyList<(REWARD_TYPE Type, int Quantity)> Rewards =>
        [.. RewardList.Usable(RewardList.Of([TypeReward1, TypeReward2, TypeReward3], [NumberReward1, NumberReward2, NumberReward3]))];
}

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

    public IEnumerable<(REWARD_TYPE Type, int Quantity)> Rewards => [((REWARD_TYPE)TypeReward1, NumberReward1), ((REWARD_TYPE)TypeReward2, NumberReward2), ((REWARD_TYPE)TypeReward3, NumberReward3)];
}

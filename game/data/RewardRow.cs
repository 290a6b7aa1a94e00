using System.Text.Json.Serialization;

namespace Talmoria;

/// <summary>A row of a table that lists rewards.</summary>
public abstract class RewardRow
{
    /// <summary>The kinds and amounts of the rewards, as JSON arrays.</summary>
    public string LstIDReward { get; set; } = "";

    public string LstReward { get; set; } = "";

    [JsonIgnore]
    public IReadOnlyList<(REWARD_TYPE Type, int Quantity)> Rewards => RewardList.Read(LstIDReward, LstReward, GetType().Name);
}

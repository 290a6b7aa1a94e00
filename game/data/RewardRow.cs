using System.Text.Json.Serialization;

namespace Talmoria;

/// <summary>A row of a table that lists rewards.</summary>
public abstract class RewardRow
{
    /// <summary>The kinds and amounts of the rewards, as JSON arrays.</summary>
    public string LstIDReward { get; set; } = "";

    public string LstReward { get; set; } = "";

    [JsonIgnore]
    public IEnumerable<(REWARD_TYPE Type, int Quantity)> Rewards =>
        Json.Read<List<int>>(LstIDReward, GetType().Name).Zip(Json.Read<List<int>>(LstReward, GetType().Name), static (type, quantity) => ((REWARD_TYPE)type, quantity));
}

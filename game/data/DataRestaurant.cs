namespace Talmoria;

/// <summary>What the save holds about one restaurant.</summary>
public sealed partial class DataRestaurant : DataManagerBase
{
    /// <summary>"ok" when the reward for all stars was taken.</summary>
    public string RewardFullStar
    {
        get => GetString("reward_fullstar");
        set => SetString("reward_fullstar", value);
    }
}

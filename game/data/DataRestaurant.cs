namespace Talmoria;

/// <summary>What the save holds about one restaurant. A mark is set when it reads "ok".</summary>
public sealed partial class DataRestaurant : DataManagerBase
{
    public int Id { get; set; }

    public DataUpgrade dataUpgrade { get; } = new();

    /// <summary>The restaurant is open.</summary>
    public string UnlockRes
    {
        get => GetString("unlockstate", "");
        set => SetString("unlockstate", value);
    }

    /// <summary>A level of it was begun.</summary>
    public string PlayLevelBeginRes
    {
        get => GetString("level_begin", "");
        set => SetString("level_begin", value);
    }

    /// <summary>The reward for all its stars was given.</summary>
    public string RewardFullStar
    {
        get => GetString("reward_fullstar", "");
        set => SetString("reward_fullstar", value);
    }

    public override void SetPrefix(string prefix)
    {
        base.SetPrefix(prefix);
        dataUpgrade.SetPrefix($"upgr_{prefix}");
    }

    public override void DeleteAll()
    {
        base.DeleteAll();
        dataUpgrade.DeleteAll();
    }
}

namespace Talmoria;

/// <summary>A task of the day as the player sees it.</summary>
public sealed class DailyTaskObj
{
    public int group { get; set; }

    public int idTask { get; set; }

    public string name { get; set; } = "";

    public int Goal { get; set; }

    public int Metal { get; set; }

    public int rewardType { get; set; }

    public int numReward { get; set; }

    public int scoreCurrent { get; set; }

    /// <summary>How much is done: 1 for all of it, -1 when the reward was taken.</summary>
    public float perDone { get; set; }
}

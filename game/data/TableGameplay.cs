namespace Talmoria;

/// <summary>What one level asks for.</summary>
public sealed class TableGameplay
{
    public int Level { get; set; }

    /// <summary>0: the level has a number of guests, 1: it lasts some seconds.</summary>
    public int Mode { get; set; }

    /// <summary>What counts for the goal: 1 coins, 2 dishes, 3 likes, 4 coins of combos.</summary>
    public int Type { get; set; }

    /// <summary>What must not happen: 1 food in the bin, 2 burnt food, 3 a guest who leaves hungry; 0 for no rule.</summary>
    public int Codition { get; set; }

    /// <summary>Guests, or seconds.</summary>
    public int CusNum { get; set; }

    public int Goal { get; set; }

    /// <summary>Seconds that a guest waits.</summary>
    public int TimeWait { get; set; }

    /// <summary>Seconds between two guests.</summary>
    public int TimeInit { get; set; }

    /// <summary>Seconds within which the next dish keeps a combo.</summary>
    public int TimeCombo { get; set; }

    /// <summary>Seconds that a dish gives back to a guest who waits for more.</summary>
    public int ExtraTime { get; set; }

    /// <summary>The gems for winning it.</summary>
    public int RewardGem { get; set; }

    /// <summary>1 for a hard level.</summary>
    public int FlagHard { get; set; }

    /// <summary>The gems that its hardness adds; with 2 it is very hard.</summary>
    public int GemRewardHard { get; set; }

    /// <summary>The booster that is recommended, by its reward number; -1 for none.</summary>
    public int Boost { get; set; }

    /// <summary>"0", or the upgrades that it needs: "3_2,5_2" for item 3 and item 5 at level 2.</summary>
    public string NeedToUpgrade { get; set; } = "0";

    /// <summary>The unit of all walking times of guests, in seconds; 0 for the usual one.</summary>
    public float speedCus { get; set; }
}

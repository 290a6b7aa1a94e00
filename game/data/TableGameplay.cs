namespace Talmoria;

/// <summary>What one level asks for.</summary>
public sealed class TableGameplay
{
    public int Level { get; set; }
    public int Mode { get; set; }
    public int Type { get; set; }
    public int Codition { get; set; }

    /// <summary>Guests, or seconds.</summary>
    public int CusNum { get; set; }

    public int Goal { get; set; }
    public int TimeWait { get; set; }
    public int TimeInit { get; set; }
    public int TimeCombo { get; set; }
    public int ExtraTime { get; set; }
    public int RewardGem { get; set; }
    public int FlagHard { get; set; }
    public int GemRewardHard { get; set; }
    public int Boost { get; set; }

    /// <summary>"0", or the upgrades that it needs: "3_2,5_2" for item 3 and item 5 at level 2.</summary>
    public string NeedToUpgrade { get; set; } = "0";

    public float speedCus { get; set; }
}

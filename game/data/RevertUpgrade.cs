namespace Talmoria;

/// <summary>What it costs to have the upgrades of a restaurant at once.</summary>
public sealed class RevertUpgrade
{
    public int ID { get; set; }

    public int Revert_Time_Gem { get; set; }

    public int Revet_Time_Ads { get; set; }
}

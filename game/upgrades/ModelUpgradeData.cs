namespace Talmoria;

/// <summary>The saved state of a thing in a kitchen.</summary>
public sealed class ModelUpgradeData
{
    public int id { get; set; }

    public int lvl { get; set; }

    public int eff { get; set; }

    /// <summary>The highest level whose look was shown in the kitchen.</summary>
    public int effgp { get; set; }
}

namespace Talmoria;

public sealed partial class HeartTimeLest
{
    /// <summary>A cupcake is at work; the guest's time stands still.</summary>
    public bool isCupcakeAnimationRunning;

    /// <summary>Makes the guest patient again, after the patience booster.</summary>
    public void AddTimesBoostPatience() => timeTemp = GameSetting.TIME_CUS;

    /// <summary>Makes the guest patient again, after a cupcake.</summary>
    public void AddTimesBoost10()
    {
        timeTemp = GameSetting.TIME_CUS;
        isCupcakeAnimationRunning = false;
    }
}

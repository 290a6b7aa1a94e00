namespace Talmoria;

/// <summary>The patience of a guest.</summary>
public sealed partial class HeartTimeLest : Component
{
    public Image? imgLike;

    /// <summary>Seconds that the guest still waits.</summary>
    public float timeTemp;

    /// <summary>The likes that the guest will give.</summary>
    public int MaxLike = 1;

    public void AddTimes(float _time) => timeTemp += _time;

    public void AddTimesBoost(float _time) => timeTemp += _time;
}

namespace Talmoria;

/// <summary>An upgrade that is on its way.</summary>
public sealed class DataTimeUpgrade
{
    public int IDItem { get; set; }

    public int IDRes { get; set; }

    /// <summary>How many seconds it takes, and the stored time of its order.</summary>
    public int TimeWait { get; set; }

    public string TimeClick { get; set; } = "";

    public int valueUp1 { get; set; }

    public int valueUp2 { get; set; }

    public int valueUp3 { get; set; }
}

namespace Talmoria;

/// <summary>What a tester's device may do.</summary>
public sealed class TableTestButton
{
    public string DeviceID { get; set; } = "";

    public int State { get; set; }

    public int LevelUnlock { get; set; }

    public string Name { get; set; } = "";

    public int MapID { get; set; }
}

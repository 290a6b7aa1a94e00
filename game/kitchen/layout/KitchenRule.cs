namespace Talmoria;

/// <summary>A rule by which things are placed or shown, in a kitchen without classes of its own.</summary>
public sealed class KitchenRule
{
    /// <summary>Who applies it: SetPosItemGamePlay, ManagePosClose or CreateSoda.</summary>
    public string by { get; set; } = nameof(SetPosItemGamePlay);

    /// <summary>The names of the parts.</summary>
    public List<string> parts { get; set; } = [];

    /// <summary>The upgrade item whose level chooses the places.</summary>
    public int upgradeItem { get; set; }

    /// <summary>For each level the places of the parts as x, y, x, y and so on.</summary>
    public float[][] places { get; set; } = [];
}

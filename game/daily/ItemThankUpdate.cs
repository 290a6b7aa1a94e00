namespace Talmoria;

/// <summary>The thanks for an update.</summary>
public sealed class ItemThankUpdate
{
    public List<int> LstID_Reward { get; set; } = [];

    public List<int> NumID_Reward { get; set; } = [];
}

namespace Talmoria;

/// <summary>A gift for points beyond the last tier of a season pass.</summary>
public sealed class LastGiftSSPData
{
    public int ID { get; set; }
    public int Point { get; set; }
    public string TypeReward { get; set; } = "";
    public string CountReward { get; set; } = "";
    public int TypeFame { get; set; }
    public int TypeBundle { get; set; }

    /// <summary>The tier from which first wins in a row count three times.</summary>
    public int levelx3Point { get; set; }
}

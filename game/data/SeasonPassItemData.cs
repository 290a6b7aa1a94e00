namespace Talmoria;

/// <summary>One tier of a season pass.</summary>
public sealed class SeasonPassItemData
{
    public int ID { get; set; }
    public int Point { get; set; }
    public string TypeRewardBuy { get; set; } = "";
    public string CountRewardBuy { get; set; } = "";
    public string TypeRewardFree { get; set; } = "";
    public string CountRewardFree { get; set; } = "";
    public int TypeFameBuy { get; set; }
    public int TypeFameFree { get; set; }
    public string TypeBundle { get; set; } = "";
    public bool SpecialReward { get; set; }

    /// <summary>The look of the chest that several rewards come in, from 1 to 3.</summary>
    public int Chest => int.TryParse(TypeBundle, out var look) ? look : 1;
}

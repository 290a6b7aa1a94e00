namespace Talmoria;

/// <summary>How often the map offers ads, and what they bring.</summary>
public sealed class TableAds
{
    public int ID { get; set; }

    public int VideoAds { get; set; }

    public int BtnAdsmap { get; set; }

    public int Reward_BtnAdsmap_min { get; set; }

    public int Reward_BtnAdsmap_max { get; set; }
}

namespace Talmoria;

/// <summary>How often players are asked for a rating, and see ads between levels.</summary>
public sealed class TableRateAds
{
    public int ID { get; set; }

    public int Rate_Num { get; set; }

    public int Ads_Num { get; set; }

    public int Ads_Gamewin { get; set; }

    public int Ads_On { get; set; }

    public int SP_Num { get; set; }

    public int SP_On { get; set; }

    public int StateRate { get; set; }

    public int Ads_Gamepause { get; set; }

    public int AdsPause { get; set; }

    public float TimeLoadAds { get; set; }
}

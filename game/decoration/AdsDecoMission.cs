namespace Talmoria;

/// <summary>What an ad mission of the decoration brings.</summary>
public sealed class AdsDecoMission
{
    public int ID { get; set; }

    public int NumAds { get; set; }

    public int Type1 { get; set; }

    public int Type2 { get; set; }

    public int Type3 { get; set; }

    public int NumType1 { get; set; }

    public int NumType2 { get; set; }

    public int NumType3 { get; set; }

    public int TimeDelay { get; set; }
}

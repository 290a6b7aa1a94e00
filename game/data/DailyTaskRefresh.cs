namespace Talmoria;

/// <summary>What another task of the day costs.</summary>
public sealed class DailyTaskRefresh
{
    public int Typeprice { get; set; }

    public int Numprice { get; set; }

    public int NumAds { get; set; }

    public int TimeResetAds { get; set; }
}

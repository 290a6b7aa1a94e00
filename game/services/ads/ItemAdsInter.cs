namespace Talmoria;

/// <summary>When a group of players sees ads between levels.</summary>
public sealed class ItemAdsInter
{
    public int ID { get; set; }

    public string Type { get; set; } = "";

    public int LevelUnlock { get; set; }

    /// <summary>Wins, losses and pauses until the next ad.</summary>
    public int CountWin { get; set; }

    public int CountLose { get; set; }

    public int CountPause { get; set; }

    /// <summary>A player sees one ad more than this in all; below 0 there are none.</summary>
    public int NumAds { get; set; }

    /// <summary>The shortest times between two ads, in seconds.</summary>
    public int Delayshow { get; set; }

    public int DelayshowWinLose { get; set; }

    public int DelayshowPause { get; set; }
}

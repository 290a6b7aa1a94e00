namespace Talmoria;

// What the map wants to know about the levels that were played.
public sealed partial class UIMapHandle
{
    /// <summary>Wins since the start of the game.</summary>
    public static int CountGamewin { get; private set; }

    /// <summary>Lost levels since the last sale.</summary>
    public static int CountGameLose { get; set; }

    /// <summary>The welcome pack is offered again.</summary>
    public static bool showWelComePack { get; set; }

    /// <summary>A round was won.</summary>
    public static void CountWin()
    {
        CountGamewin++;
        WinsInPeace++;
        hasSeenNews = false;
        Tournament.LoadResult();
    }

    [OnGameStart]
    private static void ResetResults()
    {
        CountGamewin = CountGameLose = 0;
        showWelComePack = true;
    }
}

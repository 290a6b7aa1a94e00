namespace Talmoria;

// How the last level ended; the sale depends on it.
public sealed partial class FlashSaleManager
{
    public static bool isGameWin { get; set; }

    /// <summary>A level was played since the last sale.</summary>
    public static bool isPlayGame { get; set; }

    /// <summary>Why the last level was lost: 1 time, 2 guests, 3 a hungry guest, 4 food in the bin, 5 burnt food; 0 when it was won.</summary>
    public static int TypeLose { get; set; }

    [OnGameStart]
    private static void ResetResults()
    {
        isGameWin = isPlayGame = false;
        TypeLose = 0;
    }
}

namespace Talmoria;

/// <summary>The offer of the day.</summary>
public sealed partial class DailyOfferController : PopupBase
{
    public static Dictionary<int, DailyOfferItem> dicPack { get; set; } = null!;

    public static Dictionary<int, DailyOfferStage> dicStage { get; set; } = null!;

    [OnGameStart]
    private static void Reset() => (dicPack, dicStage) = ([], []);
}

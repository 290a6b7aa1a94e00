namespace Talmoria;

// The missions of the decoration, and upgrades on their way.
public static partial class GameSetting
{
    /// <summary>The missions of the two areas.</summary>
    public static Dictionary<int, MisionData> _MissionDecorateData { get; set; } = null!;

    public static Dictionary<int, MisionData> _MissionDecorate2Data { get; set; } = null!;

    public static Dictionary<int, MissionBigData> _MissionBigData { get; set; } = null!;

    /// <summary>What ad missions bring; null before it is loaded.</summary>
    public static List<AdsDecoMission>? _AdsDecoMission { get; set; }

    /// <summary>The upgrades on their way, by restaurant and item ("3_5").</summary>
    public static Dictionary<string, DataTimeUpgrade> dictTimeWaitUpgrade { get; set; } = null!;

    [OnGameStart]
    private static void ResetDecoration()
    {
        (_MissionDecorateData, _MissionDecorate2Data, _MissionBigData, _AdsDecoMission) = ([], [], [], null);
        dictTimeWaitUpgrade = [];
    }
}

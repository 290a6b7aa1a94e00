namespace Talmoria;

/// <summary>The piggy bank, which won levels fill with gems.</summary>
public sealed partial class PiggyBankManage : PopupBase
{
    /// <summary>The piggy banks by group of players.</summary>
    public static Dictionary<int, PiggyData> dicPiggy { get; set; } = null!;

    /// <summary>The gems in it.</summary>
    public static int gemCollected => StoredSettings.GetInt("GEM_COLLECT01");

    /// <summary>A won level has brought gems that the map hasn't shown yet.</summary>
    public static bool isCollectGem { get; set; }

    /// <summary>Puts the gems of a won level into it, once there is one.</summary>
    public static void AddPiggyBankPoint(int levelStage) { }

    [OnGameStart]
    private static void Reset() => (dicPiggy, isCollectGem) = ([], false);
}

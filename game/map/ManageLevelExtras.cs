namespace Talmoria;

/// <summary>The extra jobs that restaurants with all their stars offer.</summary>
public static partial class ManageLevelExtras
{
    /// <summary>The level of the waiting extra job by restaurant.</summary>
    public static Dictionary<int, int> _idlevelExtraRes { get; private set; } = null!;

    [OnGameStart]
    private static void Reset() => _idlevelExtraRes = [];
}

namespace Talmoria;

/// <summary>The map of a world.</summary>
public sealed partial class UIMapHandle : Component
{
    /// <summary>The player comes back from a level.</summary>
    public static bool isPlayGame { get; set; }

    [OnGameStart]
    private static void Reset() => isPlayGame = false;
}

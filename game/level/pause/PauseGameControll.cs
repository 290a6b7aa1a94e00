namespace Talmoria;

/// <summary>The panel that is shown while a level is paused.</summary>
public sealed partial class PauseGameControll : Component
{
    /// <summary>The panel has opened by itself, since the game went to the background.</summary>
    public static bool isSleepGame { get; set; }

    [OnGameStart]
    private static void Reset() => isSleepGame = false;
}

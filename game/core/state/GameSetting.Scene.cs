namespace Talmoria;

public static partial class GameSetting
{
    /// <summary>The kind of the scene that is shown.</summary>
    public static STATUSGAME STATUSGAME { get; set; }

    [OnGameStart]
    private static void ResetScene() => STATUSGAME = STATUSGAME.SceneDownload;
}

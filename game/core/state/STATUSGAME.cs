namespace Talmoria;

/// <summary>The kinds of scenes.</summary>
public enum STATUSGAME
{
    SceneDownload,
    SceneMap,
    SceneGamePlay,
    SceneDecorate,
}

namespace Talmoria;

/// <summary>The screen of the season pass.</summary>
public sealed partial class SeasonPassControl : PopupBase
{
    /// <summary>The pictures of the running season by name, once they are there.</summary>
    public static Dictionary<string, Picture>? listSprite { get; set; }

    [OnGameStart]
    private static void Reset() => listSprite = null;
}

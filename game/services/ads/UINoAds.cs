namespace Talmoria;

/// <summary>Says that there is no video to watch now.</summary>
public sealed class UINoAds : NoAdPopup
{
    /// <summary>Opens it above the screen that asked for a video.</summary>
    public static void Open()
    {
        if (UIController.Instance?._parent is { } parent) Templates.Create<UINoAds>(parent).GameObject.SetActive(true);
    }

    [Template("Prefabs/UI/UINoAds")]
    private static GameObject Build() => Build<UINoAds>("UINoAds");
}

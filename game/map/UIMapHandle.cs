namespace Talmoria;

/// <summary>The map of a world.</summary>
public sealed partial class UIMapHandle : Component
{
    private static Instance<UIMapHandle> instance;

    public static UIMapHandle? Instance => instance.Value;

    /// <summary>The player comes back from a level.</summary>
    public static bool isPlayGame { get; set; }

    /// <summary>Carries the lessons of the map.</summary>
    public GameObject ObjectTut { get; set; } = null!;

    /// <summary>Shows whether there is a video to watch, or how long until the next one.</summary>
    public void CheckTimeWatchAds() { }

    /// <summary>Shows how the path opens up to a new gate.</summary>
    public void EffectNewLanding(int gate, int from) { }

    /// <summary>Offers to sign in to the social network.</summary>
    public void ShowPopupFB()
    {
        ConnectDB.LoadRewardLoginFB();
        UIController.Instance?.InitPopupFaceBook();
    }

    protected override void OnEnable() => instance.Set(this);

    protected override void OnDisable() => instance.Clear(this);

    [OnGameStart]
    private static void Reset() => isPlayGame = false;
}

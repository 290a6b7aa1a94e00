namespace Talmoria;

/// <summary>Covers the screen until the next scene is there, and then clears away from above it.</summary>
public sealed class LoadingCover : Component
{
    private const float LeaveTime = 0.25f;
    private const int AboveAll = 2000;

    /// <summary>Takes all covers away from a scene that has arrived.</summary>
    public static void ClearAway()
    {
        foreach (var cover in GameLoop.All<LoadingCover>().ToArray()) cover.Leave();
    }

    /// <summary>Lets the cover outlive its scene and stand above the next one.</summary>
    public void Keep()
    {
        GameObject.GetOrAdd<Sorting>().Layer = "Tutorial";
        GameObject.Get<Sorting>()!.Order = AboveAll;
        Scenes.Kept.Add(GameObject);
    }

    private void Leave()
    {
        var group = GameObject.GetOrAdd<CanvasGroup>();
        group.TakesTaps = false;
        group.TweenAlpha(0, LeaveTime).RealTime().OnDone(GameObject.Destroy);
    }
}

namespace Talmoria;

/// <summary>Covers the screen until the next scene is there, and then opens onto it like an iris.</summary>
public sealed class LoadingCover : Component, IWorksUnseen
{
    private const float LeaveTime = 0.4f;
    private const int AboveAll = 2000;

    private Iris iris = null!;

    /// <summary>Makes a cover of an object that has nothing to show yet.</summary>
    public static LoadingCover AddTo(GameObject root)
    {
        var iris = root.Add<Iris>(static iris => iris.Color = Color.Parse("#FFF6E8"));
        return root.Add<LoadingCover>(cover => cover.iris = iris);
    }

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

    /// <summary>Closes over the scene that is left.</summary>
    public void Close(float seconds) => Turn(iris.Widest, 0, seconds).Ease(Ease.OutCubic);

    /// <summary>Opens onto what lies below.</summary>
    public void Leave()
    {
        GameObject.GetOrAdd<CanvasGroup>().TakesTaps = false;
        Turn(iris.Radius, iris.Widest, LeaveTime).Ease(Ease.InQuad).OnDone(GameObject.Destroy);
    }

    private Tween Turn(float from, float to, float seconds)
    {
        Tweens.KillAll(GameObject);
        iris.Radius = from;
        return GameObject.TweenFloat(from, to, seconds, radius => iris.Radius = radius).RealTime();
    }
}

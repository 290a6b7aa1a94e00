namespace Talmoria;

/// <summary>Keeps the player waiting while something is on its way.</summary>
public sealed class LoadAds : Component
{
    /// <summary>Takes it away after some real seconds.</summary>
    public void SefDestroyLoad(float timewait)
    {
        StopAllRoutines();
        StartRoutine(WaitDestroy(timewait));
    }

    private IEnumerator<Wait> WaitDestroy(float timewait)
    {
        yield return Wait.Real(timewait);
        GameObject.Destroy();
    }

    [Template("Prefab/LoadAds")]
    private static GameObject Build()
    {
        var root = new GameObject("LoadAds");
        root.Stretch();
        root.Backdrop();
        root.Waiting(0, 0);
        return root.Add<LoadAds>().GameObject;
    }
}

namespace Talmoria;

/// <summary>Food that slides along a path and is gone at its end.</summary>
public sealed class FoodEffect : Component
{
    /// <summary>The name of the path; without one the food stays.</summary>
    public string pathName = "";
    public float time = 1;

    public void DestroyObj() => GameObject.Destroy();

    protected override void OnStart()
    {
        if (pathName.Length > 0) ScenePath.Follow(GameObject, pathName, time).OnDone(DestroyObj);
    }
}

namespace Talmoria;

/// <summary>Flies along a path to a counter and is gone.</summary>
public sealed class DestroyObject : Component
{
    private const float FlightTime = 0.8f;

    /// <summary>The name of the path.</summary>
    public string path = "";

    /// <summary>What answers the landing.</summary>
    public GameObject? _target;

    public void Initialize(Vector2 destination, GameObject parent, Vector2 localPosition, Vector2 localScale)
    {
        GameObject.SetParent(parent);
        (GameObject.LocalPosition, GameObject.LocalScale) = (localPosition, localScale);
    }

    public void scaleTopbar()
    {
        Landing.Pulse(_target);
        GameObject.Destroy();
    }

    protected override void OnStart() => ScenePath.Follow(GameObject, path, FlightTime).Ease(Ease.InQuad).OnDone(scaleTopbar);
}

namespace Talmoria;

/// <summary>A service of which the first copy lives through all scenes and later ones remove themselves.</summary>
public abstract class SingletonPersistent<T> : Component
    where T : SingletonPersistent<T>
{
    private static Instance<T> instance;

    public static T? Instance => instance.Value;

    public static bool IsInstanced => Instance != null;

    protected override void OnWake()
    {
        if (Instance == null) instance.Set((T)this);
        else if (Instance != this) GameObject.Destroy();
        if (GameObject.Parent == null) Scenes.Keep(GameObject);
    }
}

namespace Talmoria;

/// <summary>A component of which a scene has one; when it is missing, one is made for this scene.</summary>
public abstract class MonoSingleton<T> : Component
    where T : MonoSingleton<T>, new()
{
    private static Instance<T> m_Instance;

    private bool IsTemporary { get; set; }

    public static T Instance => m_Instance.Value ?? Take(GameLoop.All<T>().FirstOrDefault() ?? MakeTemporary());

    /// <summary>Whether the present one had to be made.</summary>
    public static bool isTemporaryInstance => m_Instance.Value is { IsTemporary: true };

    /// <summary>Prepares the component once.</summary>
    public virtual void Init() { }

    protected override void OnWake()
    {
        if (m_Instance.Value is { } known && known != this) Destroy();
        else Take((T)this);
    }

    private static T MakeTemporary() => Scenes.Current.Add($"Temp Instance of {typeof(T)}").Add<T>(static made => made.IsTemporary = true);

    private static T Take(T component)
    {
        if (m_Instance.Value == component) return component;
        m_Instance.Set(component);
        component.Init();
        return component;
    }
}

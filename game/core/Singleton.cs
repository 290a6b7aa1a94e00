namespace Talmoria;

/// <summary>A component that is looked up or made when it is first asked for.</summary>
public abstract class Singleton<T> : Component
    where T : Singleton<T>, new()
{
    private static Instance<T> m_Instance;

    private bool isShuttingDown;

    /// <summary>The one of the present scene, or a new one that lives through all scenes; null once the game ends.</summary>
    public static T? Instance
    {
        get
        {
            if (m_Instance.Value is { } known)
            {
                if (!known.isShuttingDown) return known;
                Log.Warning($"[Singleton] Instance '{typeof(T)}' already destroyed. Returning null.");
                return null;
            }
            if (GameLoop.All<T>().FirstOrDefault() is not { } found)
            {
                found = new GameObject($"{typeof(T)} (Singleton)").Add<T>();
                Scenes.Kept.Add(found.GameObject);
            }
            m_Instance.Set(found);
            return found;
        }
    }

    protected override void OnQuit() => isShuttingDown = true;
}

namespace Talmoria.Engine;

/// <summary>The objects that are there together and go together.</summary>
public sealed class Scene
{
    private readonly List<GameObject> roots = [];

    internal Scene(int index, string name)
    {
        Index = index;
        Name = name;
    }

    public int Index { get; }

    public string Name { get; }

    /// <summary>The objects without a parent, in drawing order.</summary>
    public IReadOnlyList<GameObject> Roots => roots;

    /// <summary>Puts an object into the scene.</summary>
    public GameObject Add(GameObject gameObject)
    {
        if (!Alive(gameObject) || ReferenceEquals(gameObject.Scene, this)) return gameObject;
        gameObject.SetParent(null);
        gameObject.Scene?.Remove(gameObject);
        gameObject.Scene = this;
        roots.Add(gameObject);
        gameObject.SceneChanged();
        return gameObject;
    }

    /// <summary>Puts a new, empty object into the scene.</summary>
    public GameObject Add(string name) => Add(new GameObject(name));

    internal bool IsOpen { get; private set; }

    internal void Remove(GameObject gameObject) => roots.Remove(gameObject);

    internal void Open()
    {
        IsOpen = true;
        foreach (var root in roots.ToArray()) root.SceneChanged();
    }

    internal void Close()
    {
        IsOpen = false;
        foreach (var root in roots.ToArray()) root.Destroy();
    }
}

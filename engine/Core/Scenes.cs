using System.Reflection;

namespace Talmoria.Engine;

/// <summary>The present scene, the objects that outlive scenes, and the way from one scene to the next.</summary>
public static class Scenes
{
    private static readonly Dictionary<string, (int Index, Func<Scene, IEnumerator<Wait>?> Build)> Known =
        GameAssemblies.Marked<SceneAttribute>().ToDictionary(static marked => marked.Mark.Name, static marked => (marked.Mark.Index, BuilderOf(marked.Method)));

    private static readonly List<SceneLoad> Loading = [];

    /// <summary>The present scene.</summary>
    public static Scene Current { get; private set; } = new(-1, "");

    /// <summary>The objects that live on when the scene changes.</summary>
    public static Scene Kept { get; private set; } = new(-1, "Kept");

    [OnGameStart]
    private static void Reset()
    {
        Loading.Clear();
        Current = new Scene(-1, "");
        Current.Open();
        Kept = new Scene(-1, "Kept");
        Kept.Open();
    }

    /// <summary>Whether there is a scene of this name.</summary>
    public static bool Exists(string name) => Known.ContainsKey(name);

    /// <summary>The names of all scenes.</summary>
    public static IEnumerable<string> Names => Known.Keys;

    /// <summary>Begins to load a scene by its number; null when there is none.</summary>
    public static SceneLoad? Load(int index) => Load(Known.FirstOrDefault(scene => scene.Value.Index == index).Key ?? $"scene {index}");

    /// <summary>Begins to load a scene by its name; null when there is none.</summary>
    public static SceneLoad? Load(string name)
    {
        if (!Known.TryGetValue(name, out var known))
        {
            Log.Error($"there is no scene \"{name}\"");
            return null;
        }
        var load = new SceneLoad(new Scene(known.Index, name), known.Build);
        Loading.Add(load);
        return load;
    }

    /// <summary>Keeps an object, and what is below it, when the scene changes. Objects with a parent stay where they are.</summary>
    public static void Keep(GameObject gameObject)
    {
        if (gameObject.Parent == null) Kept.Add(gameObject);
    }

    /// <summary>An object by its path of names, the present scene first.</summary>
    public static GameObject? Find(string path) => FindIn(Current, path) ?? FindIn(Kept, path);

    internal static void Step()
    {
        for (var i = 0; i < Loading.Count; i++) Loading[i].Step();
        Loading.RemoveAll(static load => load.IsDone);
    }

    internal static void Activate(Scene scene)
    {
        Current.Close();
        GameLoop.RunDestruction();
        Current = scene;
        scene.Open();
    }

    internal static void ScreenChanged()
    {
        foreach (var root in Current.Roots) root.PlaceChanged();
        foreach (var root in Kept.Roots) root.PlaceChanged();
    }

    private static Func<Scene, IEnumerator<Wait>?> BuilderOf(MethodInfo method)
    {
        if (method.ReturnType != typeof(void)) return method.CreateDelegate<Func<Scene, IEnumerator<Wait>?>>();
        var build = method.CreateDelegate<Action<Scene>>();
        return scene =>
        {
            build(scene);
            return null;
        };
    }

    private static GameObject? FindIn(Scene scene, string path)
    {
        var cut = path.IndexOf('/');
        var name = cut < 0 ? path : path[..cut];
        foreach (var root in scene.Roots)
        {
            if (root.Name != name) continue;
            if (cut < 0) return root;
            if (root.Find(path[(cut + 1)..]) is { } found) return found;
        }
        return null;
    }
}

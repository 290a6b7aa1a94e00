using System.Globalization;

namespace Talmoria.Engine;

/// <summary>Everything that the game creates by a resource path.</summary>
public static class Templates
{
    private static readonly Dictionary<string, Func<GameObject>> Known = new(StringComparer.Ordinal);

    /// <summary>All paths, in order.</summary>
    public static IEnumerable<string> Paths => Known.Keys.Order(StringComparer.Ordinal);

    [OnGameStart]
    private static void Reset()
    {
        if (Known.Count > 0) return;
        foreach (var (method, mark) in GameAssemblies.Marked<TemplateAttribute>()) Register(mark.Path, method.CreateDelegate<Func<GameObject>>());
        foreach (var (method, mark) in GameAssemblies.Marked<NumberedTemplatesAttribute>())
        {
            var build = method.CreateDelegate<Func<int, GameObject>>();
            foreach (var number in Enumerable.Range(1, mark.Count)) Register(mark.Path + number.ToString(CultureInfo.InvariantCulture), () => build(number));
        }
    }

    private static void Register(string path, Func<GameObject> build)
    {
        if (!Known.TryAdd(path, build)) Log.Error($"two templates are named \"{path}\"");
    }

    /// <summary>Whether there is a template of this path.</summary>
    public static bool Exists(string path) => Known.ContainsKey(path);

    /// <summary>A new object from its template, switched off, so that it can be filled before it wakes; null when there is none.</summary>
    public static GameObject? Create(string path, GameObject? parent = null)
    {
        if (!Known.TryGetValue(path, out var build))
        {
            Log.Error($"there is no template \"{path}\"");
            return null;
        }
        var created = build();
        created.SetActive(false);
        created.Name += "(Clone)";
        if (parent != null) created.SetParent(parent);
        return created;
    }
}

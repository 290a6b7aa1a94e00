using System.Globalization;

namespace Talmoria.Engine;

/// <summary>Everything that the game creates from a template: by the component whose class builds it, or by its resource path where data or one of several looks decide.</summary>
public static class Templates
{
    private static readonly Dictionary<string, Func<GameObject>> Known = new(StringComparer.Ordinal);
    private static readonly Dictionary<Type, string> Own = [];

    /// <summary>All paths, in order.</summary>
    public static IEnumerable<string> Paths => Known.Keys.Order(StringComparer.Ordinal);

    static Templates()
    {
        foreach (var builder in GameAssemblies.Marked<TemplateAttribute>().GroupBy(static template => template.Method.DeclaringType!))
        {
            foreach (var (method, mark) in builder) Register(mark.Path, method.CreateDelegate<Func<GameObject>>());
            if (builder.Count() == 1) Own[builder.Key] = builder.Single().Mark.Path;
        }
        foreach (var (method, mark) in GameAssemblies.Marked<NumberedTemplatesAttribute>())
        {
            var build = method.CreateDelegate<Func<int, GameObject>>();
            foreach (var number in Enumerable.Range(mark.First, mark.Last - mark.First + 1)) Register(mark.Path + number.ToString(CultureInfo.InvariantCulture), () => build(number));
        }
    }

    private static void Register(string path, Func<GameObject> build)
    {
        if (!Known.TryAdd(path, build)) Log.Error($"two templates are named \"{path}\"");
    }

    /// <summary>Whether there is a template of this path.</summary>
    public static bool Exists(string path) => Known.ContainsKey(path);

    /// <summary>The path of the one template that a component's class builds.</summary>
    public static string PathOf(Type component) =>
        Own.TryGetValue(component, out var path) ? path : throw new InvalidOperationException($"{component.Name} doesn't build one template");

    /// <summary>A new component on an object from the template that its class builds, switched off, so that it can be filled before it wakes.</summary>
    public static T Create<T>(GameObject? parent = null) where T : Component => Create(PathOf(typeof(T)), parent)!.Get<T>()!;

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

using System.Collections.Concurrent;
using System.Reflection;

namespace Talmoria.Engine;

/// <summary>Which of the per-frame steps a component class has, so that only those are called.</summary>
internal sealed class ComponentKind
{
    private static readonly ConcurrentDictionary<Type, ComponentKind> Known = new();

    private ComponentKind(Type type)
    {
        HasFrame = Overrides(type, "OnFrame");
        HasLateFrame = Overrides(type, "OnLateFrame");
    }

    public bool HasFrame { get; }

    public bool HasLateFrame { get; }

    public static ComponentKind Of(Component component) => Known.GetOrAdd(component.GetType(), static type => new ComponentKind(type));

    private static bool Overrides(Type type, string method) =>
        type.GetMethod(method, BindingFlags.Instance | BindingFlags.NonPublic)!.DeclaringType != typeof(Component);
}

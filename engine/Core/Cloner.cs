using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Talmoria.Engine;

internal static class Cloner
{
    private static readonly ConcurrentDictionary<Type, FieldInfo[]> Fields = new();

    public static GameObject Clone(GameObject source, GameObject? parent)
    {
        var copies = new Dictionary<object, object>(ReferenceEqualityComparer.Instance);
        var copy = CopyObjects(source, copies);
        copy.Name = source.Name + "(Clone)";
        FillComponents(source, copies);
        if (parent != null) copy.SetParent(parent);
        return copy;
    }

    private static GameObject CopyObjects(GameObject source, Dictionary<object, object> copies)
    {
        var copy = new GameObject(source.Name);
        copies[source] = copy;
        copy.CopyPlace(source);
        copy.CopyFlags(source);
        foreach (var component in source.Components) copies[component] = Activator.CreateInstance(component.GetType(), true)!;
        foreach (var child in source.Children) CopyObjects(child, copies).SetParent(copy);
        return copy;
    }

    private static void FillComponents(GameObject source, Dictionary<object, object> copies)
    {
        foreach (var component in source.Components)
        {
            var copy = (Component)copies[component];
            foreach (var field in FieldsOf(component.GetType())) field.SetValue(copy, Map(field.GetValue(component), copies));
            ((GameObject)copies[source]).Attach(copy);
            if (!component.Enabled) copy.Enabled = false;
        }
        foreach (var child in source.Children) FillComponents(child, copies);
    }

    // Everything that belongs to the copied tree is replaced by its copy; lists, arrays and callbacks are copied with what they hold.
    private static object? Map(object? value, Dictionary<object, object> copies)
    {
        switch (value)
        {
            case null or string: return value;
            case GameObject or Component: return copies.GetValueOrDefault(value, value);
            case Tween: return default(Tween);
            case Sequence: return default(Sequence);
            case Delegate call: return MapCall(call, copies);
            case Array array:
                var newArray = (Array)array.Clone();
                if (array.Rank == 1 && !array.GetType().GetElementType()!.IsPrimitive)
                {
                    for (var i = 0; i < newArray.Length; i++) newArray.SetValue(Map(array.GetValue(i), copies), i);
                }
                return newArray;
            case IList list when value.GetType().IsGenericType && value.GetType().GetGenericTypeDefinition() == typeof(List<>):
                var newList = (IList)Activator.CreateInstance(value.GetType())!;
                foreach (var item in list) newList.Add(Map(item, copies));
                return newList;
            default: return value;
        }
    }

    private static Delegate? MapCall(Delegate call, Dictionary<object, object> copies)
    {
        Delegate? mapped = null;
        foreach (var part in call.GetInvocationList())
        {
            var target = part.Target != null && copies.TryGetValue(part.Target, out var copy) ? copy : part.Target;
            mapped = Delegate.Combine(mapped, ReferenceEquals(target, part.Target) ? part : part.Method.CreateDelegate(part.GetType(), target));
        }
        return mapped;
    }

    private static FieldInfo[] FieldsOf(Type type) => Fields.GetOrAdd(type, static type =>
    {
        var fields = new List<FieldInfo>();
        for (var at = type; at != null && at != typeof(Component); at = at.BaseType)
        {
            fields.AddRange(at.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                .Where(field => !field.IsDefined(typeof(NotClonedAttribute))));
        }
        return [.. fields];
    });
}

using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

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

    // Everything that belongs to the copied tree is replaced by its copy; lists, arrays and callbacks are copied with what they hold,
    // and so are the variables that a callback keeps, if they lead into the tree.
    private static object? Map(object? value, Dictionary<object, object> copies)
    {
        if (value != null && copies.TryGetValue(value, out var known)) return known;
        switch (value)
        {
            case null or string or GameObject or Component: return value;
            case Tween: return default(Tween);
            case Sequence: return default(Sequence);
            case Delegate call: return MapCall(call, copies);
            case Array array:
                var newArray = (Array)array.Clone();
                copies[value] = newArray;
                if (array.Rank == 1 && !array.GetType().GetElementType()!.IsPrimitive)
                {
                    for (var i = 0; i < newArray.Length; i++) newArray.SetValue(Map(array.GetValue(i), copies), i);
                }
                return newArray;
            case IList list when value.GetType().IsGenericType && value.GetType().GetGenericTypeDefinition() == typeof(List<>):
                var newList = (IList)Activator.CreateInstance(value.GetType())!;
                copies[value] = newList;
                foreach (var item in list) newList.Add(Map(item, copies));
                return newList;
            default: return HoldsVariables(value) ? CopyVariables(value, copies) : value;
        }
    }

    private static Delegate? MapCall(Delegate call, Dictionary<object, object> copies)
    {
        Delegate? mapped = null;
        foreach (var part in call.GetInvocationList())
        {
            var target = Map(part.Target, copies);
            mapped = Delegate.Combine(mapped, ReferenceEquals(target, part.Target) ? part : part.Method.CreateDelegate(part.GetType(), target));
        }
        return mapped;
    }

    private static object CopyVariables(object variables, Dictionary<object, object> copies)
    {
        if (!LeadsInto(variables, copies)) return variables;
        var copy = RuntimeHelpers.GetUninitializedObject(variables.GetType());
        copies[variables] = copy;
        foreach (var variable in variables.GetType().GetFields()) variable.SetValue(copy, Map(variable.GetValue(variables), copies));
        return copy;
    }

    private static bool LeadsInto(object? value, Dictionary<object, object> copies) =>
        value != null && (copies.ContainsKey(value) || (HoldsVariables(value) && value.GetType().GetFields().Any(variable => LeadsInto(variable.GetValue(value), copies))));

    // The compiler keeps the variables of callbacks in objects of such classes.
    private static bool HoldsVariables(object value) => value.GetType().Name.StartsWith("<>c__DisplayClass", StringComparison.Ordinal);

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

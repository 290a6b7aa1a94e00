using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;

namespace Talmoria.Engine;

/// <summary>The engine and every part of the program that is built on it.</summary>
public static class GameAssemblies
{
    private static readonly Lazy<Assembly[]> All = new(Find);

    /// <summary>All types, those of the engine first.</summary>
    public static IEnumerable<Type> Types() => All.Value.SelectMany(static assembly => assembly.GetTypes());

    /// <summary>All static methods marked with an attribute, with that attribute.</summary>
    public static IEnumerable<(MethodInfo Method, T Mark)> Marked<T>() where T : Attribute =>
        from assembly in All.Value
        from method in MethodsWith(assembly, typeof(T).Name)
        from mark in method.GetCustomAttributes<T>(false)
        select (method, mark);

    // Parts lie beside the engine under names that begin alike; they may not be loaded yet.
    private static Assembly[] Find()
    {
        var engine = typeof(GameAssemblies).Assembly;
        var others = Directory.GetFiles(AppContext.BaseDirectory, "Talmoria*.dll")
            .Select(static file => Assembly.Load(Path.GetFileNameWithoutExtension(file)))
            .Where(assembly => assembly != engine && assembly.GetReferencedAssemblies().Any(name => name.FullName == engine.FullName))
            .OrderBy(assembly => assembly.FullName, StringComparer.Ordinal);
        return [engine, .. others];
    }

    // The list of all attributes is read directly: to ask every method for its own takes longer than all else before the first picture.
    private static unsafe List<MethodInfo> MethodsWith(Assembly assembly, string attribute)
    {
        var methods = new List<MethodInfo>();
        if (!assembly.TryGetRawMetadata(out var start, out var length)) return methods;
        var reader = new MetadataReader(start, length);
        foreach (var handle in reader.CustomAttributes)
        {
            var mark = reader.GetCustomAttribute(handle);
            if (mark.Parent.Kind != HandleKind.MethodDefinition || !reader.StringComparer.Equals(NameOf(reader, mark.Constructor), attribute)) continue;
            if (assembly.ManifestModule.ResolveMethod(MetadataTokens.GetToken(mark.Parent)) is MethodInfo { IsStatic: true } method && methods.LastOrDefault() != method)
            {
                methods.Add(method);
            }
        }
        return methods;
    }

    private static StringHandle NameOf(MetadataReader reader, EntityHandle constructor)
    {
        var type = constructor.Kind == HandleKind.MethodDefinition
            ? reader.GetMethodDefinition((MethodDefinitionHandle)constructor).GetDeclaringType()
            : reader.GetMemberReference((MemberReferenceHandle)constructor).Parent;
        return type.Kind switch
        {
            HandleKind.TypeDefinition => reader.GetTypeDefinition((TypeDefinitionHandle)type).Name,
            HandleKind.TypeReference => reader.GetTypeReference((TypeReferenceHandle)type).Name,
            _ => default,
        };
    }
}

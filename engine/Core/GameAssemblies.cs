using System.Reflection;

namespace Talmoria.Engine;

/// <summary>The engine and every part of the program that is built on it.</summary>
public static class GameAssemblies
{
    /// <summary>All types, those of the engine first.</summary>
    public static IEnumerable<Type> Types()
    {
        var engine = typeof(GameAssemblies).Assembly;
        var others = Ours()
            .Where(assembly => assembly != engine && assembly.GetReferencedAssemblies().Any(name => name.FullName == engine.FullName))
            .OrderBy(assembly => assembly.FullName, StringComparer.Ordinal);
        return others.Prepend(engine).SelectMany(assembly => assembly.GetTypes());
    }

    // Parts lie beside the engine under names that begin alike; they may not be loaded yet.
    private static IEnumerable<Assembly> Ours() => Directory.GetFiles(AppContext.BaseDirectory, "Talmoria*.dll").Select(static file => Assembly.Load(Path.GetFileNameWithoutExtension(file)));

    /// <summary>All static methods marked with an attribute, with that attribute.</summary>
    public static IEnumerable<(MethodInfo Method, T Mark)> Marked<T>() where T : Attribute =>
        from type in Types()
        from method in type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
        from mark in method.GetCustomAttributes<T>(false)
        select (method, mark);
}

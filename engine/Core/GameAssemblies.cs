using System.Reflection;

namespace Talmoria.Engine;

/// <summary>The engine and every loaded program part that is built on it.</summary>
public static class GameAssemblies
{
    /// <summary>All types, those of the engine first.</summary>
    public static IEnumerable<Type> Types()
    {
        var engine = typeof(GameAssemblies).Assembly;
        var others = AppDomain.CurrentDomain.GetAssemblies()
            .Where(assembly => assembly != engine && assembly.GetReferencedAssemblies().Any(name => name.FullName == engine.FullName))
            .OrderBy(assembly => assembly.FullName, StringComparer.Ordinal);
        return others.Prepend(engine).SelectMany(assembly => assembly.GetTypes());
    }

    /// <summary>All static methods marked with an attribute, with that attribute.</summary>
    public static IEnumerable<(MethodInfo Method, T Mark)> Marked<T>() where T : Attribute =>
        from type in Types()
        from method in type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
        from mark in method.GetCustomAttributes<T>(false)
        select (method, mark);
}

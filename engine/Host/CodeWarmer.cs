using System.Reflection;
using System.Runtime.CompilerServices;

namespace Talmoria.Engine;

/// <summary>Has the game's code compiled by another thread while the title is shown, so that no later frame waits for it.</summary>
internal static class CodeWarmer
{
    private const BindingFlags Own = BindingFlags.Static | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    public static void Start() => new Thread(Prepare) { IsBackground = true, Name = "compiler" }.Start();

    private static void Prepare()
    {
        foreach (var type in GameAssemblies.Types())
        {
            if (type.ContainsGenericParameters || type.IsAssignableTo(typeof(Delegate))) continue;
            foreach (var method in type.GetMethods(Own).Concat<MethodBase>(type.GetConstructors(Own)))
            {
                if (!method.IsAbstract && !method.ContainsGenericParameters) RuntimeHelpers.PrepareMethod(method.MethodHandle);
            }
        }
    }
}

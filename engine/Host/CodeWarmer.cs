/*
 * Compiles methods before their first call, on a background thread that doesn't keep the process
 * alive. PrepareAll first prepares the game's methods that aren't generic, then PrepareVariants
 * follows the calls in them to find the generic methods with the type arguments really used.
 */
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
        // An exception that left this thread would end the whole process.
        try
        {
            PrepareAll();
        }
        catch (Exception exception)
        {
            // The rest is compiled when it first runs.
            Log.Warning($"the code can't be compiled ahead: {exception.Message}");
        }
    }

    private static void PrepareAll()
    {
        // Open generic types have no code to compile until their arguments are known, and the
        // methods of delegates have no body of their own.
        var types = GameAssemblies.Types().Where(static type => !type.ContainsGenericParameters && !type.IsAssignableTo(typeof(Delegate))).ToArray();
        var methods = types.SelectMany(static type => type.GetMethods(Own).Concat<MethodBase>(type.GetConstructors(Own))).Where(IsComplete).ToArray();
        foreach (var method in methods) RuntimeHelpers.PrepareMethod(method.MethodHandle);
        PrepareVariants(methods, types.Select(static type => type.Module).ToHashSet());
    }

    // Generic code is compiled anew for other values, also that of the framework; for objects the framework brings its own.
    private static void PrepareVariants(IEnumerable<MethodBase> callers, HashSet<Module> own)
    {
        var known = new HashSet<MethodBase>();
        var read = new HashSet<Type>();
        var waiting = new Stack<MethodBase>(callers);
        while (waiting.TryPop(out var caller))
        {
            foreach (var (_, member) in MethodCode.Members(caller))
            {
                if (member is not MethodBase method || !IsComplete(method)) continue;
                // The type's arguments come before the method's: M<int> of a T<string> gives
                // [string, int].
                Type[] arguments =
                [
                    .. method.DeclaringType is { IsGenericType: true } type ? type.GetGenericArguments() : [],
                    .. method.IsGenericMethod ? method.GetGenericArguments() : [],
                ];
                // A framework method counts only with a value type among its arguments:
                // List<Vector2>.Add is prepared, List<string>.Add is not. The game's own generic
                // methods count with any arguments. Asking known last records just what is
                // prepared.
                if (arguments.Length == 0 || !own.Contains(method.Module) && !Array.Exists(arguments, static argument => argument.IsValueType) || !known.Add(method)) continue;
                RuntimeHelpers.PrepareMethod(method.MethodHandle, Array.ConvertAll(arguments, static argument => argument.TypeHandle));
                if (method.DeclaringType == typeof(Json)) Json.Prepare(arguments[0], read);
                // Its own calls may lead to further variants; known lets each method in once, so
                // cycles end.
                waiting.Push(method);
            }
        }
    }

    private static bool IsComplete(MethodBase method) => !method.IsAbstract && !method.ContainsGenericParameters && method.DeclaringType is { ContainsGenericParameters: false };
}

using System.Reflection;
using System.Runtime.CompilerServices;

namespace Talmoria.Engine;

/// <summary>Runs all methods marked with <see cref="OnGameStartAttribute"/>, stage by stage.</summary>
public static class GameStart
{
    private static readonly Lazy<MethodInfo[][]> Found = new(Find);

    /// <summary>The methods in the order of their stages; within one, any order will do.</summary>
    public static IReadOnlyList<MethodInfo[]> Stages => Found.Value;

    internal static void Run()
    {
        foreach (var stage in Stages)
        {
            foreach (var method in stage) method.Invoke(null, null);
        }
    }

    /// <summary>Forgets who has played: somebody else does.</summary>
    public static void ForgetPlayer()
    {
        foreach (var (method, _) in GameAssemblies.Marked<OnGameStartAttribute>().Where(static marked => marked.Mark.OfPlayer)) method.Invoke(null, null);
    }

    /// <summary>Has other threads begin with what every game needs, while the window still opens.</summary>
    internal static void Prepare()
    {
        foreach (var type in new[] { typeof(Fonts), typeof(Scenes), typeof(Templates) }) Task.Run(() => RuntimeHelpers.RunClassConstructor(type.TypeHandle));
        Task.Run(static () => Json.Read<Dictionary<string, string>>("{}", "nothing"));
        Task.Run(static () => Found.Value);
    }

    private static MethodInfo[][] Find() =>
    [
        .. GameAssemblies.Marked<OnGameStartAttribute>()
            .GroupBy(static marked => (IsOfGame: marked.Method.Module != typeof(GameStart).Module, IsLater: !marked.Mark.First), static marked => marked.Method)
            .OrderBy(static stage => stage.Key)
            .Select(static stage => stage.ToArray()),
    ];
}

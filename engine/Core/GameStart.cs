using System.Reflection;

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

    private static MethodInfo[][] Find() =>
    [
        .. GameAssemblies.Marked<OnGameStartAttribute>()
            .GroupBy(static marked => (IsOfGame: marked.Method.Module != typeof(GameStart).Module, IsLater: !marked.Mark.First), static marked => marked.Method)
            .OrderBy(static stage => stage.Key)
            .Select(static stage => stage.ToArray()),
    ];
}

using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.Loader;

namespace Talmoria.Engine;

/// <summary>One more headless game in this process, with statics of its own: another player, for tests with two of them.</summary>
public sealed class SecondGame : IDisposable
{
    private const BindingFlags AnyMethod = BindingFlags.Static | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    // To load and compile the code once more takes longer than most of what is played with it.
    private static readonly ConcurrentBag<Copy> Idle = [];

    private readonly Copy copy = Idle.TryTake(out var idle) ? idle : new Copy();
    private readonly object game;

    public SecondGame(int seed = 2, DateTime? utcStart = null, string? folder = null)
    {
        var kind = copy.LoadFromAssemblyName(typeof(HeadlessGame).Assembly.GetName()).GetType(typeof(HeadlessGame).FullName!)!;
        game = kind.GetConstructors().Single().Invoke(BindingFlags.DoNotWrapExceptions, null, [seed, utcStart, folder, null], null);
    }

    /// <summary>Plays a part of a test in this game. It runs on code of its own, so it can't share variables: only the texts pass between the games.</summary>
    public string Do(Func<HeadlessGame, string, string> play, string argument = "")
    {
        var kind = copy.LoadFromAssemblyName(play.Method.Module.Assembly.GetName()).GetType(play.Method.DeclaringType!.FullName!)!;
        var method = kind.GetMethod(play.Method.Name, AnyMethod)!;
        return (string)method.Invoke(method.IsStatic ? null : Activator.CreateInstance(kind, true), BindingFlags.DoNotWrapExceptions, null, [game, argument], null)!;
    }

    public void Dispose()
    {
        ((IDisposable)game).Dispose();
        Idle.Add(copy);
    }

    private sealed class Copy() : AssemblyLoadContext("second game")
    {
        protected override Assembly? Load(AssemblyName name) =>
            name.Name!.StartsWith("Talmoria", StringComparison.Ordinal) ? LoadFromAssemblyPath(Path.Combine(AppContext.BaseDirectory, name.Name + ".dll")) : null;
    }
}

using System.Reflection;
using System.Reflection.Emit;
using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class StaticsTests
{
    private const BindingFlags OwnStatics = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>The window, its graphics, the place of the data who reads the log and the server belong to the program, not to one game in it.</summary>
    private static readonly string[] OfTheProgram = ["Log", "GameWindow", "Sdl", "TexturePage", "TextureMemory", "PageLoader", "DrawList", "DataFolder", "HomeServer"];

    [Fact]
    public void Every_changeable_static_is_set_at_the_start_of_a_game()
    {
        var types = GameAssemblies.Types().Where(static type => type.Assembly != typeof(StaticsTests).Assembly && !type.Name.StartsWith('<')).ToArray();
        var set = new HashSet<(Module, int)>();
        var seen = new HashSet<MethodBase>();
        Follow(typeof(GameLoop).GetMethod(nameof(GameLoop.Start))!, set, seen);
        foreach (var (method, _) in GameAssemblies.Marked<OnGameStartAttribute>()) Follow(method, set, seen);

        var forgotten = types
            .Where(static type => !OfTheProgram.Contains(type.Name))
            .SelectMany(static type => type.GetFields(OwnStatics))
            .Where(static field => !field.IsLiteral && !field.IsInitOnly && !EndsWithItsGame(field.FieldType))
            .Where(field => !set.Contains(Key(field)))
            .Select(static field => $"{field.DeclaringType!.Name}.{field.Name}");

        Assert.Empty(forgotten);
    }

    private static (Module, int) Key(FieldInfo field) => (field.Module, field.MetadataToken);

    private static bool EndsWithItsGame(Type type) => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Instance<>);

    /// <summary>Collects the static fields that a method, or one that it calls in the game's own code, sets.</summary>
    private static void Follow(MethodBase method, HashSet<(Module, int)> set, HashSet<MethodBase> seen)
    {
        if (!seen.Add(method)) return;
        foreach (var (operation, member) in MethodCode.Members(method))
        {
            // A structure is emptied where it stands.
            if (operation == OpCodes.Stsfld || operation == OpCodes.Ldsflda) set.Add(Key((FieldInfo)member));
            if (member is MethodBase called && IsOurs(called)) Follow(called, set, seen);
        }
    }

    private static bool IsOurs(MethodBase method) => method.DeclaringType?.Assembly.GetName().Name?.StartsWith("Talmoria", StringComparison.Ordinal) == true;
}

using System.Reflection;
using System.Reflection.Emit;
using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class StaticsTests
{
    private const BindingFlags OwnStatics = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Dictionary<short, OpCode> Codes = typeof(OpCodes).GetFields().Select(static field => (OpCode)field.GetValue(null)!).ToDictionary(static code => code.Value);

    /// <summary>The window, its graphics, the place of the data who reads the log and the server belong to the program, not to one game in it.</summary>
    private static readonly string[] OfTheProgram = ["Log", "GameWindow", "Sdl", "TexturePage", "PageLoader", "DrawList", "DataFolder", "HomeServer"];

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
        if (!seen.Add(method) || method.GetMethodBody()?.GetILAsByteArray() is not { } code) return;
        for (var at = 0; at < code.Length;)
        {
            var operation = code[at] == 0xfe ? Codes[(short)(0xfe00 | code[at + 1])] : Codes[code[at]];
            at += operation.Size;
            if (operation == OpCodes.Stsfld && method.Module.ResolveField(BitConverter.ToInt32(code, at), TypeArguments(method), MethodArguments(method)) is { } field) set.Add(Key(field));
            if (operation.OperandType == OperandType.InlineMethod && method.Module.ResolveMethod(BitConverter.ToInt32(code, at), TypeArguments(method), MethodArguments(method)) is { } called && IsOurs(called)) Follow(called, set, seen);
            at += operation.OperandType == OperandType.InlineSwitch ? 4 + 4 * BitConverter.ToInt32(code, at) : SizeOf(operation.OperandType);
        }
    }

    private static bool IsOurs(MethodBase method) => method.DeclaringType?.Assembly.GetName().Name?.StartsWith("Talmoria", StringComparison.Ordinal) == true;

    private static Type[]? TypeArguments(MethodBase method) => method.DeclaringType is { IsGenericType: true } type ? type.GetGenericArguments() : null;

    private static Type[]? MethodArguments(MethodBase method) => method.IsGenericMethod ? method.GetGenericArguments() : null;

    private static int SizeOf(OperandType operand) => operand switch
    {
        OperandType.InlineNone => 0,
        OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
        OperandType.InlineVar => 2,
        OperandType.InlineI8 or OperandType.InlineR => 8,
        _ => 4,
    };
}

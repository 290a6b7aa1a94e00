using System.Collections;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Talmoria.Engine;

/// <summary>
/// Reads and writes data as JSON: public fields and properties by their exact names. The reader is tolerant: what is missing
/// keeps its default, and so do null texts, lists and objects; nulls in lists and maps are left out, unknown names are skipped, numbers may stand in quotes and texts may be numbers. The writer is strict and compact.
/// </summary>
public static class Json
{
    private static readonly JsonSerializerOptions Options = new()
    {
        AllowTrailingCommas = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        IncludeFields = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        Converters =
        {
            new JsonNumber<int>(), new JsonNumber<long>(), new JsonNumber<float>(), new JsonNumber<double>(), new JsonText(), new JsonBool(),
        },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepDefaultsForNull } },
    };

    /// <summary>Reads a text; the source (a file's name) is told in the log when that fails.</summary>
    public static bool TryRead<T>(string? text, string source, [NotNullWhen(true)] out T? value)
    {
        value = default;
        try
        {
            if (text != null) value = JsonSerializer.Deserialize<T>(text.AsSpan().TrimStart('\uFEFF'), Options);
            if (value != null)
            {
                LeaveOutNulls(value);
                return true;
            }
            Log.Error($"{source} is empty");
        }
        catch (JsonException exception)
        {
            Log.Error($"{source}: line {exception.LineNumber + 1}, at {exception.Path}: {exception.InnerException?.Message ?? exception.Message}");
        }
        return false;
    }

    /// <summary>Reads a text; a new object when that fails.</summary>
    public static T Read<T>(string? text, string source) where T : new() => TryRead<T>(text, source, out var value) ? value : new T();

    /// <summary>The compact text of a value.</summary>
    public static string Write<T>(T value) => JsonSerializer.Serialize(value, Options);

    /// <summary>Learns how to read and write a type, and all that it holds, before that is needed.</summary>
    internal static void Prepare(Type type, HashSet<Type> known)
    {
        if (!known.Add(type) || !Options.TryGetTypeInfo(type, out var shape)) return;
        foreach (var argument in type.GetGenericArguments()) Prepare(argument, known);
        foreach (var property in shape.Properties) Prepare(property.PropertyType, known);
        if (shape.CreateObject?.Invoke() is not { } empty) return;
        // What reads and writes a property is compiled when it first does so.
        foreach (var property in shape.Properties)
        {
            if (property is { Get: { } get, Set: { } set }) set(empty, get(empty));
        }
        JsonSerializer.Deserialize(shape.Kind == JsonTypeInfoKind.Enumerable ? "[]" : "{}", shape);
    }

    private static void LeaveOutNulls(object? rows)
    {
        if (rows?.GetType() is not { IsGenericType: true } type || type.GetGenericArguments()[^1].IsValueType) return;
        if (rows is IDictionary map)
        {
            foreach (var key in map.Keys.Cast<object>().Where(key => map[key] == null).ToArray()) map.Remove(key);
            foreach (var row in map.Values) LeaveOutNulls(row);
        }
        else if (rows is IList list)
        {
            while (list.Contains(null)) list.Remove(null);
            foreach (var row in list) LeaveOutNulls(row);
        }
    }

    private static void KeepDefaultsForNull(JsonTypeInfo type)
    {
        foreach (var property in type.Properties)
        {
            if (property.Set is not { } set) continue;
            property.Set = (target, value) =>
            {
                if (value != null) set(target, value);
            };
        }
    }
}

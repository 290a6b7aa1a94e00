/*
 * Decides by the kind of token; what fits no switch throws a JsonException, which Json.TryRead
 * logs before it returns false.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Talmoria.Engine;

/// <summary>Reads switches, also as 0 and 1 and in quotes.</summary>
internal sealed class JsonBool : JsonConverter<bool>
{
    /// <summary>
    /// A null reaches Read and becomes false, so unlike a null text it overwrites a property's
    /// default of true.
    /// </summary>
    public override bool HandleNull => true;

    public override bool Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.TokenType switch
    {
        JsonTokenType.True => true,
        JsonTokenType.False or JsonTokenType.Null => false,
        JsonTokenType.Number => reader.GetDouble() != 0,
        JsonTokenType.String => Parse(reader.GetString()!),
        _ => throw new JsonException($"a switch is expected, not {reader.TokenType}"),
    };

    public override void Write(Utf8JsonWriter writer, bool value, JsonSerializerOptions options) => writer.WriteBooleanValue(value);

    /// <summary>
    /// Case does not matter but spaces do: "TRUE" is true, while " true" throws.
    /// </summary>
    private static bool Parse(string text) => text.ToLowerInvariant() switch
    {
        "true" or "1" => true,
        "false" or "0" or "" => false,
        _ => throw new JsonException($"\"{text}\" is no switch"),
    };
}

/*
 * Lets a text be given as a bare number or switch, while a list or an object in its place throws a
 * JsonException.
 */
using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Talmoria.Engine;

/// <summary>Reads texts, and numbers and switches as texts.</summary>
internal sealed class JsonText : JsonConverter<string>
{
    /// <summary>
    /// Null does not come here: the serializer yields it itself, and Json then leaves the
    /// property's default alone. A number keeps its spelling, so 5.0 becomes "5.0" and not "5".
    /// </summary>
    public override string? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.TokenType switch
    {
        JsonTokenType.String => reader.GetString(),
        JsonTokenType.Number => Encoding.UTF8.GetString(reader.ValueSpan),
        JsonTokenType.True => "true",
        JsonTokenType.False => "false",
        _ => throw new JsonException($"a text is expected, not {reader.TokenType}"),
    };

    public override void Write(Utf8JsonWriter writer, string value, JsonSerializerOptions options) => writer.WriteStringValue(value);

    public override string ReadAsPropertyName(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.GetString()!;

    public override void WriteAsPropertyName(Utf8JsonWriter writer, string value, JsonSerializerOptions options) => writer.WritePropertyName(value);
}

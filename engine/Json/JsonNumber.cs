/*
 * Serves the number types that Json registers, as values and as map keys; both go through Parse
 * and the invariant culture, so the system's language changes nothing.
 */
using System.Globalization;
using System.Numerics;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Talmoria.Engine;

/// <summary>Reads numbers with or without quotes, and 5.0 as a whole number.</summary>
internal sealed class JsonNumber<T> : JsonConverter<T> where T : struct, INumber<T>
{
    /// <summary>
    /// Allows a sign, a decimal point and an exponent, but no thousands separators. For an int
    /// "5.0" gives 5 and "1e3" gives 1000, while "5.5", "1,000" and an empty text throw.
    /// </summary>
    private const NumberStyles Style = NumberStyles.Float;

    public override bool HandleNull => true;

    public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.TokenType switch
    {
        JsonTokenType.Null => T.Zero,
        JsonTokenType.True => T.One,
        JsonTokenType.False => T.Zero,
        JsonTokenType.Number => Parse(reader.ValueSpan),
        JsonTokenType.String => Parse(reader.GetString()!),
        _ => throw new JsonException($"a number is expected, not {reader.TokenType}"),
    };

    /// <summary>
    /// JSON has no NaN or infinity, so these become 0. The raw text goes out unchecked and must be
    /// valid JSON by itself; a culture with decimal commas would break it.
    /// </summary>
    public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
        writer.WriteRawValue(T.IsFinite(value) ? value.ToString(null, CultureInfo.InvariantCulture) : "0", skipInputValidation: true);

    public override T ReadAsPropertyName(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => Parse(reader.GetString()!);

    public override void WriteAsPropertyName(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
        writer.WritePropertyName(value.ToString(null, CultureInfo.InvariantCulture));

    private static T Parse(ReadOnlySpan<byte> digits) =>
        T.TryParse(digits, Style, CultureInfo.InvariantCulture, out var value) ? value : throw Unreadable(System.Text.Encoding.UTF8.GetString(digits));

    private static T Parse(string digits) =>
        T.TryParse(digits, Style, CultureInfo.InvariantCulture, out var value) ? value : throw Unreadable(digits);

    private static JsonException Unreadable(string digits) => new($"\"{digits}\" is no {typeof(T).Name}");
}

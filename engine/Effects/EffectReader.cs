/*
 * Turns the JSON of one effect into an EffectData, with defaults for most properties that are
 * missing. Effects.Read calls Read for each effect, and Read hands each layer to ReadLayer, which
 * takes its values through the helpers below. Everything is copied at once, because Effects.Read
 * disposes the document when it is done.
 */
using System.Text.Json;

namespace Talmoria.Engine;

/// <summary>Reads the effects from their file.</summary>
internal static class EffectReader
{
    private const string TrailPrefix = "trail_";

    /// <summary>
    /// Without "layers", or "svg" in a layer, this throws; Effects.ReadFile logs it and leaves the
    /// later effects and all pool names unread.
    /// </summary>
    public static EffectData Read(string name, JsonElement source) => new()
    {
        Name = name,
        Length = Number(source, "length", 1),
        Loops = Flag(source, "loop"),
        IsTrail = name.StartsWith(TrailPrefix, StringComparison.Ordinal),
        Layers = [.. source.GetProperty("layers").EnumerateArray().Select(ReadLayer)],
    };

    private static EffectLayer ReadLayer(JsonElement source)
    {
        // A positive rate sets the count to 0, whatever "count" says, since Emitter chooses
        // between stream and burst by the rate.
        var rate = Number(source, "rate", 0);
        // By default particles fly in all directions; with a "spread" of 0 they start upwards, as
        // -90 degrees gives (0, -1) and y points downwards.
        return new EffectLayer
        {
            Pictures = [.. List(source.GetProperty("svg")).Select(static picture => new PictureSlot(picture.GetString()!))],
            Rate = rate,
            Count = rate > 0 ? 0 : (int)Number(source, "count", 0),
            Gap = Number(source, "gap", 0) / Picture.PixelsPerUnit,
            Time = Number(source, "time", 0),
            Delay = Number(source, "delay", 0),
            Life = Drawn(source, "life", 1),
            Speed = Drawn(source, "speed", 0),
            Angle = Number(source, "angle", -90),
            AngleSpread = Number(source, "spread", 360),
            IsEven = Flag(source, "even"),
            Drag = Number(source, "drag", 0),
            Gravity = Number(source, "gravity", 0),
            Place = Point(source, "at") ?? Vector2.Zero,
            Area = Point(source, "area"),
            Ring = Number(source, "ring", 0),
            Wave = Point(source, "wave"),
            Flutter = source.TryGetProperty("flutter", out _) ? Drawn(source, "flutter", 1) : null,
            Size = Drawn(source, "size", 32),
            Rotation = Drawn(source, "rot", 0),
            Spin = Drawn(source, "spin", 0),
            IsAligned = Flag(source, "align"),
            FramesPerSecond = Number(source, "fps", 0),
            SizeOverLife = Curve(source, "sizeOver"),
            AlphaOverLife = Curve(source, "alphaOver"),
            Colors = source.TryGetProperty("colors", out var colors) ? [.. colors.EnumerateArray().Select(static color => Color.Parse(color.GetString()!))] : [],
            EndColor = source.TryGetProperty("colorTo", out var end) ? Color.Parse(end.GetString()!) : null,
            Blend = Flag(source, "add") ? Blend.Additive : Blend.Normal,
        };
    }

    private static IEnumerable<JsonElement> List(JsonElement one) => one.ValueKind == JsonValueKind.Array ? one.EnumerateArray() : [one];

    private static float Number(JsonElement owner, string name, float otherwise) => owner.TryGetProperty(name, out var number) ? number.GetSingle() : otherwise;

    private static bool Flag(JsonElement owner, string name) => owner.TryGetProperty(name, out var flag) && flag.ValueKind == JsonValueKind.True;

    private static Vector2? Point(JsonElement owner, string name) => owner.TryGetProperty(name, out var point) ? new Vector2(point[0].GetSingle(), point[1].GetSingle()) : null;

    /// <summary>
    /// A single 5 becomes the range 5 to 5, and [2, 6] a draw between both.
    /// </summary>
    private static Spread Drawn(JsonElement owner, string name, float otherwise)
    {
        if (!owner.TryGetProperty(name, out var value)) return new Spread(otherwise, otherwise);
        return value.ValueKind == JsonValueKind.Array ? new Spread(value[0].GetSingle(), value[1].GetSingle()) : new Spread(value.GetSingle(), value.GetSingle());
    }

    /// <summary>
    /// Ages must rise from point to point, as AgeCurve.At takes the first stretch that ends at or
    /// after the age: [[0, 0], [0.5, 1], [1, 0]] gives 0.5 at age 0.25. Null counts as a factor of
    /// 1.
    /// </summary>
    private static AgeCurve? Curve(JsonElement owner, string name) =>
        owner.TryGetProperty(name, out var points)
            ? new AgeCurve([.. points.EnumerateArray().Select(static point => new Vector2(point[0].GetSingle(), point[1].GetSingle()))])
            : null;
}

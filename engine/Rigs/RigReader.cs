using System.Text.Json;

namespace Talmoria.Engine;

/// <summary>Reads a rig: parts, animations and skins in picture pixels with y downwards.</summary>
internal sealed class RigReader
{
    private readonly Dictionary<string, PictureSlot> pictures = [];
    private readonly List<RigPart> parts = [];
    private readonly JsonElement source;

    private RigReader(JsonElement source) => this.source = source;

    public static RigData Read(string name, JsonElement source) => new RigReader(source).Read(name);

    private RigData Read(string name)
    {
        var sources = source.GetProperty("parts");
        foreach (var part in sources.EnumerateObject()) AddPart(sources, part.Name);
        var data = parts.ToArray();
        var animations = Members(source, "animations")
            .ToDictionary(animation => animation.Name, animation => new Lazy<RigAnimation>(() => ReadAnimation(animation)), StringComparer.Ordinal);
        var skins = Members(source, "skins").ToDictionary(skin => skin.Name, ReadSkin, StringComparer.Ordinal);
        return new RigData(name, data, animations, skins);
    }

    // A parent comes before its children, so that one pass places all parts.
    private int AddPart(JsonElement sources, string name)
    {
        var known = IndexOf(name);
        if (known >= 0) return known;
        var part = sources.GetProperty(name);
        var parent = part.TryGetProperty("parent", out var above) && above.GetString() is { } carrier ? AddPart(sources, carrier) : -1;
        parts.Add(new RigPart
        {
            Name = name,
            Parent = parent,
            Place = Point(part, "at") * new Vector2(1, -1),
            Rotation = -Number(part, "rot", 0),
            Scale = new Vector2(Number(part, "sx", 1), Number(part, "sy", 1)),
            Alpha = Number(part, "a", 1),
            Pivot = Point(part, "pivot"),
            Order = Number(part, "z", 0),
            Picture = PictureOf(part),
            IsHidden = part.TryGetProperty("hidden", out _),
            IsDyed = part.TryGetProperty("dyed", out _),
        });
        return parts.Count - 1;
    }

    private int IndexOf(string part) => parts.FindIndex(candidate => candidate.Name == part);

    private RigAnimation ReadAnimation(JsonProperty animation)
    {
        var tracks = Members(animation.Value, "tracks").Where(track => IndexOf(track.Name) >= 0).Select(ReadTrack).ToArray();
        var events = animation.Value.TryGetProperty("events", out var list)
            ? list.EnumerateArray().Select(static e => new RigEvent(Number(e, "t", 0), e.GetProperty("name").GetString()!)).ToArray()
            : [];
        return new RigAnimation(animation.Name, Number(animation.Value, "length", 1), tracks, events);
    }

    private RigTrack ReadTrack(JsonProperty source)
    {
        var track = new RigTrack(IndexOf(source.Name));
        foreach (var key in source.Value.EnumerateArray())
        {
            var (time, ease) = (0f, KeyEase.Sine);
            foreach (var value in key.EnumerateObject())
            {
                if (value.NameEquals("t"u8)) time = value.Value.GetSingle();
                else if (value.NameEquals("e"u8)) ease = EaseOf(value.Value);
            }
            foreach (var value in key.EnumerateObject())
            {
                if (value.NameEquals("svg"u8)) track.AddPicture(time, PictureNamed(value.Value));
                else CurveOf(track, value)?.Add(time, value.Value.GetSingle(), ease);
            }
        }
        return track;
    }

    private static KeyCurve? CurveOf(RigTrack track, JsonProperty value) =>
        value.NameEquals("dx"u8) ? track.X ??= new KeyCurve()
        : value.NameEquals("dy"u8) ? track.Y ??= new KeyCurve()
        : value.NameEquals("rot"u8) ? track.Rotation ??= new KeyCurve()
        : value.NameEquals("sx"u8) ? track.ScaleX ??= new KeyCurve()
        : value.NameEquals("sy"u8) ? track.ScaleY ??= new KeyCurve()
        : value.NameEquals("a"u8) ? track.Alpha ??= new KeyCurve()
        : null;

    private static KeyEase EaseOf(JsonElement ease) => Enum.TryParse<KeyEase>(ease.GetString(), true, out var known) ? known : KeyEase.Sine;

    private Dictionary<int, PictureSlot?> ReadSkin(JsonProperty skin) =>
        skin.Value.EnumerateObject().Where(part => IndexOf(part.Name) >= 0).ToDictionary(part => IndexOf(part.Name), part => PictureOf(part.Value));

    private PictureSlot? PictureOf(JsonElement user) => user.TryGetProperty("svg"u8, out var name) ? PictureNamed(name) : null;

    private PictureSlot? PictureNamed(JsonElement text)
    {
        if (text.GetString() is not { Length: > 0 } name) return null;
        if (!pictures.TryGetValue(name, out var picture)) pictures[name] = picture = new PictureSlot(name);
        return picture;
    }

    private static IEnumerable<JsonProperty> Members(JsonElement owner, string name) => owner.TryGetProperty(name, out var members) ? members.EnumerateObject() : [];

    private static float Number(JsonElement owner, string name, float otherwise) => owner.TryGetProperty(name, out var number) ? number.GetSingle() : otherwise;

    private static Vector2 Point(JsonElement owner, string name) =>
        owner.TryGetProperty(name, out var point) ? new Vector2(point[0].GetSingle(), point[1].GetSingle()) / Picture.PixelsPerUnit : Vector2.Zero;
}

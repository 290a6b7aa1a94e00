using System.Text.Json;

namespace Talmoria.Engine;

/// <summary>All particle effects by name.</summary>
public static class Effects
{
    private const string FileName = "fx/effects.json";

    private static readonly Dictionary<string, EffectData> Known = new(StringComparer.Ordinal);
    private static readonly Dictionary<string, string> PoolNames = new(StringComparer.Ordinal);
    private static readonly Dictionary<EffectData, Stack<Effect>> Spare = [];
    private static bool isRead;
    private static ulong played;

    /// <summary>The names of all effects.</summary>
    public static IEnumerable<string> Names
    {
        get
        {
            ReadFile();
            return Known.Keys;
        }
    }

    /// <summary>The effect of this name or pool name; an empty one and a log line when there is none.</summary>
    public static EffectData Get(string name)
    {
        ReadFile();
        if (Known.TryGetValue(PoolNames.GetValueOrDefault(name, name), out var effect)) return effect;
        Log.WarningOnce($"there is no effect \"{name}\"");
        return Known[name] = new EffectData { Name = name };
    }

    /// <summary>
    /// Plays an effect at a place on the canvas. Its object comes from a pool and goes back when the last particle is gone; a looping
    /// effect has to be stopped for that. After that nothing may be done with it.
    /// </summary>
    public static Effect Play(string name, Vector2 position, GameObject parent)
    {
        var data = Get(name);
        var effect = Take(data);
        effect.Color = Color.White;
        effect.Rate = 1;
        var place = effect.GameObject;
        place.LocalScale = Vector2.One;
        place.LocalRotation = 0;
        place.SetParent(parent);
        place.Position = position;
        effect.Play();
        return effect;
    }

    internal static void Release(Effect effect)
    {
        // What the game has added would turn up at the next use.
        if (effect.GameObject is { Components.Count: > 1 } or { Children.Count: > 0 })
        {
            effect.GameObject.Destroy();
            return;
        }
        effect.GameObject.SetParent(null);
        if (!Spare.TryGetValue(effect.Data!, out var stack)) Spare[effect.Data!] = stack = [];
        stack.Push(effect);
    }

    internal static ulong NextSeed() => played++ << 32;

    internal static void Read(Stream stream)
    {
        isRead = true;
        using var document = JsonDocument.Parse(stream);
        foreach (var effect in document.RootElement.GetProperty("effects").EnumerateObject()) Known[effect.Name] = EffectReader.Read(effect.Name, effect.Value);
        foreach (var name in document.RootElement.GetProperty("pool").EnumerateObject()) PoolNames[name.Name] = name.Value.GetString()!;
    }

    [OnGameStart]
    private static void Reset()
    {
        Known.Clear();
        PoolNames.Clear();
        Spare.Clear();
        isRead = false;
        played = 0;
    }

    private static void ReadFile()
    {
        if (isRead) return;
        isRead = true;
        if (!File.Exists(ContentFolder.File(FileName))) return;
        try
        {
            using var stream = File.OpenRead(ContentFolder.File(FileName));
            Read(stream);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or JsonException or KeyNotFoundException or InvalidOperationException)
        {
            Log.Error($"{FileName} can't be read: {exception.Message}");
        }
    }

    private static Effect Take(EffectData data)
    {
        if (Spare.TryGetValue(data, out var stack) && stack.TryPop(out var spare)) return spare;
        return new GameObject(data.Name).Add<Effect>(effect =>
        {
            effect.Data = data;
            effect.PlaysOnEnable = false;
            effect.IsPooled = true;
        });
    }
}

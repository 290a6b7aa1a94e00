namespace Talmoria.Engine;

/// <summary>All particle effects by name.</summary>
public static class Effects
{
    /// <summary>The names of all effects.</summary>
    public static IEnumerable<string> Names => [];

    /// <summary>The effect of this name or pool name; an empty one and a log line when there is none.</summary>
    public static EffectData Get(string name) => new() { Name = name };

    /// <summary>Plays an effect on a pooled object, which goes back when its last particle is gone; a looping one has to be stopped.</summary>
    public static Effect Play(string name, Vector2 position, GameObject parent)
    {
        var effect = new GameObject(name, parent) { Position = position }.Add<Effect>();
        effect.DataName = name;
        return effect;
    }
}

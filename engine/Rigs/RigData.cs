namespace Talmoria.Engine;

/// <summary>The parts of a figure with its animations and skins.</summary>
public sealed class RigData
{
    private readonly Dictionary<string, Lazy<RigAnimation>> animations;
    private readonly Dictionary<string, Dictionary<int, PictureSlot?>> skins;

    internal RigData(string name, RigPart[] parts, Dictionary<string, Lazy<RigAnimation>> animations, Dictionary<string, Dictionary<int, PictureSlot?>> skins)
    {
        Name = name;
        Parts = parts;
        this.animations = animations;
        this.skins = skins;
        DrawOrder = [.. Enumerable.Range(0, parts.Length).OrderBy(part => parts[part].Order)];
    }

    /// <summary>The path without extension, as the game asks for it.</summary>
    public string Name { get; }

    /// <summary>The names of all animations.</summary>
    public IEnumerable<string> Animations => animations.Keys;

    internal RigPart[] Parts { get; }

    /// <summary>The numbers of the parts, the lowest first.</summary>
    internal int[] DrawOrder { get; }

    /// <summary>Whether there is an animation of this name.</summary>
    public bool Has(string animation) => animations.ContainsKey(animation);

    /// <summary>The length of an animation in seconds; 0 when there is none.</summary>
    public float Length(string animation) => Find(animation)?.Length ?? 0;

    /// <summary>Reads all animations, which otherwise are read when they first play.</summary>
    internal RigData Prepare()
    {
        foreach (var animation in animations.Values) _ = animation.Value;
        return this;
    }

    internal RigAnimation? Find(string animation) => animations.GetValueOrDefault(animation)?.Value;

    // Whatever a part carries asks in every frame.
    internal int IndexOf(string part)
    {
        for (var i = 0; i < Parts.Length; i++)
        {
            if (Parts[i].Name == part) return i;
        }
        return -1;
    }

    /// <summary>The pictures of a skin by the numbers of their parts.</summary>
    internal Dictionary<int, PictureSlot?>? FindSkin(string skin) => skins.GetValueOrDefault(skin);
}

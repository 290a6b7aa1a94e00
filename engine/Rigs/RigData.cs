namespace Talmoria.Engine;

/// <summary>The parts of a figure with its animations and skins.</summary>
public sealed class RigData
{
    /// <summary>The path without extension, as the game asks for it.</summary>
    public required string Name { get; init; }

    /// <summary>The names of all animations.</summary>
    public IEnumerable<string> Animations => [];

    /// <summary>The names of all skins.</summary>
    public IEnumerable<string> Skins => [];

    /// <summary>Whether there is an animation of this name.</summary>
    public bool Has(string animation) => false;

    /// <summary>The length of an animation in seconds; 0 when there is none.</summary>
    public float Length(string animation) => 0;
}

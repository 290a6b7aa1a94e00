namespace Talmoria.Engine;

/// <summary>A named moment of an animation.</summary>
internal readonly record struct RigEvent(float Time, string Name);

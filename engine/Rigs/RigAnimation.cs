namespace Talmoria.Engine;

/// <summary>The keyframes of one animation.</summary>
internal sealed record RigAnimation(string Name, float Length, RigTrack[] Tracks, RigEvent[] Events);

namespace Talmoria.Engine;

/// <summary>Distances from the four sides.</summary>
public readonly record struct Margins(float Left, float Top, float Right, float Bottom);

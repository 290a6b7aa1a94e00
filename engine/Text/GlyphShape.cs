namespace Talmoria.Engine;

/// <summary>How a glyph is drawn: how far it reaches beyond its outline, and whether that is only an edge, which also reaches further down. Lengths in fractions of the letter size.</summary>
internal readonly record struct GlyphShape(float Growth, bool IsEdge, float Drop);

namespace Talmoria.Engine;

/// <summary>A line of glyphs from First up to, but without, End; lengths are fractions of the letter size.</summary>
internal readonly record struct TextLine(int First, int End, float Width, float Scale);

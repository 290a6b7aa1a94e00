namespace Talmoria.Engine;

/// <summary>What tags change for a stretch of text; a size of 0 is the label's own.</summary>
internal readonly record struct TextLook(Color? Color, float Size, float Scale, bool Heavy);

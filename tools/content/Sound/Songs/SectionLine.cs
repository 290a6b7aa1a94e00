namespace Talmoria.ContentTool.Sound;

/// <summary>What one part plays in a section: a melody or a pattern.</summary>
internal sealed record SectionLine(int Number, bool IsMelody, string Text);

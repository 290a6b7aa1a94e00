namespace Talmoria.ContentTool.Sound;

/// <summary>One sign of a pattern; time in eighths from the beginning of the song.</summary>
internal readonly record struct PatternStep(char Sign, double Start, double Length);

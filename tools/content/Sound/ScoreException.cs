namespace Talmoria.ContentTool.Sound;

/// <summary>A fault in a score, told with its file and line as build output shows it.</summary>
internal sealed class ScoreException(string file, int line, string problem) : Exception($"{file}({line}): error: {problem}");

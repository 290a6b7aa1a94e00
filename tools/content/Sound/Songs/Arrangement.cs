namespace Talmoria.ContentTool.Sound;

/// <summary>Every note of a song, ready to be heard.</summary>
internal sealed record Arrangement(string Name, double Seconds, Performance[] Parts);

namespace Talmoria.ContentTool;

/// <summary>A source file that can't be built, and why. The file is relative to its folder.</summary>
internal sealed class ContentException(string file, string fault) : Exception($"{file}: error: {fault}");

namespace Talmoria.ContentTool.Sound;

/// <summary>Turns one note into samples.</summary>
internal delegate Span<float> Voice(Note note, Workspace workspace);

namespace Talmoria.Levels;

/// <summary>The character of a level: what is asked for, whether time or guests run out, and who comes.</summary>
internal sealed record Day(int Type, bool IsTimed, Crowd Crowd);

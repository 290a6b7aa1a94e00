namespace Talmoria;

/// <summary>A friend on a page for hearts.</summary>
/// <param name="Key">What is chosen with the row: the friend, or the friend's request.</param>
/// <param name="Friend">The friend's id in the social network.</param>
/// <param name="Note">The term of what the friend says; empty for the friend's team.</param>
internal sealed record HeartEntry(string Key, string Friend, string Name, string Note = "");

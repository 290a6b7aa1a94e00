namespace Talmoria;

/// <summary>A heart that a friend has sent or asks for.</summary>
/// <param name="requetID">The request's own id in the social network.</param>
/// <param name="id">The friend's id there.</param>
/// <param name="title">The friend's name.</param>
public sealed record RequetsInfo(string requetID, string id, string title);

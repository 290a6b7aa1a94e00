namespace Talmoria.Engine;

/// <summary>A player as a social network knows them.</summary>
public sealed record SocialPlayer(string Id, string Name, string PictureAddress, string Token);

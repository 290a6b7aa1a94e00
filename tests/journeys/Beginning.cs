namespace Talmoria.Tests;

/// <summary>Where a random player begins each burst.</summary>
public enum Beginning
{
    Map,
    Level,

    /// <summary>In a decoration area of which nothing, a part or everything is built.</summary>
    Garden,

    /// <summary>At the first start or a later one, after the game was closed or killed wherever the player was.</summary>
    Title,

    /// <summary>In the hub, with a team, without one or waiting for one, signed in or not.</summary>
    Hub,

    /// <summary>In the window of something that lasts for some days.</summary>
    Event,
}

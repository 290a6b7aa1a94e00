namespace Talmoria;

/// <summary>What a player is to a team, in the server's numbers.</summary>
public static class Membership
{
    public const int Member = 0;

    /// <summary>The owner has yet to answer.</summary>
    public const int Waiting = 1;

    public const int None = -1;
}

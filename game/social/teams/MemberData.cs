namespace Talmoria;

/// <summary>A player as a member of a team.</summary>
public sealed class MemberData
{
    public int id { get; set; }

    public string name { get; set; } = "";

    public int star { get; set; }

    public int avatar_id { get; set; }

    public string avatar_url { get; set; } = "";

    public int avatar_frame { get; set; }

    /// <summary>The boosters and hearts that the player has given to teammates.</summary>
    public int boost_point { get; set; }

    public int heart_point { get; set; }

    public int score { get; set; }

    public int team_id { get; set; }

    /// <summary>The level and the world to which the player has come.</summary>
    public int Level { get; set; }

    public int map { get; set; }
}

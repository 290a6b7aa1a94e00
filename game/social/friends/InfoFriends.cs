namespace Talmoria;

/// <summary>A friend from the social network.</summary>
public sealed class InfoFriends
{
    public int id { get; set; }

    public string name { get; set; } = "";

    public int star { get; set; }

    /// <summary>The level that the friend has reached, and its world.</summary>
    public string level { get; set; } = "";

    public int map { get; set; }

    public int team_id { get; set; }

    public string username { get; set; } = "";

    public int avatar_id { get; set; }

    public int avatar_frame { get; set; }

    public string avatar_url { get; set; } = "";

    public int login_type { get; set; }
}

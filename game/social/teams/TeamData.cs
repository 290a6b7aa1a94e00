namespace Talmoria;

/// <summary>A team as the server describes it.</summary>
public sealed class TeamData
{
    public int id { get; set; }

    public string name { get; set; } = "";

    /// <summary>The code of the team's badge.</summary>
    public int avatar_id { get; set; }

    /// <summary>0 when everybody may join; else the owner is asked.</summary>
    public int type { get; set; }

    public string description { get; set; } = "";

    /// <summary>How many members there are.</summary>
    public int member { get; set; }

    /// <summary>How many wait for the owner's answer; only the owner is told.</summary>
    public int request { get; set; }

    public int score { get; set; }

    public int owner_id { get; set; }

    public string owner_name { get; set; } = "";

    /// <summary>The boosters and hearts that members have given each other.</summary>
    public int total_help_boost { get; set; }

    public int total_help_heart { get; set; }

    /// <summary>0 for a member, 1 for a player who has asked to join, -1 for others.</summary>
    public int join_status { get; set; } = Membership.None;

    /// <summary>The stars that a player needs to join.</summary>
    public int require_star { get; set; }
}

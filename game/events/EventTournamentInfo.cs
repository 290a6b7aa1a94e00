namespace Talmoria;

/// <summary>A food tournament; its times are stored texts.</summary>
public sealed partial class EventTournamentInfo
{
    public int id { get; set; }

    /// <summary>1 while it is active.</summary>
    public int status { get; set; }

    public string time_from { get; set; } = "";

    public string time_to { get; set; } = "";

    /// <summary>Until then its rewards can be taken.</summary>
    public string time_show_to { get; set; } = "";

    public string event_name { get; set; } = "";

    public int max_user { get; set; }

    public int join_require { get; set; }

    /// <summary>The rewards of the ranks, as lists in text.</summary>
    public string rank1 { get; set; } = "";

    public string rank2 { get; set; } = "";

    public string rank3 { get; set; } = "";

    public string rank_to7 { get; set; } = "";

    public string rank_to20 { get; set; } = "";

    public string rank_to40 { get; set; } = "";
}

namespace Talmoria;

/// <summary>A food tournament; its times are stored texts.</summary>
public sealed partial class EventTournamentInfo
{
    public int id { get; set; }
    public int status { get; set; }
    public string time_from { get; set; } = "";
    public string time_to { get; set; } = "";
}

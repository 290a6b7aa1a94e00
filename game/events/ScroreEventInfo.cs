namespace Talmoria;

/// <summary>Points for a tournament, as the server takes them.</summary>
public sealed class ScroreEventInfo
{
    public int event_id { get; set; }

    public int score { get; set; }
}

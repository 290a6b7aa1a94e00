namespace Talmoria;

/// <summary>How a rival appears in the ranking.</summary>
public sealed class CookProfile
{
    public string name { get; set; } = "";

    public int avatar_id { get; set; }

    public int avatar_frame { get; set; }

    public string avatar_url { get; set; } = "";
}

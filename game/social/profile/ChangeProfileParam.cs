namespace Talmoria;

/// <summary>How a player appears to others; the order is that of the server's texts.</summary>
public sealed class ChangeProfileParam
{
    public int avatar_id { get; set; }

    public string avatar_url { get; set; } = "";

    public string fullname { get; set; } = "";

    public int avatar_frame { get; set; }
}

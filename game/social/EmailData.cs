using System.Text.Json.Serialization;

namespace Talmoria;

/// <summary>A mail from the game server.</summary>
public sealed class EmailData
{
    public int id { get; set; }

    public string title { get; set; } = "";

    public string content { get; set; } = "";

    public string time_send { get; set; } = "";

    public string sent_by { get; set; } = "";

    public string expire_time { get; set; } = "";

    public int email_type { get; set; }

    public int is_read { get; set; }

    public string gift { get; set; } = "";

    public string tracking_location { get; set; } = "";

    /// <summary>Whether it brings one gift of hearts and nothing else.</summary>
    [JsonIgnore]
    public bool IsHeart => gift.Length > 0 && Json.TryRead<List<GameRewardItem>>(gift, "gift", out var gifts) && gifts is [{ type: (int)REWARD_TYPE.Heart }];
}

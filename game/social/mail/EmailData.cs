using System.Text.Json.Serialization;

namespace Talmoria;

/// <summary>A mail from the game server.</summary>
public sealed class EmailData
{
    private const string Team = "Social";
    private const string Teammate = "from ";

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

    /// <summary>Members of a team find the hearts of teammates in the social hub, not in the mailbox.</summary>
    [JsonIgnore]
    public bool IsOfTeam => email_type == (int)EMAIL_TYPE.GIFT && sent_by == Team && SocialDataManager.IsJoinTeam;

    /// <summary>What it says, and who says it: the mail of a teammate ends with the name.</summary>
    [JsonIgnore]
    public (string Text, string Sender) Letter =>
        sent_by == Team && content.IndexOf(Teammate, StringComparison.Ordinal) is >= 0 and var end ? (content[..end].Trim(), content[(end + Teammate.Length)..]) : (content, sent_by);

    /// <summary>Whether the mailbox shows it.</summary>
    [JsonIgnore]
    public bool IsListed => (EMAIL_TYPE)email_type switch
    {
        EMAIL_TYPE.NORMAL or EMAIL_TYPE.IMPORTANT => true,
        EMAIL_TYPE.GIFT => gift.Length > 0 && !IsOfTeam,
        _ => false,
    };

    /// <summary>Whether it brings one gift of hearts and nothing else.</summary>
    [JsonIgnore]
    public bool IsHeart => MailClaims.IsHeart(ParseRewards());

    /// <summary>What it brings; nothing when that can't be read.</summary>
    public List<GameRewardItem> ParseRewards() => gift.Length > 0 && Json.TryRead<List<GameRewardItem>>(gift, "gift", out var gifts) ? gifts : [];

    /// <summary>When its gift is gone; null when it stays.</summary>
    public DateTime? TryParseExpireTime() => GameSetting.TryParseExactFormat(expire_time, out var time) ? time : null;
}

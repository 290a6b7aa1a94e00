using System.Text.Json.Serialization;

namespace Talmoria;

/// <summary>A message, a sticker or a request in the chat of a team.</summary>
public sealed class MessageData
{
    public const int AskHearts = 0;
    public const int AskBooster = 1;
    public const int AskToJoin = 5;

    private const int Kudos = 8;

    private DateTime? expires;
    private DateTime? sent;

    public string msg { get; set; } = "";

    /// <summary>Who has sent it.</summary>
    public int user_id { get; set; }

    public string fullname { get; set; } = "";

    public int avatar_id { get; set; }

    public string avatar_url { get; set; } = "";

    public int avatar_frame { get; set; }

    public int request_id { get; set; }

    /// <summary>The booster that is asked for.</summary>
    public int object_type { get; set; }

    /// <summary>What kind of message it is; -1 for a plain one.</summary>
    public int request_type { get; set; }

    /// <summary>How many helpers a request needs and has.</summary>
    public int request_number { get; set; }

    public int accepted_number { get; set; }

    /// <summary>The ids of the helpers, as a list in a text.</summary>
    public string accepted_users { get; set; } = "";

    public string time_request { get; set; } = "";

    public string time_expired { get; set; } = "";

    /// <summary>1 when the server has refused the player's help.</summary>
    public int msg_error { get; set; }

    /// <summary>The sticker and its set; 0 for none.</summary>
    public int sticker_id { get; set; }

    public int sticker_cate { get; set; }

    [JsonIgnore]
    public DateTime timeExpired => expires ??= GameSetting.TryParseExactFormat(time_expired, out var time) ? time : DateTime.MinValue;

    [JsonIgnore]
    public DateTime timeSent => sent ??= GameSetting.TryParseExactFormat(time_request, out var time) ? time : DateTime.MinValue;

    /// <summary>Whether the player has sent it.</summary>
    [JsonIgnore]
    public bool IsOwn => user_id == DataLoginUtils.SyncUserId;

    /// <summary>Whether teammates can help with it.</summary>
    [JsonIgnore]
    public bool IsRequest => request_type is AskHearts or AskBooster;

    /// <summary>Whether a later message with the same number takes its place.</summary>
    [JsonIgnore]
    public bool IsRenewed => IsRequest || request_type == Kudos;

    /// <summary>Whether it tells that somebody has come (6) or gone (7).</summary>
    [JsonIgnore]
    public bool IsNotice => request_type is 6 or 7;

    [JsonIgnore]
    public bool IsSticker => request_type == -1 && sticker_id != 0 && sticker_cate != 0;

    /// <summary>The ids of those who have helped.</summary>
    public IEnumerable<string> ParseAcceptedUsers() => accepted_users.Length > 0 && Json.TryRead<List<string>>(accepted_users, nameof(accepted_users), out var users) ? users : [];
}

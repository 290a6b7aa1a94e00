using System.Text.Json.Serialization;

namespace Talmoria;

/// <summary>A row of a tournament's ranking.</summary>
public sealed class DataItemLeaderBoard
{
    public int user_id { get; set; }

    public int score { get; set; }

    public int rank { get; set; }

    public int is_claimed { get; set; }

    /// <summary>The reward has come by mail.</summary>
    [JsonIgnore]
    public bool IsMailed => is_claimed == 2;
}

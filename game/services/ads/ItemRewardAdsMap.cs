namespace Talmoria;

/// <summary>What a group of players gets for each ad that it watches on the map.</summary>
public sealed class ItemRewardAdsMap
{
    public int ID { get; set; }

    public string Type { get; set; } = "";

    public int NumStep { get; set; }

    /// <summary>The kinds and amounts of the rewards, as JSON arrays.</summary>
    public string LstIDReward { get; set; } = "";

    public string LstNumReward { get; set; } = "";

    /// <summary>Minutes of rest after every fifth ad.</summary>
    public int TimeRest { get; set; }
}

namespace Talmoria;

/// <summary>The bonus pass as the server tells it; number 0 means that there is none.</summary>
public sealed class DataEventBonusPass
{
    public int id { get; set; }

    public int status { get; set; }

    public int id_bonus_pass { get; set; }

    public int IdBunlde { get; set; }

    public string link_download { get; set; } = "";

    public string KeyDown { get; set; } = "";

    public string time_from { get; set; } = "";

    public string time_to { get; set; } = "";

    /// <summary>The tiers, as a JSON text.</summary>
    public string data_pass { get; set; } = "";

    /// <summary>The tier from which on points can count three times.</summary>
    public int levelX3 { get; set; }
}

namespace Talmoria;

/// <summary>The season as the server tells it; without a number there is none.</summary>
public sealed class SeasonPassConfig
{
    public int id { get; set; }

    public int id_ssp { get; set; }

    public int status { get; set; }

    public string time_to { get; set; } = "";

    public string time_from { get; set; } = "";

    public int id_bundle { get; set; }

    public string link_download { get; set; } = "";
}

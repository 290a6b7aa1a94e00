namespace Talmoria;

/// <summary>What the save holds about the decoration: for each area its objects, missions and big missions, as JSON.</summary>
public sealed class DataDecorateSync : DataManagerBase
{
    public override string StorageKeyPrefix => "decorate";

    public string DecorateData
    {
        get => GetString("DecorateData", "");
        set => SetString("DecorateData", value);
    }

    public string Decorate2Data
    {
        get => GetString("Decorate2Data", "");
        set => SetString("Decorate2Data", value);
    }

    public string MissionDecorateProcess
    {
        get => GetString("MissionDecorateProcess", "");
        set => SetString("MissionDecorateProcess", value);
    }

    public string MissionDecorate2Process
    {
        get => GetString("MissionDecorate2Process", "");
        set => SetString("MissionDecorate2Process", value);
    }

    public string Processmsb
    {
        get => GetString("Processmsb", "");
        set => SetString("Processmsb", value);
    }

    public string Processmsb2
    {
        get => GetString("Processmsb2", "");
        set => SetString("Processmsb2", value);
    }

    /// <summary>The ad missions of today.</summary>
    public int NumAdsDecoMissionWatched
    {
        get => GetInt("NumAdsDecoMissionWatched", 0);
        set => SetInt("NumAdsDecoMissionWatched", value);
    }
}

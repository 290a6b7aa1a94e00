namespace Talmoria;

/// <summary>How often the chosen star was lost since anything else was lost. Guests wait a little longer for it each time, so that nobody is stuck.</summary>
public static class LossesInRow
{
    private const string Star = "LostStar";
    private const string Losses = "LossesOfStar";

    private const int MostThatHelp = 3;
    private const float PatiencePerLoss = 0.3f;

    /// <summary>By how much more than usual guests are patient in this try.</summary>
    public static float Patience => 1 + PatiencePerLoss * Math.Min(Count, MostThatHelp);

    private static int Count => !GameSetting.IsEncore && StoredSettings.GetText(Star) == Chosen ? StoredSettings.GetInt(Losses) : 0;

    private static string Chosen => $"{GameSetting.IDWorldMap}_{GameSetting.Num_Levels}_{DataManager.GetInstance().NextStar(GameSetting.IDWorldMap, GameSetting.Num_Levels)}";

    /// <summary>Notes that the chosen star was lost.</summary>
    public static void Add()
    {
        if (GameSetting.IsEncore) return;
        var losses = Count + 1;
        StoredSettings.SetText(Star, Chosen);
        StoredSettings.SetInt(Losses, losses);
    }
}

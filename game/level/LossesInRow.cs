namespace Talmoria;

/// <summary>
/// How often the chosen star was lost since anything else was lost. Each time guests and food on the fire wait a little longer for it, and clock and combo
/// run a little longer, so that nobody is stuck.
/// </summary>
public static class LossesInRow
{
    private const string Star = "LostStar";
    private const string Losses = "LossesOfStar";

    private const int MostThatHelp = 5;
    private const float PatiencePerLoss = 0.45f;
    private const float TimePerLoss = 0.2f;

    /// <summary>By how much longer than usual guests wait in this try, and food before it burns.</summary>
    public static float Patience => 1 + PatiencePerLoss * Math.Min(Count, MostThatHelp);

    /// <summary>By how much longer than usual a level with a clock lasts in this try, and a combo waits for its next dish.</summary>
    public static float Time => 1 + TimePerLoss * Math.Min(Count, MostThatHelp);

    /// <summary>The seconds of a level with a clock, as long as they last in this try.</summary>
    public static int Lengthen(int seconds) => (int)(seconds * Time);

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

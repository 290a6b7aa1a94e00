namespace Talmoria;

/// <summary>Counts won levels for the food fest of the week.</summary>
public static partial class AddScoreFoodFest
{
    private const string Score = PlayerPrefKey.SCORE_FOODFEST;

    /// <summary>One more point, when a food fest runs.</summary>
    public static void AddScore() { }

    /// <summary>After a lost level only the points of the boxes that are open already remain.</summary>
    public static void FallBack()
    {
        var fest = ConnectDB.FoodFestData;
        var score = StoredSettings.GetInt(Score);
        if (score < fest.Point3) StoredSettings.SetInt(Score, score >= fest.Point2 ? fest.Point2 : score >= fest.Point1 ? fest.Point1 : 0);
    }
}

namespace Talmoria;

/// <summary>Counts won levels for the food fest of the week.</summary>
public static class AddScoreFoodFest
{
    /// <summary>One more point, when a food fest runs and there is a box left to reach.</summary>
    public static void AddScore()
    {
        if (!FoodFestController.CanEarn) return;
        FoodFestController.ScoreEventFoodFest++;
        UIController.Instance?.InitFoodFestNotice();
    }

    /// <summary>After a lost level only the points of the boxes that are open already remain.</summary>
    public static void FallBack()
    {
        var (score, points) = (FoodFestController.ScoreEventFoodFest, ConnectDB.FoodFestData.Points);
        if (score < points[^1]) FoodFestController.ScoreEventFoodFest = points.LastOrDefault(point => point <= score);
    }
}

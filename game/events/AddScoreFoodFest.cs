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

    /// <summary>What a lost level leaves: the points of the boxes that are open already.</summary>
    public static int Safe
    {
        get
        {
            var (score, points) = (FoodFestController.ScoreEventFoodFest, ConnectDB.FoodFestData.Points);
            return score < points[^1] ? points.LastOrDefault(point => point <= score) : score;
        }
    }

    /// <summary>A level was lost.</summary>
    public static void FallBack()
    {
        if (Safe is var safe && safe != FoodFestController.ScoreEventFoodFest) FoodFestController.ScoreEventFoodFest = safe;
    }
}

namespace Talmoria;

/// <summary>What losing the running level would cost in the events that run now; 0 where nothing is at stake.</summary>
internal static class LossStakes
{
    private static int Progress => GameData.OnGetLevel(1);

    public static int SeasonPoints =>
        Progress >= GameSetting.LEVEL_UNLOCK_SSP && GameManage.CanEarnForSeason && GameManage.Instance?.CheckLevelPoint() is (true, var points) ? points : 0;

    /// <summary>By how much less the next win of this level brings for the season when this try is lost.</summary>
    public static int SeasonPointsLost => SeasonPoints is > 0 and var points && GameManage.Instance!.GetTyleLevelSSP() == SSP_Level_Type.FIRST
        ? points - LevelScreen.PointSecondWin()
        : SeasonPoints;

    public static int BonusPoints => GameManage.BonusPointsOf(GameSetting.isPlayLevelExtra);

    /// <summary>The points of this level; earlier ones are safe, also while they wait for the server.</summary>
    public static int TournamentScore => Progress >= GameSetting.LevelOpenEvent && GameSetting.EventInfo is { id: not 0, status: 1 } && GameSetting.CheckTimeEvent()
        ? GameSetting.ScorePlus
        : 0;

    /// <summary>A loss takes the food fest back to the last box that was reached.</summary>
    public static bool HasFoodFest => FoodFestController.CanEarn && AddScoreFoodFest.Safe < FoodFestController.ScoreEventFoodFest;
}

namespace Talmoria;

// When tournament, food fest and achievements open by themselves.
public sealed partial class UIMapHandle
{
    /// <summary>The level of world 1 from which on the food fest can be seen.</summary>
    public const int FoodFestLevel = 15;

    /// <summary>Invites to a tournament in which the player doesn't take part yet.</summary>
    [MapPopup(MapMoment.News, 20)]
    public static bool checkInitFoodTournament()
    {
        if (!Tournament.IsOpen || !Tournament.IsPlayed || Tournament.HasJoined || !GameSetting.isShowEvent) return false;
        GameSetting.isShowEvent = false;
        UIController.Instance?.InitPopupTournament();
        return true;
    }

    /// <summary>Opens the food fest when it is new, when the game was just opened, and when a gift was reached.</summary>
    [MapPopup(MapMoment.EventAfterLevel, 130)]
    [MapPopup(MapMoment.AfterAbsence, 20)]
    [MapPopup(MapMoment.DrawnEvent)]
    public static bool CheckInitFoodFest()
    {
        if (GameData.OnGetLevel(1) < FoodFestLevel || !FoodFestController.IsOn) return false;
        var points = ConnectDB.FoodFestData.Points;
        var (announced, reached) = (StoredSettings.GetInt(PlayerPrefKey.SHOW_FOODFEST), points.Count(static point => FoodFestController.ScoreEventFoodFest >= point));
        var isNew = !StoredSettings.Has(PlayerPrefKey.ShowFoodFest);
        if (!isNew && reached <= announced && (!GameSetting.OpenGame || FoodFestController.IsClaimed(points.Length - 1))) return false;
        StoredSettings.SetText(PlayerPrefKey.ShowFoodFest, "ok");
        if (reached > announced) StoredSettings.SetInt(PlayerPrefKey.SHOW_FOODFEST, reached);
        GameSetting.OpenGame = false;
        UIController.Instance?.InitFoodFest();
        return true;
    }

    [MapPopup(MapMoment.News)]
    private static bool ShowGiftsOfLastFoodFest() => FoodFestController.ShowLeftBehind();

    // It holds nothing up, but who is being taught looks elsewhere.
    private static void TellOfAchievement()
    {
        if (IsWayFull) return;
        AchievementControl.CheckDataAchie();
        AchievementControl.CheckOpenAchiNotice();
    }
}

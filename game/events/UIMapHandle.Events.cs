namespace Talmoria;

// When tournament, food fest and achievements open by themselves.
public sealed partial class UIMapHandle
{
    /// <summary>The level of world 1 from which on the food fest can be seen.</summary>
    public const int FoodFestLevel = 15;

    private static int ReachedFoodFestGifts => ConnectDB.FoodFestData.Points.Count(static point => FoodFestController.ScoreEventFoodFest >= point);

    private static bool IsFoodFestGiftNew => ReachedFoodFestGifts > StoredSettings.GetInt(PlayerPrefKey.SHOW_FOODFEST);

    /// <summary>Invites to a tournament in which the player doesn't take part yet.</summary>
    [MapPopup(MapMoment.News, 20)]
    public static bool checkInitFoodTournament()
    {
        if (!Tournament.IsOpen || !Tournament.IsPlayed || Tournament.HasJoined || !GameSetting.isShowEvent) return false;
        GameSetting.isShowEvent = false;
        UIController.Instance?.InitPopupTournament();
        return true;
    }

    // Nobody has to look whether it is over, and it may be gone at the visit after this one.
    private static bool ShowTournamentResult()
    {
        if (IsLessonDue || !Tournament.HasNewResult) return false;
        UIController.Instance?.InitPopupLeaderBroad();
        BeginPeace();
        return true;
    }

    /// <summary>Opens the food fest when it is new, when the game was just opened, and when a gift was reached.</summary>
    [MapPopup(MapMoment.EventAfterLevel, 130)]
    [MapPopup(MapMoment.AfterAbsence, 20)]
    [MapPopup(MapMoment.DrawnEvent)]
    public static bool CheckInitFoodFest()
    {
        if (GameData.OnGetLevel(1) < FoodFestLevel || !FoodFestController.IsOn) return false;
        var isNew = !StoredSettings.Has(PlayerPrefKey.ShowFoodFest);
        if (!isNew && !IsFoodFestGiftNew && (!GameSetting.OpenGame || FoodFestController.IsClaimed(ConnectDB.FoodFestData.Points.Length - 1))) return false;
        StoredSettings.SetText(PlayerPrefKey.ShowFoodFest, "ok");
        if (IsFoodFestGiftNew) StoredSettings.SetInt(PlayerPrefKey.SHOW_FOODFEST, ReachedFoodFestGifts);
        GameSetting.OpenGame = false;
        UIController.Instance?.InitFoodFest();
        return true;
    }

    // The level has promised it, so it comes before all else, also before a round that the player has chosen already.
    private static bool HandOverFoodFestGift()
    {
        if (!FoodFestController.IsOn || !FoodFestController.HandOver()) return false;
        StoredSettings.SetInt(PlayerPrefKey.SHOW_FOODFEST, ReachedFoodFestGifts);
        BeginPeace();
        return true;
    }

    [MapPopup(MapMoment.News)]
    private static bool ShowGiftsOfLastFoodFest() => FoodFestController.ShowLeftBehind();

    private static bool TellOfAchievement()
    {
        AchievementControl.CheckDataAchie();
        return AchievementControl.CheckOpenAchiNotice();
    }
}

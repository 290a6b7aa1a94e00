/*
 * Describes the buttons for tournament, food fest and achievements, and decides what a tap on the
 * tournament opens. ClickButtonEvent chooses between invitation, a notice to wait and the ranking.
 * LoadRankingEvent requests the ranking and opens it only from the callback; until then the map's
 * IsAwaited stays set.
 */
namespace Talmoria;

// Tournament, food fest and achievements.
public sealed partial class ButtonMap
{
    /// <summary>
    /// As &amp;&amp; binds tighter than ||, the button is on for everybody during play, but
    /// afterwards only for those who joined, while CheckTimeClaimEvent holds. When no time is left,
    /// the days give way to the word for results.
    /// </summary>
    public static MapButton FoodTournament() => new(MapEdge.Left, 30, "tournament", ClickButtonEvent)
    {
        Title = "FoodTournament/Title",
        Level = GameSetting.LevelOpenEvent + 1,
        IsOn = static () => Tournament.IsPlayed || Tournament.HasJoined && GameSetting.CheckTimeClaimEvent(),
        Time = static () => Tournament.Left is var left && left > TimeSpan.Zero ? TimeLeft.InDays(left) : Localization.Translate("FoodTournament/Results"),
        HasNews = static () => Tournament.HasReward,
    };

    public static MapButton FoodFest() => new(MapEdge.Left, 40, "food_fest", static () => UIController.Instance?.InitFoodFest())
    {
        Title = "FoodFest/Title",
        Level = FoodFestController.FirstLevel,
        IsOn = static () => FoodFestController.IsOn && !FoodFestController.IsEmpty,
        Time = static () => TimeLeft.InBegunDays(FoodFestController.Left),
        HasNews = static () => FoodFestController.HasGift,
    };

    public static MapButton Achievements() => new(MapEdge.Right, 40, "achievements", static () => UIController.Instance?.InitPopupUIAchievements())
    {
        Title = "Achievement/Title",
        Level = GameSetting.LEVEL_UNLOCK_ACHI,
        HasNews = static () => AchievementControl.CanClaim,
    };

    /// <summary>Invites whoever has not yet taken part in the tournament; everybody else sees the ranking, which the map waits for.</summary>
    public static void ClickButtonEvent()
    {
        if (UIController.Instance is not { } popups || !UIController.RequireInternet()) return;
        // It takes both flags to get past this popup: during play, a player who is invited but
        // hasn't joined still lands here.
        if (Tournament.IsPlayed && !(Tournament.IsInvited && Tournament.HasJoined)) popups.InitPopupTournament();
        else if (GameSetting.CheckTimeUpdateRank()) popups.InitPopupWaitUpDateLeaderBroad();
        else LoadRankingEvent(!GameSetting.CheckTimeEvent());
    }

    private static void LoadRankingEvent(bool final)
    {
        if (UIMapHandle.Instance is not { } map) return;
        // Set before the request, so that even a callback that comes at once clears it; a failed
        // load clears it too.
        map.IsAwaited = true;
        // The callback holds on to the map that asked, so a ranking that arrives after that map is
        // gone opens nothing.
        Tournament.LoadRanking(final, isLoaded =>
        {
            map.IsAwaited = false;
            // Whoever has opened something else meanwhile stays there.
            if (isLoaded && Alive(map) && MapCourse.HasRoom) UIController.Instance?.InitPopupLeaderBroad();
        });
    }
}

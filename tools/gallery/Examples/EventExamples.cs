namespace Talmoria.Gallery;

/// <summary>Tournament, food fest and achievements as players meet them.</summary>
internal static class EventExamples
{
    [Example(typeof(AchievementControl), "Some reached")]
    private static void Achievements(GameObject popup)
    {
        Reach((4, 80, 1), (3, 73, 0), (23, 28, 2), (17, 214, 2), (1, 5, 1), (10, 30, 5), (24, 760, 1));
    }

    [Example(typeof(achievementNotice), "A second tier")]
    private static void Notice(GameObject notice)
    {
        Reach((4, 80, 1));
        StoredSettings.SetInt(PlayerPrefKey.ShowAchievementNum + 4, 1);
    }

    [Example(typeof(FoodFestController), "Not begun")]
    private static void NewFest(GameObject popup) => Fest(0);

    [Example(typeof(FoodFestController), "At the first gift")]
    private static void FestAtGift(GameObject popup) => Fest(5);

    [Example(typeof(FoodFestController), "First gift reached")]
    private static void Fest(GameObject popup) => Fest(8);

    [Example(typeof(FoodFestController), "All reached, one open")]
    private static void EndOfFest(GameObject popup)
    {
        Fest(25);
        StoredSettings.SetText(PlayerPrefKey.CLAIM_BOX_FOODFEST1, "ok");
    }

    [Example(typeof(FoodFestNotice), "First gift reached")]
    private static void FestGift(GameObject notice) => Fest(5);

    [Example(typeof(FoodFestNotice), "Fourth win")]
    private static void FestNotice(GameObject notice) => Fest(4);

    [Example(typeof(GameWin), "With a point for the food fest")]
    private static void WonInFest(GameObject won) => Fest(3);

    [Example(typeof(FoodTournament), "Four days left")]
    private static void Invitation(GameObject popup) => Hold(4);

    [Example(typeof(EventLeaderboard), "In the middle")]
    private static void Ranking(GameObject popup) => Rank(popup, 2, 14);

    [Example(typeof(EventLeaderboard), "Third place to claim")]
    private static void Final(GameObject popup) => Rank(popup, -1, 3);

    [Example(typeof(EventLeaderboard), "Ended without a prize")]
    private static void NoPrize(GameObject popup) => Rank(popup, -1, 24);

    [Example(typeof(FoodTournamentReward), "First place")]
    private static void Prize(GameObject popup)
    {
        Hold(-1);
        foreach (var (type, quantity) in Tournament.RewardsOf(1)) popup.Get<FoodTournamentReward>()!.CreateOneItems(type, quantity);
    }

    [Example(typeof(EventRewardPopup), "Three rewards")]
    private static void Reward(GameObject popup)
    {
        Hold(-1);
        popup.SetActive(true);
        foreach (var (type, quantity) in Tournament.RewardsOf(2)) popup.Get<EventRewardPopup>()!.CreateOneItems(type, quantity);
        EventDispatcher.Instance.Dispatch(EventName.ShowRewardEventPopup, new System.Numerics.Vector2(400, -200));
    }

    [Example(typeof(EventReviewReward), "Two rewards")]
    private static void Review(GameObject bubble)
    {
        Hold(-1);
        bubble.SetActive(true);
        foreach (var (type, quantity) in Tournament.RewardsOf(2).Take(2)) bubble.Get<EventReviewReward>()!.CreateOneItems(type, quantity);
        EventDispatcher.Instance.Dispatch(EventName.ShowReviewRewardEvent, new System.Numerics.Vector2(0, -100));
    }

    // The names of the rivals come from a server that the gallery doesn't have.
    private static void Rank(GameObject popup, double days, int place)
    {
        Hold(days);
        string[] names = ["Mia", "Chef Otto", "Tomasz", "Yuki", "Donut Dan", "Priya", "Émile", "Sofia", "Aydın", "Noah", "Linh", "Олег", "Grandma Rose", "Kai", "Fatima"];
        DataLoginUtils.SyncUserId = place;
        GameSetting.ItemsLeaderB = [.. Enumerable.Range(1, 31).Select(static place => new DataItemLeaderBoard { user_id = place, score = 1320 - place * 41 })];
        popup.Get<EventLeaderboard>()!.Show(GameSetting.ItemsLeaderB.ToDictionary(static row => row.user_id, row => ProfileOf(row.user_id)));

        CookProfile ProfileOf(int id) => new() { name = names[id % names.Length], avatar_id = 1 + id * 7 % 30, avatar_frame = 1 + id * 5 % 16 };
    }

    private static void Hold(double days)
    {
        var end = TimeUtils.GetStableServerTime().AddDays(days).AddHours(1);
        var tournament = ConnectDB.Read<EventTournamentInfo>("EventTournamentInfo");
        (tournament.id, tournament.status) = (1, 1);
        (tournament.time_from, tournament.time_to, tournament.time_show_to) = (
            GameSetting.ConvertTimeToString(end.AddDays(-5)), GameSetting.ConvertTimeToString(end), GameSetting.ConvertTimeToString(end.AddDays(2)));
        GameSetting.EventInfo = tournament;
    }

    private static void Fest(int score)
    {
        GameData.OnSetLevelUnlock(1, 40);
        ConnectDB.LoadFoodFestData();
        FoodFestController.Begin(new EventFoodFest { id = 1, status = 1, time_to = GameSetting.ConvertTimeToString(Clock.UtcNow.AddDays(2.5)) });
        FoodFestController.ScoreEventFoodFest = score;
    }

    private static void Reach(params ReadOnlySpan<(int Id, int Score, int Claimed)> achievements)
    {
        ConnectDB.LoadDataAchievement();
        foreach (var (id, score, claimed) in achievements)
        {
            DataManager.GetInstance().GetDataAchievement().SetData(new ModelAchievement { id = id, score = score, levelDone = claimed });
        }
    }
}

namespace Talmoria.Gallery;

/// <summary>Tournament, food fest and achievements as players meet them.</summary>
internal static class EventExamples
{
    [Example("Prefabs/UIAchievements", "Some reached")]
    private static void Achievements(GameObject popup)
    {
        Reach((4, 80, 1), (3, 73, 0), (23, 28, 2), (17, 214, 2), (1, 5, 1), (10, 30, 5), (24, 760, 1));
    }

    [Example("Prefabs/achievement", "A second tier")]
    private static void Notice(GameObject notice)
    {
        Reach((4, 80, 1));
        StoredSettings.SetInt(PlayerPrefKey.ShowAchievementNum + 4, 1);
    }

    [Example("Prefabs/FoodFest", "Not begun")]
    private static void NewFest(GameObject popup) => Fest(0);

    [Example("Prefabs/FoodFest", "First gift reached")]
    private static void Fest(GameObject popup) => Fest(8);

    [Example("Prefabs/FoodFest", "All reached, one open")]
    private static void EndOfFest(GameObject popup)
    {
        Fest(25);
        StoredSettings.SetText(PlayerPrefKey.CLAIM_BOX_FOODFEST1, "ok");
    }

    [Example("Prefab/FoodFestNotice", "Fourth win")]
    private static void FestNotice(GameObject notice) => Fest(4);

    [Example("UI/Gameplay/GameWin", "With a point for the food fest")]
    private static void WonInFest(GameObject won) => Fest(3);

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
        foreach (var (id, score, claimed) in achievements) DataManager.GetInstance().GetDataAchievement().SetData(new ModelAchievement { id = id, score = score, levelDone = claimed });
    }
}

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

    private static void Reach(params ReadOnlySpan<(int Id, int Score, int Claimed)> achievements)
    {
        ConnectDB.LoadDataAchievement();
        foreach (var (id, score, claimed) in achievements) DataManager.GetInstance().GetDataAchievement().SetData(new ModelAchievement { id = id, score = score, levelDone = claimed });
    }
}

using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>The map of a player who has come to some level.</summary>
public abstract class MapViewFixture : IDisposable
{
    protected HeadlessGame Game { get; } = new();

    protected static CameraMapManager Camera => CameraMapManager.Instance;

    protected static ManageLevel Path => ManageLevel.Instance!;

    /// <summary>Whether the day's bonus may wait on the map.</summary>
    protected bool HasDailyBonus { get; init; }

    protected static bool IsLevelScreenOpen => UIController.Instance!._objLevelScreen!.GameObject.ActiveInHierarchy;

    public void Dispose()
    {
        Game.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Opens a map on which nothing happens by itself.</summary>
    protected void Open(int world = 1, int level = 9, int gate = 11, int keys = -1, Action? change = null)
    {
        ConnectDB.LoadDataGame();
        GameSetting.GoTo(world);
        var save = DataManager.GetInstance().GetDataWorld(world);
        (save.UnlockState, save.KeyUnlock, save.TotalKeys) = (level, gate, keys < 0 ? level - 1 : keys);
        GameConstan.AddHeart(5, false);
        DataManager.GetInstance().SetTutorial("TUTORIAL_REPLAY", 1);
        // The player has had the lessons on the way here, and their gifts.
        foreach (var booster in new[] { 1, 3, 5, 6, 10, 11, 26 }.Where(booster => world > 1 || GameSetting.LevelUnlockBoost[booster] < level))
        {
            GameSetting.SetTutorial($"TUTORIAL_BOOST_{booster}", 1);
        }
        if (world > 1 || level > 4) GameSetting.SetTutorial(PlayerPrefKey.TUTORIAL_HEART, 1);
        // The player has heard long ago of the levels that were won.
        foreach (var ofWorld in new[] { 23, 43 }) StoredSettings.SetInt(PlayerPrefKey.ShowAchievementNum + ofWorld, 5);
        SeenPopups.Remember();
        if (!HasDailyBonus) DataManager.GetInstance().m_DataCurrency.TimeLoginGame = GameSetting.ConvertTimeToString(TimeUtils.StableServerTime);
        change?.Invoke();
        Game.Load($"SceneMap{world}");
        Game.Run(0.5);
    }
}

using System.Globalization;

namespace Talmoria.Levels;

/// <summary>A kitchen as the usual player has it who comes to a level.</summary>
public static class Kitchen
{
    private const int MostStars = 3;

    /// <summary>Nobody comes back for more stars before the lesson of this level tells about them.</summary>
    private const int LessonOfReplay = 11;

    /// <summary>The parts of a restaurant's levels that go by until an item gets its second and its third level.</summary>
    private static readonly float[] Waits = [0.2f, 0.55f];

    /// <summary>How much further a player is who comes back for the next star.</summary>
    private const float PerStar = 0.25f;

    /// <summary>Buys the upgrades and earns the stars that come before a level, and knows all lessons.</summary>
    public static void Prepare(Job job)
    {
        var data = DataManager.GetInstance();
        foreach (var lesson in MoreTutorialBase.KeysInLevels) data.SetTutorial(lesson, 1);
        foreach (var item in ConnectDB.GetUpgradeRes(job.Restaurant).Keys) data.SetItemUpgradeData(job.Restaurant, item, LevelOf(job, item));
        foreach (var upgrade in job.Row.NeedToUpgrade.Split(',').Where(static upgrade => upgrade.Contains('_')))
        {
            var parts = upgrade.Split('_');
            data.SetItemUpgradeData(job.Restaurant, int.Parse(parts[0], CultureInfo.InvariantCulture), int.Parse(parts[1], CultureInfo.InvariantCulture));
        }
        data.SetLevelStage(job.World, job.Level, Math.Min(job.Tier - 1, MostStars));
        if (job.World > 1) GameData.OnSetLevelUnlock(1, MapData.map[1].maxLevelMap);
        GameData.OnSetLevelUnlock(job.World, job.Tier > 1 ? Math.Max(job.Level, LessonOfReplay) : job.Level);
    }

    /// <summary>The upgrade level that the usual player has bought for an item.</summary>
    public static int LevelOf(Job job, int item)
    {
        // The lessons of the first restaurant give away its first upgrades.
        if (job.Restaurant == 1) return (item, job.Level) switch { (2, >= 5) => 3, (1 or 4, >= 8) => 2, _ => 1 };
        var opened = ConnectDB.GetUpgradeRes(job.Restaurant)[item][0].levelUnlock;
        if (opened > job.Level) return 1;
        var owned = (job.Level - opened) / (float)ResMap.dicRestaurant[job.Restaurant].maxLevelRes + (Math.Min(job.Tier, MostStars) - 1) * PerStar;
        return 1 + Waits.Count(wait => owned >= wait);
    }
}

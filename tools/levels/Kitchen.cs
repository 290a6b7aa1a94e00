using System.Globalization;

namespace Talmoria.Levels;

/// <summary>The first kitchen as a player has it who comes to a level.</summary>
public static class Kitchen
{
    private const int Drinks = 1;
    private const int Ovens = 2;
    private const int Donut = 4;

    /// <summary>Upgrades what the lessons and the level itself ask for, and earns the stars before this one.</summary>
    public static void Prepare(int level, int tier)
    {
        var data = DataManager.GetInstance();
        (GameSetting.IDWorldMap, GameSetting.Num_Levels) = (1, level);
        foreach (var lesson in MoreTutorialBase.KeysInLevels) data.SetTutorial(lesson, 1);
        if (level >= 5) data.SetItemUpgradeData(1, Ovens, 3);
        if (level >= 8)
        {
            data.SetItemUpgradeData(1, Drinks, 2);
            data.SetItemUpgradeData(1, Donut, 2);
        }
        var table = $"GamePlay1{tier}";
        var needed = Json.Read<Dictionary<int, TableGameplay>>(ConnectDB.LoadFileJson(table), table)[level].NeedToUpgrade;
        foreach (var upgrade in needed.Split(',').Where(static upgrade => upgrade.Contains('_')))
        {
            var parts = upgrade.Split('_');
            data.SetItemUpgradeData(1, int.Parse(parts[0], CultureInfo.InvariantCulture), int.Parse(parts[1], CultureInfo.InvariantCulture));
        }
        data.SetLevelStage(1, level, tier - 1);
        GameData.OnSetLevelUnlock(1, tier > 1 ? 11 : level);
    }
}

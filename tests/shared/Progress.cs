namespace Talmoria.Tests;

/// <summary>What a player has in the first world.</summary>
public readonly record struct Progress(int Open, int Gate, int Keys, int Stars, int Coins, int Gems)
{
    private const int LastLevel = 10;

    public static Progress Now
    {
        get
        {
            var data = DataManager.GetInstance();
            var world = data.GetDataWorld(1);
            return new Progress(world.UnlockState, world.KeyUnlock, world.TotalKeys, Levels.Sum(static level => StarsOf(level)), world.Coins, data.m_DataCurrency.Gems);
        }
    }

    public static int LevelsWon => Levels.Count(static level => StarsOf(level) > 0);

    public static int KeysWon => Levels.Count(static level => GameSetting.CheckKeyDone(1, level));

    private static IEnumerable<int> Levels => Enumerable.Range(1, LastLevel);

    private static int StarsOf(int level) => DataManager.GetInstance().GetLevelStage(1, level);
}

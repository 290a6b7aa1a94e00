/*
 * Reads how far a player is in the first world, and can put a player at a chosen level of any
 * world. Now takes a snapshot whose values can be compared before and after a step. Reach writes
 * the saved state directly, world by world up to the one asked for, and leaves that one current.
 */
namespace Talmoria.Tests;

/// <summary>What a player has in the first world.</summary>
public readonly record struct Progress(int Open, int Gate, int Keys, int Stars, int Coins, int Gems)
{
    /// <summary>
    /// Stars, wins and keys are counted for levels 1 to 10 only; later ones add nothing.
    /// </summary>
    private const int LastLevel = 10;

    /// <summary>
    /// Gives 11, 21 and so on to 121. Reach picks the first gate beyond the level: 11 for level 7
    /// of world 1, where 7 itself then counts as open.
    /// </summary>
    private static readonly int[] Gates = [.. Enumerable.Range(1, 12).Select(static decade => 10 * decade + 1)];
    private static readonly int[] FirstGates = [3, 7];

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

    /// <summary>Lets the player have come to a level, with the stars, keys, restaurants and lessons of the way there. A gate that stands there is open.</summary>
    public static void Reach(int world, int level)
    {
        var data = DataManager.GetInstance();
        data.SetTutorial("Tutorial11", 1);
        for (var there = 1; there <= world; there++)
        {
            var (save, last) = (data.GetDataWorld(there), there < world ? MapData.map[there].maxLevelMap : level);
            GameSetting.GoTo(there);
            // Set to the highest level during the walk; it stays so if no later gate is found.
            save.KeyUnlock = MapData.map[there].maxLevelMap;
            // The saved level is itself the counter, so lessons are asked at each level in turn.
            // The last level stays unwon.
            for (save.UnlockState = 1; save.UnlockState < last; save.UnlockState++)
            {
                // Stars vary from 1 to 3: level 1 gets 2, level 2 gets 3, level 3 gets 1.
                data.SetLevelStage(there, save.UnlockState, 1 + save.UnlockState % 3);
                foreach (var lesson in MoreTutorialBase.All.Where(static lesson => lesson.Moment is LessonMoment.Map or LessonMoment.LevelScreen && lesson.IsDue())) lesson.Learn();
            }
            (save.TotalKeys, save.KeyUnlock) = (last - 1, (there == 1 ? FirstGates : []).Concat(Gates).FirstOrDefault(gate => gate > last, save.KeyUnlock));
            foreach (var restaurant in MapData.RestaurantsOf(there).Where(restaurant => restaurant.LevelStart <= last)) data.GetDataRes(restaurant.id).UnlockRes = "ok";
        }
    }

    private static IEnumerable<int> Levels => Enumerable.Range(1, LastLevel);

    private static int StarsOf(int level) => DataManager.GetInstance().GetLevelStage(1, level);
}

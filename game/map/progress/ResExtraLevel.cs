namespace Talmoria;

/// <summary>Draws the extra job of a restaurant from its levels, which form groups of ten.</summary>
public sealed class ResExtraLevel(Restaurant restaurant)
{
    private const int GroupSize = 10;

    /// <summary>The group that was drawn last, in whatever restaurant.</summary>
    private static int _currentGroup;

    /// <summary>Offers every level once before any comes back, and not twice in a row from the same group; 0 when there is no level.</summary>
    public int GetLevelExtra()
    {
        var key = $"LstLevelExtraRes{restaurant.id}";
        var used = Json.Read<List<int>>(StoredSettings.GetText(key, "[]"), key);
        if (Groups.All(group => group.All(used.Contains))) used.Clear();
        var open = Groups.Select((levels, i) => (Number: i + 1, Levels: levels.Except(used).ToArray())).Where(static group => group.Levels.Length > 0).ToList();
        if (open.Count == 0) return 0;
        if (open.Count > 1) open.RemoveAll(static group => group.Number == _currentGroup);
        var (number, left) = open[Chance.Range(0, open.Count)];
        _currentGroup = number;
        var level = left[Chance.Range(0, left.Length)];
        used.Add(level);
        StoredSettings.SetText(key, Json.Write(used));
        return level;
    }

    /// <summary>Offers a level with all its stars, from one group after the other; 0 with fewer than two such levels.</summary>
    public int GetLevelExtraType2()
    {
        var key = $"CurrentGroupRes{restaurant.id}";
        var groups = Groups.Select(static levels => levels.Where(HasAllStars).ToArray()).Where(static group => group.Length > 0).ToArray();
        if (groups.Sum(static group => group.Length) < 2) return 0;
        var position = StoredSettings.GetInt(key) + 1;
        if (position > groups.Length) position = 1;
        StoredSettings.SetInt(key, position);
        var group = groups[position - 1];
        return group[Chance.Range(0, group.Length)];

        static bool HasAllStars(int level) => DataManager.GetInstance().GetLevelStage(GameSetting.IDWorldMap, level) == GameConstan.MostStars;
    }

    private IEnumerable<int[]> Groups => Enumerable.Range(restaurant.LevelStart, restaurant.maxLevelRes).Chunk(GroupSize);

    [OnGameStart]
    private static void Reset() => _currentGroup = 0;
}

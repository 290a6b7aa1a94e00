namespace Talmoria;

/// <summary>The extra jobs that restaurants offer: one of their levels, to be played once more and harder.</summary>
public sealed class ManageLevelExtras : Component
{
    private const string Stored = "ExtraLevel";

    private static Instance<ManageLevelExtras> instance;

    public static ManageLevelExtras? Instance => instance.Value;

    /// <summary>The level of the waiting extra job by restaurant; 0 when there is none until the next win.</summary>
    public static Dictionary<int, int> _idlevelExtraRes { get; private set; } = null!;

    /// <summary>The level of the extra job in the last restaurant that has one; 0 when there is none.</summary>
    public static int Waiting =>
        Here.Reverse().Select(static restaurant => _idlevelExtraRes.GetValueOrDefault(restaurant.id)).FirstOrDefault(static level => level > 0);

    /// <summary>Opens the extra job of the last restaurant that has one; false when there is none.</summary>
    public bool ShowExtraLevel() => Waiting is > 0 and var level && ManageLevel.Instance?.ClickLevel(level) == true;

    /// <summary>Opens the extra job of a restaurant.</summary>
    public void ShowExtraLevelRes(int restaurant)
    {
        if (_idlevelExtraRes.GetValueOrDefault(restaurant) is > 0 and var level) ManageLevel.Instance?.ClickLevel(level);
    }

    /// <summary>Opens an extra job, or else the last level of the world.</summary>
    public void ShowExtraLevelButtonPlay()
    {
        if (!ShowExtraLevel()) ManageLevel.Instance?.ClickLevel(KeyLock.LastLevel);
    }

    protected override void OnEnable() => instance.Set(this);

    protected override void OnStart()
    {
        _idlevelExtraRes = Json.Read<Dictionary<int, int>>(StoredSettings.GetText(Stored, "{}"), Stored);
        foreach (var restaurant in Here)
        {
            var rule = ConnectDB._dictExtra.GetValueOrDefault(restaurant.id)?.StateOn ?? 0;
            if (rule is not (1 or 2)) continue;
            if (!_idlevelExtraRes.ContainsKey(restaurant.id) && (rule == 2 || GameSetting.CheckFullStarRes(restaurant.id)))
            {
                var jobs = new ResExtraLevel(restaurant);
                _idlevelExtraRes[restaurant.id] = rule == 1 ? jobs.GetLevelExtra() : jobs.GetLevelExtraType2();
            }
            if (_idlevelExtraRes.GetValueOrDefault(restaurant.id) is > 0 and var level) ManageLevel.Instance?.NodeOf(level)?.Get<DragSelectLevel>()?.ChangeUILevelExtra();
        }
        StoredSettings.SetText(Stored, Json.Write(_idlevelExtraRes));
    }

    protected override void OnDisable() => instance.Clear(this);

    private static IEnumerable<Restaurant> Here => MapData.RestaurantsOf(GameSetting.IDWorldMap);

    [OnGameStart]
    private static void Reset() => _idlevelExtraRes = [];
}

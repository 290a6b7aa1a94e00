namespace Talmoria;

/// <summary>What the player sees on coming to the map: the land, how what the last round has earned flies to its counters, and what the last key of a gate wakes.</summary>
public sealed class MapArrival : Component
{
    private const float FlightPause = 0.1f;
    private const float TimeToLook = 1;
    private const float TimeToSeeStar = 1.7f;
    private const float TimeToSeeCounters = 0.5f;
    private const float TimeToGate = 0.6f;
    private const float TimeToSeeSight = 1.5f;
    private const float TimeAhead = 0.9f;
    private const float TimeToComeBack = 1.8f;
    private const float TimeToArrive = 0.9f;
    private const int LevelsAhead = 9;

    private bool hasLookedAround;

    private static string WorldSeen => $"WorldSeen{GameSetting.IDWorldMap}";

    /// <summary>Shows it; taps that have nothing else to do hurry it.</summary>
    public IEnumerator<Wait> Show()
    {
        var view = Watch(LetLookAround());
        var hasEarned = GameSetting.isShowKey || GameSetting.isShowCard || PiggyBankManage.isCollectGem;
        yield return Wait.For(Watch(FlyEarned()));
        yield return Wait.For(view);
        if (hasEarned && ManageLevel.Instance is { } path) yield return Wait.For(Watch(ShowChange(path)));
    }

    private Routine Watch(IEnumerator<Wait> show)
    {
        var routine = StartRoutine(show);
        Hurry.While(routine);
        return routine;
    }

    // What stands at the gate follows the key only now, so that the player sees it happen.
    private static IEnumerator<Wait> ShowChange(ManageLevel path)
    {
        var wakes = path.Sights.Exists(static sight => sight.IsWaking);
        if (wakes)
        {
            path.Scroll(KeyLock.Level, TimeToGate);
            yield return Wait.Seconds(TimeToGate);
        }
        foreach (var sight in path.Sights) sight.Refresh();
        if (wakes) yield return Wait.Seconds(TimeToSeeSight);
    }

    private IEnumerator<Wait> LetLookAround()
    {
        if (hasLookedAround) yield break;
        hasLookedAround = true;
        if (GameSetting.IDWorldMap == 1 || StoredSettings.Has(WorldSeen))
        {
            yield return Wait.Seconds(GameSetting.isEffect3star ? TimeToSeeStar : TimeToLook);
            yield break;
        }
        // In a new world the view comes back along the road that lies ahead.
        StoredSettings.SetInt(WorldSeen, 1);
        var level = GameData.OnGetLevel(GameSetting.IDWorldMap);
        ManageLevel.Instance?.Scroll(level + LevelsAhead, 0);
        yield return Wait.Seconds(TimeAhead);
        ManageLevel.Instance?.Scroll(level, TimeToComeBack);
        yield return Wait.Seconds(TimeToComeBack + TimeToArrive);
    }

    // A key, a card and gems for the piggy bank rise from the level, each a moment after the other.
    private IEnumerator<Wait> FlyEarned()
    {
        var start = (ManageLevel.Instance?.PlaceOf(GameSetting.Num_Levels) ?? Vector2.Zero) + new Vector2(0, 50);
        GameSetting.isEffectKeyCard = GameSetting.isShowKey || GameSetting.isShowCard;
        if (GameSetting.isShowKey)
        {
            KeyEffect.Create(GameObject, start + new Vector2(30, 0), true).GameObject.SetActive(true);
            yield return Wait.Seconds(FlightPause);
        }
        if (GameSetting.isShowCard)
        {
            KeyEffect.Create(GameObject, start - new Vector2(GameSetting.isShowKey ? 50 : 0, 0), false).GameObject.SetActive(true);
            yield return Wait.Seconds(FlightPause);
        }
        if (PiggyBankManage.isCollectGem)
        {
            // The effects listen from the moment on in which somebody asks for them.
            EffectController.Instance.RunEffectPiggy = true;
            EventDispatcher.Instance.Dispatch(EventName.RunEffectGemPiggyBank, GameSetting.Num_Levels);
        }
        yield return Wait.Until(static () => !GameSetting.isShowKey && !GameSetting.isShowCard);
        yield return Wait.Seconds(TimeToSeeCounters);
        yield return Wait.Until(static () => !PiggyBankManage.isCollectGem);
    }
}

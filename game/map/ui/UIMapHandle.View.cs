namespace Talmoria;

// The player sees the map before anything opens over it.
public sealed partial class UIMapHandle
{
    private const float TimeToLook = 1.35f;
    private const float TimeAhead = 0.9f;
    private const float TimeToComeBack = 1.8f;
    private const float TimeToArrive = 0.9f;
    private const int LevelsAhead = 9;

    private bool hasLookedAround;

    private static string WorldSeen => $"WorldSeen{GameSetting.IDWorldMap}";

    private IEnumerator<Wait> LetLookAround()
    {
        if (hasLookedAround) yield break;
        hasLookedAround = true;
        if (GameSetting.IDWorldMap == 1 || StoredSettings.Has(WorldSeen))
        {
            yield return Wait.Seconds(TimeToLook);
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
}

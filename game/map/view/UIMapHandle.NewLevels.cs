/*
 * Plays the opening of a group of levels in two routines that run side by side. One opens the gate
 * and sends the keys; the other waits a fixed time, then brings back the boosters, gifts and
 * popups. IsAwaited is true during that wait.
 */
namespace Talmoria;

// How new levels open: the gate swings open, and a key flies to each level.
public sealed partial class UIMapHandle
{
    private const float UnlockTime = 1.8f;
    private const float KeyDelay = 0.04f;
    private const float KeySize = 110;
    private const float BeamTime = 0.9f;

    private static readonly Color BeamColor = Color.Parse("#FFD86B");

    /// <summary>Shows how new levels open, up to the next gate.</summary>
    public void EffectNewLanding(int idLevel, int CountLevelOpen) => Hurry.While(StartRoutine(DelayEffectUnlock(idLevel, CountLevelOpen)));

    private IEnumerator<Wait> DelayEffectUnlock(int idLevel, int countLevelOpen)
    {
        MapPace.Note(MapMoment.News);
        IsAwaited = true;
        GameSetting.SetlevelKey();
        // Started without being waited for: UnlockTime counts from here, however many keys are
        // still to fly.
        StartRoutine(DelayAnimEffect(idLevel, countLevelOpen));
        yield return Wait.Seconds(UnlockTime);
        ObjectMap.Instance?.CheckShowObjectTutorialBoost();
        IsAwaited = false;
        if (GameSetting.IDWorldMap > 1)
        {
            // A closed world ends here, without gifts or popups; the first world skips both
            // checks.
            if (KeyLock.IsClosed(GameSetting.IDWorldMap)) yield break;
            if (GameData.OnGetLevel(0) == 1) MoreTutorialBase.Begin(TypeMoreTutorial.TutorialNewCoin);
        }
        ManageLevel.isBreakLevelDifferentGroup = true;
        EventDispatcher.Instance.Dispatch(EventName.InitGift, null);
        RefreshShowPopup();
    }

    private IEnumerator<Wait> DelayAnimEffect(int idLevel, int countLevelOpen)
    {
        // Without a path, or when idLevel isn't the level that the keys now reach, nothing is
        // animated, but the other routine still goes on.
        if (GameSetting.GetKeyUnlock() != idLevel || ManageLevel.Instance is not { } path) yield break;
        // For idLevel 20 and 5 new levels this gives 16 to 20; the bounds keep it within the nodes
        // of the path.
        var (first, last) = (Math.Max(1, idLevel - countLevelOpen + 1), Math.Min(idLevel, path.Nodes.Count));
        yield return Wait.Seconds(path.Gate.OpenDoors());
        path.ReUpdateUI(first);
        for (var level = first; level <= last; level++)
        {
            if (path.NodeOf(level)?.Get<DragSelectLevel>() is not { } node) continue;
            // The keys all start at the level before the first new one, here 15, or at level 1 if
            // there is none before it.
            SendKey(path.PlaceOf(Math.Max(1, first - 1)), node);
            yield return Wait.Seconds(KeyDelay);
        }
    }

    // The key leaves a beam behind, and lets the number of the level fall onto it.
    private static void SendKey(Vector2 from, DragSelectLevel node)
    {
        // Made before the key, which needs its position as the goal of the flight.
        var badge = LevelEffect.Create(node);
        var path = node.GameObject.Parent!;
        var beam = path.Picture("fx/trail", 0, 0);
        var key = path.Picture("ui/reward/key", 0, 0, KeySize).GameObject;
        (beam.Blend, beam.Color, beam.GameObject.Pivot) = (Blend.Additive, BeamColor, new Vector2(0, 0.5f));
        // Beam and key start at one point; the pivot at the beam's left edge holds that end there
        // while it turns after the key.
        beam.GameObject.Position = key.Position = from;
        beam.GameObject.Add<RotateToTarget>(stretch => stretch.m_Target = key);
        beam.GameObject.Add<FadeDown>();
        beam.GameObject.Add<SelfDestroy>(static end => end.time = BeamTime);
        key.Add<EffectUnlockLevel>().OnMove(badge.Position, badge);
    }
}

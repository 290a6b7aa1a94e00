using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>Plays a level of the donut shop as a player does: one tap after the other on what is really on the screen.</summary>
public sealed class LevelBot(HeadlessGame game, double secondsPerTap = 0.5)
{
    private const int Dough = 5;
    private const int Ovens = 4;

    private static GameManage Level => GameManage.Instance!;

    /// <summary>Plays until the condition holds; false when it doesn't within some minutes.</summary>
    public bool PlayUntil(Func<bool> condition, double limit = 300)
    {
        for (var left = limit / secondsPerTap; !condition(); left--)
        {
            if (left <= 0) return false;
            if (!LessonPlayer.Tap() && GameSetting.isStartGame && !GameSetting.isOnPause && NextTarget() is { } target && Taps.CanPress(target)) Taps.Press(target);
            game.Run(secondsPerTap);
        }
        return true;
    }

    private static GameObject? NextTarget()
    {
        var waiting = GameSetting.LstCustomerCreate.Where(static guest => guest is { isOrder: true, isServe: false }).OrderBy(static guest => guest.StatusObj.TimeLest.timeTemp);
        foreach (var dish in waiting.SelectMany(static guest => guest.ProductID))
        {
            if (HintRules.Find(Level, dish).Target is { } target && !IsUseless(target)) return target;
        }
        return HasFreeOven ? Level.LstItemClick[Dough].GameObject : null;
    }

    private static bool HasFreeOven => Enumerable.Range(1, GameSetting.Pan_Donut_Up > 1 ? Ovens : 2).Any(static oven => Level.LstItemClick[oven]._clock is { isNull: false });

    // A ready oven needs a free plate.
    private static bool IsUseless(GameObject target) =>
        target.Get<ItemClickBase>() is { _clock.isComplete: true } && Level.lstStorage.Where(static plate => plate.GameObject.ActiveInHierarchy).All(static plate => plate.isFull);
}

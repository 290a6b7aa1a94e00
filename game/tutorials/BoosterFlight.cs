/*
 * Plays a short flight of copies of one picture, one copy per booster taken. Begin builds a
 * container under the UI controller and starts Fly on it, which fans the copies out and then
 * starts one Land routine for each. Land moves, shrinks and destroys its own copy, while Fly
 * destroys the container at the end.
 */
namespace Talmoria;

/// <summary>Boosters that the player has just taken: they spread out above all else, and land where they are used, while that opens already.</summary>
public sealed class BoosterFlight : Component
{
    private const string Layer = "Tutorial";
    private const float SpreadTime = 0.3f;
    private const float FlyTime = 0.35f;
    private const float TimeBetween = 0.08f;
    private const float Distance = 84;
    private const float Rise = 40;
    private const float Scale = 1.5f;
    private const float LandedScale = 0.7f;

    /// <summary>Lets some of what lies there fly to a place that may still have to open.</summary>
    public static void Begin(GameObject taken, int count, Func<GameObject?> place)
    {
        if (UIController.Instance is not { } popups) return;
        var root = popups.GameObject.Area("BoosterFlight", 0, 0, 0, 0);
        // The copy and the start position are taken here, before the routine starts, so the caller
        // may destroy the thing right after Begin.
        root.Add<BoosterFlight>(flight => flight.StartRoutine(flight.Fly(taken.Clone(root), taken.Position, count, place)));
    }

    private IEnumerator<Wait> Fly(GameObject first, Vector2 start, int count, Func<GameObject?> place)
    {
        first.GetOrAdd<Sorting>().Layer = Layer;
        first.LocalScale = new Vector2(Scale);
        // The first copy counts as one of them, so a count of 1 clones nothing more; a count below
        // 1 would throw here.
        GameObject[] boosters = [first, .. Enumerable.Range(1, count - 1).Select(_ => first.Clone(GameObject))];
        AudioManage.instance.PlayClickGem();
        foreach (var (number, booster) in boosters.Index())
        {
            booster.Position = start;
            // Centres the row on the start: with 3 boosters the offsets are -84, 0 and 84, with 2
            // they are -42 and 42.
            booster.TweenPosition(start + new Vector2((number - (count - 1) / 2f) * Distance, Rise), SpreadTime).Ease(Ease.OutBack);
        }
        yield return Wait.Seconds(SpreadTime);
        foreach (var booster in boosters)
        {
            StartRoutine(Land(booster, place));
            yield return Wait.Seconds(TimeBetween);
        }
        // The last landing began 0.08 seconds ago and takes 0.35, so it is over before the
        // container goes.
        yield return Wait.Seconds(FlyTime);
        GameObject.Destroy();
    }

    private static IEnumerator<Wait> Land(GameObject booster, Func<GameObject?> place)
    {
        // The place is looked up only now, as it may have opened during the spreading; if it is
        // still missing, the menu's place serves instead.
        if ((place()?.Position ?? ButtonMap.PlaceOfMenu) is { } target) booster.TweenPosition(target, FlyTime).Ease(Ease.InQuad);
        booster.TweenScale(LandedScale, FlyTime).Ease(Ease.InQuad);
        yield return Wait.Seconds(FlyTime);
        AudioManage.instance.PlayRunGem();
        booster.Destroy();
    }
}

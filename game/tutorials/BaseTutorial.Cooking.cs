namespace Talmoria;

// The first dish of a restaurant. The player makes it by own taps, with any detour: the kitchen itself tells what comes next.
public sealed partial class BaseTutorial
{
    private readonly HashSet<StepTutorialLevel> told = [];
    private CustomerObject? guest;

    // Restaurants whose dishes aren't known here are taught tap by tap.
    private static bool IsCooking(StepTutorialLevel step) => step is { idClick: not 0, numAction: 0 or 1 or 3 or 7 or 9 } && Recipes.Restaurants.Contains(GameSetting.IDRestaurant);

    private static GameObject? ThingOf(StepTutorialLevel step) => step.numAction switch
    {
        1 or 9 => PositionTarget.Plate((PosTarget)step.PosTarget1)?.GameObject,
        3 => GameManage.Instance!.LstItemClick[0].GameObject,
        _ => PositionTarget.Item((PosTarget)step.PosTarget1)?.GameObject,
    };

    private IEnumerator<Wait> Cook()
    {
        var (isPointing, shown) = (false, (GameObject?)null);
        while (Alive(guest) && guest.ProductID is [var dish, ..])
        {
            var next = Guides.Of(GameSetting.IDRestaurant).Next([dish], ahead: false);
            if (!isPointing || next != shown) PointAt(next);
            (isPointing, shown) = (true, next);
            yield return Wait.Frame;
        }
        TutorialManage.Instance!.Clear();
        step = lesson.StepTutorialLevel.FindLastIndex(IsCooking);
        GoOn(0.3f);
    }

    // Without a next thing the food cooks.
    private void PointAt(GameObject? next)
    {
        var overlay = TutorialManage.Instance!;
        var now = lesson.StepTutorialLevel.Find(step => IsCooking(step) && (next == null ? step.WaitNextStep != 0 : step.WaitNextStep == 0 && ThingOf(step) == next));
        var place = now == null ? next : PositionTarget.Find((PosTarget)now.PosTarget1) ?? next;
        overlay.Clear();
        if (next != null) overlay.SetTarget(place!, null, true);
        else if (place != null) overlay.SetRing(place);
        if (now == null || !told.Add(now) || now.ShowConverstion == 0)
        {
            overlay.LightUp();
            return;
        }
        ByteBrewTracking.TrackTutorial();
        if (next == null) overlay.LightUp();
        else if (now.CusID.Count > 0) overlay.LightUpToo(guest?.StatusObj.BubbleOrder);
        Speak(now, place, false);
        overlay.LetThrough(overlay.Hush);
    }
}

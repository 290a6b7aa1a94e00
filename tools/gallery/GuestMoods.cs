namespace Talmoria.Gallery;

/// <summary>
/// Waits until four guests sit at the counter, makes one sad and one angry, and then serves: one dish to the sad one, everything to others. The angry one
/// gets nothing and leaves.
/// </summary>
internal sealed class GuestMoods : Component
{
    private const float Sad = 0.45f;
    private const float Angry = 0.2f;

    protected override void OnStart() => StartRoutine(Change());

    private static IEnumerator<Wait> Change()
    {
        yield return Wait.Until(static () => GameSetting.LstCustomerCreate.Count(static guest => guest.isOrder) == 4);
        yield return Wait.Seconds(2);
        var places = GameManage.Instance!.lstBar;
        Leave(places[1], Sad);
        Leave(places[2], Angry);
        yield return Wait.Seconds(3);
        Serve(places[1], 1);
        Serve(places[3], 3);
        Serve(places[0], 3);
        yield return Wait.Seconds(1);
        Leave(places[2], 0);
    }

    private static void Leave(BarClick place, float part)
    {
        if (place.ObjCustomerCurrent?.StatusObj.TimeLest is { } patience) patience.timeTemp = patience.times * part;
    }

    private static void Serve(BarClick place, int dishes)
    {
        var level = GameManage.Instance!;
        foreach (var dish in place.ObjCustomerCurrent?.ProductID.Take(dishes).ToArray() ?? [])
        {
            level.ServeCustomer(dish, level.GameObject, null, null, true, true, false, place.ObjCustomerCurrent);
        }
    }
}

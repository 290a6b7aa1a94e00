namespace Talmoria.Gallery;

/// <summary>Keeps a guest at every place of the counter and the combo at its top; each guest gets tips, and goes when everything has come.</summary>
internal sealed class FullCounter : Component
{
    private const float Pause = 1;

    protected override void OnStart() => StartRoutine(Serve());

    private static IEnumerator<Wait> Serve()
    {
        yield return Wait.Until(static () => GameSetting.LstCustomerCreate.Count(static guest => guest.isOrder) == 4);
        for (var turn = 0; ; turn++)
        {
            yield return Wait.Seconds(Pause);
            var level = GameManage.Instance!;
            if (level.lstBar[turn % level.lstBar.Count].ObjCustomerCurrent is not { ProductID: [var dish, ..], isOrder: true } guest) continue;
            level.ServeCustomer(dish, level.GameObject, null, null, true, true, false, guest);
        }
    }
}

namespace Talmoria;

// The gem that flies from a won level into the piggy bank.
public sealed partial class EffectController
{
    private const float PiggyDelay = 0.4f;
    private const float PiggyFlight = 0.3f;

    /// <summary>A gem is on its way.</summary>
    public bool RunEffectPiggy { get; set; }

    /// <summary>Keeps the counters above the map from counting.</summary>
    public bool RunEffectCoingemWin { get; set; }

    private void RunEffectGemPiggyBank(EventName key, object? data)
    {
        RunEffectPiggy = true;
        StartRoutine(FlyGem(data as int? ?? 0));
    }

    // Without a level or a button to fly between, the gem counts at once.
    private IEnumerator<Wait> FlyGem(int level)
    {
        yield return Wait.Seconds(PiggyDelay);
        if (ManageLevel.Instance is { } map && ButtonMap.Instance?.btnPiggyBank is { } button) MoveEffectDuration(EffectName.GemFly, map.PlaceOf(level), button.Position, -3, PiggyFlight, CollectGem, false, true, false);
        else CollectGem();
    }

    private void CollectGem()
    {
        RunEffectPiggy = false;
        PiggyBankManage.isCollectGem = false;
        EventDispatcher.Instance.Dispatch(EventName.UpdateTextGembtnPiggy, PiggyBankManage.gemCollected);
        ButtonMap.Instance?.Invoke1Dong();
    }
}

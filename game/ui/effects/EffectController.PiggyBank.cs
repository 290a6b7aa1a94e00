namespace Talmoria;

// The gems that fly from a won level into the piggy bank.
public sealed partial class EffectController
{
    private const float PiggyDelay = 0.25f;
    private const int PiggyGems = 4;
    private const float BetweenGems = 0.08f;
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

    // They count when the last one has arrived, and at once without a level or a button to fly between.
    private IEnumerator<Wait> FlyGem(int level)
    {
        yield return Wait.Seconds(PiggyDelay);
        if (ManageLevel.Instance is not { } map || ButtonMap.Instance?.btnPiggyBank is not { } button)
        {
            CollectGem();
            yield break;
        }
        for (var gem = 1; gem <= PiggyGems; gem++)
        {
            MoveEffectDuration(EffectName.GemFly, map.PlaceOf(level), button.Position, -3, PiggyFlight, gem == PiggyGems ? CollectGem : static () => { }, false, true, false);
            yield return Wait.Seconds(BetweenGems);
        }
    }

    private void CollectGem()
    {
        RunEffectPiggy = false;
        PiggyBankManage.isCollectGem = false;
        EventDispatcher.Instance.Dispatch(EventName.UpdateTextGembtnPiggy, PiggyBankManage.gemCollected);
        ButtonMap.Instance?.Invoke1Dong();
    }
}

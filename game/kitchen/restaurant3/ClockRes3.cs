/*
 * Runs the crab grills, lobster pots and ice cream machine through records of times, sounds and
 * animations that the base class gets from Steps. Animation names are put together from the
 * upgrade level when they are needed. The ice cream machine differs from the other two: it has no
 * burn time, and a finished batch goes straight onto the ice plates through FillPlates.
 */
namespace Talmoria;

/// <summary>A crab grill, a lobster pot or the ice cream machine.</summary>
public sealed class ClockRes3 : ClockBase
{
    private static readonly StationSteps Grill = new()
    {
        CookTime = static () => TutorialManage.Instance is { isTutorial: true } ? Common.Res3_TimeCookCrab / 2 : Common.Res3_TimeCookCrab,
        BurnTime = static () => Common.Res3_TimeBurntCrab,
        Sound = static () => ManageSoundPan1.Instance,
        Cooking = new StationPlay(static () => $"song{GameSetting.Pan_Crab_Up}"),
        Ready = new StationPlay(static () => $"chin{GameSetting.Pan_Crab_Up}"),
        Burnt = new StationPlay(static () => $"chay{GameSetting.Pan_Crab_Up}"),
        Taken = new StationPlay(static () => $"empty{GameSetting.Pan_Crab_Up}", false),
        SmokesBurnt = true,
    };

    private static readonly StationSteps Pot = new()
    {
        CookTime = static () => Common.Res3_TimeCookLobster,
        BurnTime = static () => Common.Res3_TimeBurntLobster,
        Sound = static () => ManageSoundPan2.Instance,
        Cooking = new StationPlay(static () => $"lv{GameSetting.Pan_Lobster_Up}_song"),
        Ready = new StationPlay(static () => $"lv{GameSetting.Pan_Lobster_Up}_chin"),
        Burnt = new StationPlay(static () => $"lv{GameSetting.Pan_Lobster_Up}_chay"),
        Taken = new StationPlay(static () => $"lv{GameSetting.Pan_Lobster_Up}_empty", false),
        SmokesBurnt = true,
    };

    /// <summary>
    /// Cooking plays at a speed that makes it end with the batch: an animation of 0.8 seconds over
    /// 4 seconds of cooking runs at 0.2. The ready name of level 2 does not follow the pattern of
    /// the others, so it is spelled out.
    /// </summary>
    private static readonly StationSteps IceMachine = new()
    {
        CookTime = static () => Common.Res3_TimeCookCream,
        Sound = static () => ManageSoundPan3.Instance,
        Cooking = new StationPlay(static () => $"lv{GameSetting.Pan_Cream_Up}_action", Speed: static () => BatchAnimation / Common.Res3_TimeCookCream),
        Ready = new StationPlay(static () => GameSetting.Pan_Cream_Up == 2 ? "lv2_ide" : $"lv{GameSetting.Pan_Cream_Up}_idle", false),
        Batch = FillPlates,
        FillsPlates = true,
    };

    // Seconds that the animation of one batch takes.
    private static float BatchAnimation => GameSetting.Res3_MachineJuice_Up switch { 1 => 0.833f, 2 => 0.867f, _ => 0.8f };

    protected override StationSteps? Steps => _typeClock switch
    {
        TypeClock.PAN1 => Grill,
        TypeClock.PAN2 => Pot,
        TypeClock.PAN3 => IceMachine,
        _ => null,
    };

    public override void SetData()
    {
        base.SetData();
        if (_typeClock == TypeClock.PAN3) _clockEffect?.OnPlayEffect1();
    }

    // A plate shows its cup as long as there is ice cream on it.
    private static void FillPlates(ClockBase machine)
    {
        for (var i = 0; i < GameSetting.Pan_Cream_Up && i < machine.FriedFood.Length; i++)
        {
            // A cup that still shows has ice cream left, so just the gaps are refilled: with three
            // places and the middle one full, 0 and 2 get a new portion.
            if (machine.FriedFood[i].ActiveSelf) continue;
            // The portion, the plate and the cup are set together, as the check above goes by the
            // cup alone.
            machine.LstCoffee[i] = 1;
            var plate = ManageRestarant.Plates[ItemClickRes3.FirstIcePlate + i];
            // Dish 10 is plain ice cream; 11 and 12 are the ones with a topping.
            plate.InitFoodStorage(10);
            plate.isFull = true;
            machine.FriedFood[i].SetActive(true);
        }
    }
}

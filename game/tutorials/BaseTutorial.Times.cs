namespace Talmoria;

// How long a step waits that goes on by itself.
public sealed partial class BaseTutorial
{
    // The station that is shown may cook faster during a lesson; nobody waits for it longer than that.
    private static float TimeOf(StepTutorialLevel now) =>
        now.WaitNextStep is not (1 or 2 or 3) ? now.WaitNextStep
        : PositionTarget.Item((PosTarget)now.PosTarget1)?._clock is { isNull: true, isComplete: false } cooking ? Math.Max(0, cooking.TimeCook - cooking.time) + FocusDelay
        : CookingTime((int)now.WaitNextStep);

    // The lessons number the stations of each kitchen.
    private static float CookingTime(int station) => (GameSetting.IDRestaurant, station) switch
    {
        (1, 1 or 2) => Common.TimeCookDonut,
        (2, 1) => Common.Res2_TimeCookEgg,
        (2, 2) => Common.Res2_TimeCookFlour,
        (2, 3) => Common.Res2_TimeCookBread,
        (3, 1) => Common.Res3_TimeCookCrab,
        (3, 2) => Common.Res3_TimeCookLobster,
        (3, 3) => Common.Res3_TimeCookCream,
        (4, 1) => Common.Res4_TimeCookBurger,
        (4, 2) => Common.Res4_TimeCookHotdog,
        (4, 3) => Common.Res4_TimeCookPotato,
        (5, 1) => Common.Res5_TimeCookDuck,
        (5, 2) => Common.Res5_TimeCookFish,
        (5, 3) => Common.Res5_TimeCookMacaron,
        (6, 1) => Common.Res6_TimeCookEgg,
        (6, 2) => Common.Res6_TimeCookBread,
        (6, 3) => Common.Res6_TimeCookCake,
        (7, 1) => Common.Res7_TimeCookMeat,
        (7, 2) => Common.Res7_TimeCookRedCabbage,
        (7, 3) => Common.Res7_TimeCookBread,
        (8, 1) => Common.Res_TimeCookPan2,
        (8, 2) => Common.Res_TimeCookPan3,
        (8, 3) => Common.Res_TimeCookPan4,
        _ => 0,
    };
}

/*
 * Runs the duck pans, the fish grills and the macaron machine, told apart by _typeClock. Steps
 * gives the base class the times, sounds and animations of the station. Fish and macarons are
 * described fully by their steps, while the duck's raw, ready and burnt animations are played by
 * the overrides after the base has done its part.
 */
namespace Talmoria;

/// <summary>A duck pan, a fish grill or the macaron machine of the bistro.</summary>
public sealed class ClockRes5 : ClockBase
{
    /// <summary>
    /// Divided by the cooking time to get the playing speed: a cooking time of 7 gives 0.5, so the
    /// animation stretches over the whole time.
    /// </summary>
    private const float MacaronAnimation = 3.5f;

    /// <summary>
    /// Only the empty pan is animated from here; a cooking, ready or burnt animation added here
    /// would compete with the overrides.
    /// </summary>
    private static readonly StationSteps DuckPan = new()
    {
        CookTime = static () => Common.Res5_TimeCookDuck,
        BurnTime = static () => Common.Res5_TimeBurntDuck,
        Sound = static () => ManageSoundPan1.Instance,
        Taken = new StationPlay(static () => Duck("empty"), false),
        SmokesBurnt = true,
    };

    /// <summary>
    /// The names are fixed at "Lv1", so no fish upgrade changes how the pan looks.
    /// </summary>
    private static readonly StationSteps FishPan = new()
    {
        CookTime = static () => Common.Res5_TimeCookFish,
        BurnTime = static () => Common.Res5_TimeBurntFish,
        Sound = static () => ManageSoundPan2.Instance,
        Cooking = "Lv1_song",
        Ready = "Lv1_chin",
        Burnt = "Lv1_chay",
        Taken = new StationPlay(static () => "Lv1_empty", false),
        SmokesBurnt = true,
    };

    /// <summary>
    /// Has no burn time. When a batch is filled, the machine upgrade sets the number of portions
    /// and ShowMacarons their picture.
    /// </summary>
    private static readonly StationSteps MacaronMachine = new()
    {
        CookTime = static () => Common.Res5_TimeCookMacaron,
        Sound = static () => ManageSoundPan3.Instance,
        Cooking = new StationPlay(static () => "action1", false, static () => MacaronAnimation / Common.Res5_TimeCookMacaron),
        Ready = new StationPlay(static () => "idle1", false),
        Batch = static machine => TapVerbs.FillPortions(machine, GameSetting.Res5_MacaronMachine_Up, ShowMacarons),
    };

    /// <summary>
    /// Clock types without a case have no steps.
    /// </summary>
    protected override StationSteps? Steps => _typeClock switch
    {
        TypeClock.PAN1 => DuckPan,
        TypeClock.PAN2 => FishPan,
        TypeClock.PAN3 => MacaronMachine,
        _ => null,
    };

    public override void SetData()
    {
        base.SetData();
        // Played after the base call, as in the other two overrides, so the duck's animation is
        // the last one set.
        if (_typeClock == TypeClock.PAN1) PlayPanDuckEffect1();
    }

    public override void Dozadud()
    {
        base.Dozadud();
        if (_typeClock == TypeClock.PAN1) PlaychinDuck();
    }

    public override void DozadudBurn()
    {
        base.DozadudBurn();
        if (_typeClock == TypeClock.PAN1) PlayPanDuckEffect3();
    }

    /// <summary>The duck roasts.</summary>
    public void PlayPanDuckEffect1() => ObjProduct?.SetAnimation(Duck("song"));

    /// <summary>The duck is ready.</summary>
    public void PlayPanDuckEffect2() => PlaychinDuck();

    /// <summary>The duck burns.</summary>
    public void PlayPanDuckEffect3() => ObjProduct?.SetAnimation(Duck("chay"));

    /// <summary>
    /// Duck level 2 and "chin" give "lv2_chin", with a small "l" unlike the fish names.
    /// </summary>
    private static string Duck(string state) => $"lv{GameSetting.Res5_Duck_Up}_{state}";

    /// <summary>
    /// The portion must have an Image, or this fails.
    /// </summary>
    private static void ShowMacarons(GameObject portion) => portion.Get<Image>()!.Picture = KitchenContent.Picture(5, $"banh-macaron{GameSetting.Res5_Macaron_Up}");

    private void PlaychinDuck() => ObjProduct?.SetAnimation(Duck("chin"));
}

/*
 * Runs the four kinds of cooking station in restaurant 7. Steps maps _typeClock to a static
 * StationSteps for the base class. The pans and pots (PAN1, PAN2) can burn, and their animations
 * are set on ObjProduct by the overrides of SetData, Dozadud and DozadudBurn after the base has
 * run. The oven and the fruit machine (PAN3, PAN4) have no BurnTime; they name their animations in
 * Cooking and Ready and hand out the result through Batch.
 */
namespace Talmoria;

/// <summary>A meat pan, a cabbage pot, the bread oven or the fruit machine of the grill house.</summary>
public sealed class ClockRes7 : ClockBase
{
    /// <summary>The seconds that a pan's animation shows raw food turning done.</summary>
    private const float PanAnimation = 10;

    /// <summary>
    /// Toast plates follow the meat plates, which ItemClickRes7 counts from 0, so meat has room for
    /// three.
    /// </summary>
    private const int FirstToastPlate = 3;
    private const int Bread = 11;

    /// <summary>
    /// Cooking and Ready are not set, because the overrides below choose the animations of pans and
    /// pots.
    /// </summary>
    private static readonly StationSteps MeatPan = new()
    {
        CookTime = static () => Common.Res7_TimeCookMeat,
        BurnTime = static () => Common.Res7_TimeBurntMeat,
        Sound = static () => ManageSoundPan1.Instance,
        Taken = "empty",
        SmokesBurnt = true,
    };

    private static readonly StationSteps CabbagePot = new()
    {
        CookTime = static () => Common.Res7_TimeCookRedCabbage,
        BurnTime = static () => Common.Res7_TimeBurntRedCabbage,
        Sound = static () => ManageSoundPan2.Instance,
        Taken = "empty",
        SmokesBurnt = true,
    };

    /// <summary>
    /// At level 2 it plays Lv2_song while baking and Lv2_empty afterwards, since the bread has then
    /// gone to the plates. Res7_PlateToas_Up tells how many plates are filled, not the level of the
    /// oven.
    /// </summary>
    private static readonly StationSteps Oven = new()
    {
        CookTime = static () => Common.Res7_TimeCookBread,
        Sound = static () => ManageSoundPan3.Instance,
        Cooking = new StationPlay(static () => $"Lv{GameSetting.Res7_Owen_Up}_song"),
        Ready = new StationPlay(static () => $"Lv{GameSetting.Res7_Owen_Up}_empty", false),
        Batch = static _ => TapVerbs.FillPlates(FirstToastPlate, GameSetting.Res7_PlateToas_Up, Bread),
        FillsPlates = true,
    };

    /// <summary>
    /// The cups stay in the machine, so it goes on to its chin animation instead of an empty one.
    /// The level of the machine picks the animation and is also handed to FillPortions.
    /// </summary>
    private static readonly StationSteps FruitMachine = new()
    {
        CookTime = static () => Common.Res7_TimeCookFruit,
        Sound = static () => ManageSoundPan4.Instance,
        Cooking = new StationPlay(static () => $"Lv{GameSetting.Res7_FruitMachine_Up}_song"),
        Ready = new StationPlay(static () => $"Lv{GameSetting.Res7_FruitMachine_Up}_chin"),
        Batch = static machine => TapVerbs.FillPortions(machine, GameSetting.Res7_FruitMachine_Up, ShowFruit),
    };

    /// <summary>
    /// Any other type gives null and so has no steps.
    /// </summary>
    protected override StationSteps? Steps => _typeClock switch
    {
        TypeClock.PAN1 => MeatPan,
        TypeClock.PAN2 => CabbagePot,
        TypeClock.PAN3 => Oven,
        TypeClock.PAN4 => FruitMachine,
        _ => null,
    };

    /// <summary>
    /// Both cooking animations play at 10 divided by the cook time: with 5 seconds the speed is 2,
    /// so the change from raw to done ends together with the cooking.
    /// </summary>
    public override void SetData()
    {
        base.SetData();
        if (_typeClock == TypeClock.PAN1) PlayPanMeatEffect1();
        else if (_typeClock == TypeClock.PAN2) PlayPanRedCabbageEffect1();
    }

    /// <summary>
    /// Only pans and pots change here; oven and fruit machine get their ready animation from Ready.
    /// </summary>
    public override void Dozadud()
    {
        base.Dozadud();
        if (_typeClock == TypeClock.PAN1) PlayPanMeatEffect2();
        else if (_typeClock == TypeClock.PAN2) PlayPanRedCabbageEffect2();
    }

    /// <summary>
    /// Covers just the two types that have a BurnTime.
    /// </summary>
    public override void DozadudBurn()
    {
        base.DozadudBurn();
        if (_typeClock == TypeClock.PAN1) PlayPanMeatEffect3();
        else if (_typeClock == TypeClock.PAN2) PlayPanRedCabbageEffect3();
    }

    /// <summary>The meat fries.</summary>
    public void PlayPanMeatEffect1() => ObjProduct?.SetAnimation("song", true, PanAnimation / Common.Res7_TimeCookMeat);

    /// <summary>The meat is ready.</summary>
    public void PlayPanMeatEffect2() => ObjProduct?.SetAnimation("chin");

    /// <summary>The meat burns.</summary>
    public void PlayPanMeatEffect3() => ObjProduct?.SetAnimation("chay", false);

    /// <summary>The cabbage simmers.</summary>
    public void PlayPanRedCabbageEffect1() => ObjProduct?.SetAnimation("song", false, PanAnimation / Common.Res7_TimeCookRedCabbage);

    /// <summary>The cabbage is ready.</summary>
    public void PlayPanRedCabbageEffect2() => ObjProduct?.SetAnimation("chin");

    /// <summary>The cabbage burns.</summary>
    public void PlayPanRedCabbageEffect3() => ObjProduct?.SetAnimation("chay", false);

    /// <summary>
    /// Runs for a cup that is filled and takes the fruit level of that moment; the cup object must
    /// have an Image of its own.
    /// </summary>
    private static void ShowFruit(GameObject cup) => cup.Get<Image>()!.Picture = KitchenContent.Picture(7, $"Sdlv{GameSetting.Res7_Fruits_Up}");
}

/*
 * Runs the four kinds of cooking station in restaurant 6. Steps picks one of the static
 * StationSteps by _typeClock and hands it to the base class. For PAN1 and PAN2 the overrides
 * SetData, Dozadud and DozadudBurn call the base and then switch ObjProduct to the cooking, ready
 * or burnt animation. PAN3 and PAN4 name their animations in Cooking and Ready instead, and hand
 * out what they made through Batch, onto plates or as portions on the stand.
 */
namespace Talmoria;

/// <summary>A bread grill, an egg pan, the cake oven or the ham stand of the bakery.</summary>
public sealed class ClockRes6 : ClockBase
{
    // Seconds of the animations that show the whole cooking.
    private const float BreadAnimation = 0.83f;
    /// <summary>
    /// A length divided by the cook time gives the playback speed: at a cook time of 4 seconds the
    /// egg runs at 1 / 4 = 0.25.
    /// </summary>
    private const float EggAnimation = 1;
    private const float HamAnimation = 3.333f;

    /// <summary>
    /// The steps are created once for the type, so times and sounds are lambdas: each call reads
    /// the value of that moment.
    /// </summary>
    private static readonly StationSteps BreadGrill = new()
    {
        CookTime = static () => Common.Res6_TimeCookBread,
        BurnTime = static () => Common.Res6_TimeBurntBread,
        Sound = static () => ManageSoundPan2.Instance,
        Taken = "chao-idle",
        SmokesBurnt = true,
    };

    private static readonly StationSteps EggPan = new()
    {
        CookTime = static () => Common.Res6_TimeCookEgg,
        BurnTime = static () => Common.Res6_TimeBurntEgg,
        Sound = static () => ManageSoundPan1.Instance,
        Taken = "chao-idle",
        SmokesBurnt = true,
    };

    /// <summary>
    /// Has no BurnTime. A batch goes to plates from index 6 on, as many as Res6_CakeMachine_Up
    /// tells: at level 2 these are plates 6 and 7, each for dish 10.
    /// </summary>
    private static readonly StationSteps CakeOven = new()
    {
        CookTime = static () => Common.Res6_TimeCookCake,
        Sound = static () => ManageSoundPan3.Instance,
        Cooking = new StationPlay(static () => $"Lo{GameSetting.Res6_CakeMachine_Up}-nau"),
        Ready = new StationPlay(static () => $"Lo{GameSetting.Res6_CakeMachine_Up}-idle", false),
        Batch = static _ => TapVerbs.FillPlates(ItemClickRes6.FirstCakePlate, GameSetting.Res6_CakeMachine_Up, ItemClickRes6.Cake),
        FillsPlates = true,
    };

    /// <summary>
    /// Unlike the oven, it keeps its portions on the stand itself, from where ItemClickRes6 takes
    /// them one by one.
    /// </summary>
    private static readonly StationSteps HamStand = new()
    {
        CookTime = static () => Common.Res6_TimeCookFood,
        Sound = static () => ManageSoundPan4.Instance,
        Cooking = new StationPlay(static () => "ChanGio", Speed: static () => HamAnimation / Common.Res6_TimeCookFood),
        Ready = new StationPlay(static () => "Idle", false),
        Batch = static stand => TapVerbs.FillPortions(stand, GameSetting.Res6_FoodCook_Up, ShowHam),
    };

    /// <summary>
    /// A type without a case gives null, so such a clock has no steps.
    /// </summary>
    protected override StationSteps? Steps => _typeClock switch
    {
        TypeClock.PAN1 => BreadGrill,
        TypeClock.PAN2 => EggPan,
        TypeClock.PAN3 => CakeOven,
        TypeClock.PAN4 => HamStand,
        _ => null,
    };

    public override void SetData()
    {
        base.SetData();
        if (_typeClock == TypeClock.PAN1) PlayPanBreadEffect1();
        else if (_typeClock == TypeClock.PAN2) PlayPanEggEffect1();
    }

    public override void Dozadud()
    {
        base.Dozadud();
        if (_typeClock == TypeClock.PAN1) PlayPanBreadEffect2();
        else if (_typeClock == TypeClock.PAN2) PlayPanEggEffect2();
    }

    public override void DozadudBurn()
    {
        base.DozadudBurn();
        if (_typeClock == TypeClock.PAN1) PlayPanBreadEffect3();
        else if (_typeClock == TypeClock.PAN2) PlayPanEggEffect3();
    }

    /// <summary>The bread is grilled.</summary>
    public void PlayPanBreadEffect1() => ObjProduct?.SetAnimation($"naubanh{GameSetting.Res6_Bread_Up}", false, BreadAnimation / Common.Res6_TimeCookBread);

    /// <summary>The bread is ready.</summary>
    public void PlayPanBreadEffect2() => ObjProduct?.SetAnimation($"chin{GameSetting.Res6_Bread_Up}");

    /// <summary>The bread burns.</summary>
    public void PlayPanBreadEffect3() => ObjProduct?.SetAnimation($"chay{GameSetting.Res6_Bread_Up}", false);

    /// <summary>The egg is fried.</summary>
    public void PlayPanEggEffect1() => ObjProduct?.SetAnimation("banhsong", true, EggAnimation / Common.Res6_TimeCookEgg);

    /// <summary>The egg is ready.</summary>
    public void PlayPanEggEffect2() => ObjProduct?.SetAnimation($"chin{GameSetting.Res6_Egg_Up}");

    /// <summary>The egg burns.</summary>
    public void PlayPanEggEffect3() => ObjProduct?.SetAnimation("chay", false);

    /// <summary>
    /// Reads the meat level when a portion is shown. The portion must carry an Image itself, as the
    /// result is used without a null check.
    /// </summary>
    private static void ShowHam(GameObject portion) => portion.Get<Image>()!.Picture = KitchenContent.Picture(6, $"Meat{GameSetting.Res6_Meat_Up}");
}

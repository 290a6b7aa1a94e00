/*
 * Runs the pizza ovens, the ham oven and the cannoli machine of restaurant 8. Steps picks their
 * StationSteps by _typeClock. Ham oven and cannoli machine are described by these steps alone,
 * while a pizza oven also acts in the overrides: after the base it animates ObjProduct and ObjPan
 * together through Play and changes the look of ConfigFood. A pizza goes from cooking to ready to
 * burnt, and GetFood sets the oven back to idle.
 */
namespace Talmoria;

/// <summary>A pizza oven, the oven for hams, or the machine that makes cannoli.</summary>
public sealed class ClockRes8 : ClockBase
{
    /// <summary>
    /// Finished hams go to plates from index 3 on as dish 18, the ham without toppings.
    /// </summary>
    private const int FirstHamPlate = 3;
    private const int Ham = 18;

    // Seconds in which the oven's animation bakes a pizza.
    private const float BakingLength = 10;

    /// <summary>
    /// Names no Taken animation; GetFood plays Idle on both parts of the oven instead.
    /// </summary>
    private static readonly StationSteps PizzaOven = new()
    {
        CookTime = static () => Common.Res_TimeCookPan2,
        BurnTime = static () => Common.Res_TimeBurntPan2,
        Sound = static () => ManageSoundPan1.Instance,
        SmokesBurnt = true,
    };

    private static readonly StationSteps HamOven = new()
    {
        CookTime = static () => Common.Res_TimeCookPan3,
        Sound = static () => ManageSoundPan4.Instance,
        Cooking = new StationPlay(static () => $"Lv{GameSetting.Res_Item3_Up}_action"),
        Ready = new StationPlay(static () => $"Lv{GameSetting.Res_Item3_Up}_idle", false),
        Batch = static _ => TapVerbs.FillPlates(FirstHamPlate, GameSetting.Res_Item6_Up, Ham),
        FillsPlates = true,
    };

    /// <summary>
    /// The animation depends on two levels: machine level 2 with cannoli level 1 plays
    /// Lv2_song_banh1. The machine level also goes to FillPortions.
    /// </summary>
    private static readonly StationSteps CannoliMachine = new()
    {
        CookTime = static () => Common.Res_TimeCookPan4,
        Sound = static () => ManageSoundPan2.Instance,
        Cooking = new StationPlay(static () => $"Lv{GameSetting.Res_Item4_Up}_song_banh{GameSetting.Res_Item17_Up}"),
        Ready = new StationPlay(static () => $"Lv{GameSetting.Res_Item4_Up}_chin"),
        Batch = static clock => TapVerbs.FillPortions(clock, GameSetting.Res_Item4_Up, ShowCannoli),
    };

    /// <summary>The front of a pizza oven.</summary>
    public Rig ObjPan = null!;

    /// <summary>The pizza in the oven.</summary>
    public ConfigFoodRes8 ConfigFood = null!;

    /// <summary>
    /// PAN2 has no case here, so it gives null like any other type.
    /// </summary>
    protected override StationSteps? Steps => _typeClock switch
    {
        TypeClock.PAN1 => PizzaOven,
        TypeClock.PAN3 => HamOven,
        TypeClock.PAN4 => CannoliMachine,
        _ => null,
    };

    /// <summary>
    /// Guards each override, since ObjPan and ConfigFood are used without a null check and only a
    /// pizza oven needs them.
    /// </summary>
    private bool BakesPizza => _typeClock == TypeClock.PAN1;

    public override void SetData()
    {
        base.SetData();
        if (BakesPizza) PlayPanPizzaEffect1();
    }

    public override void Dozadud()
    {
        base.Dozadud();
        if (BakesPizza) PlayPanPizzaEffect2();
    }

    public override void DozadudBurn()
    {
        base.DozadudBurn();
        if (BakesPizza) PlayPanPizzaEffect3();
    }

    public override void GetFood()
    {
        base.GetFood();
        if (BakesPizza) Play("Idle");
    }

    /// <summary>The oven bakes.</summary>
    public void PlayPanPizzaEffect1() => Play("Song", BakingLength / Common.Res_TimeCookPan2);

    /// <summary>The pizza is ready.</summary>
    public void PlayPanPizzaEffect2()
    {
        // ShowBaked also hides the burnt layer, so this step gives a clean golden pizza even if
        // the last state was burnt. The click effect is optional.
        Play("Chin");
        StateSmoke(false);
        ConfigFood.Get<ItemClickEffect>()?.OnClick();
        ConfigFood.ShowBaked();
    }

    /// <summary>The pizza is burnt.</summary>
    public void PlayPanPizzaEffect3()
    {
        // The burnt look comes from the layer imgChay over the pizza, not from the oven, which
        // goes back to Idle.
        Play("Idle");
        ConfigFood.imgChay.GameObject.SetActive(true);
    }

    private static void ShowCannoli(GameObject cannoli) => cannoli.GetInChildren<Image>()!.PictureName = $"res8/Cannoli{GameSetting.Res_Item17_Up}";

    /// <summary>
    /// Both parts get the same animation and speed so that they stay in step. At a cook time of 5
    /// seconds, Song runs at 10 / 5 = 2.
    /// </summary>
    private void Play(string animation, float speed = 1)
    {
        ObjProduct?.SetAnimation(animation, true, speed);
        ObjPan.SetAnimation(animation, true, speed);
    }
}

/*
 * Runs the burger grills, the hot dog grills and the fryer, told apart by _typeClock. Steps hands
 * the base class the times, sounds and batch work of the station. The fryer's animations are part
 * of its steps, while the two grills get theirs from the overrides, which call the base first and
 * then play the raw, cooked, burnt or empty state on ObjProduct.
 */
namespace Talmoria;

/// <summary>A grill or the fryer of the burger corner.</summary>
public sealed class ClockRes4 : ClockBase
{
    /// <summary>
    /// Times and sound are given as functions, so they are read when asked for and not fixed when
    /// the class is loaded.
    /// </summary>
    private static readonly StationSteps BurgerGrill = new()
    {
        CookTime = static () => Common.Res4_TimeCookBurger,
        BurnTime = static () => Common.Res4_TimeBurntBurger,
        Sound = static () => ManageSoundPan1.Instance,
        SmokesBurnt = true,
    };

    private static readonly StationSteps HotDogGrill = new()
    {
        CookTime = static () => Common.Res4_TimeCookHotdog,
        BurnTime = static () => Common.Res4_TimeBurntHotdog,
        Sound = static () => ManageSoundPan2.Instance,
        SmokesBurnt = true,
    };

    /// <summary>
    /// Unlike the grills, the fryer sets no burn time and no smoke; its Batch step fills portions
    /// up to the number that the fryer upgrade gives.
    /// </summary>
    private static readonly StationSteps Fryer = new()
    {
        CookTime = static () => Common.Res4_TimeCookPotato,
        Sound = static () => ManageSoundPan3.Instance,
        Cooking = new StationPlay(static () => $"lv{GameSetting.Res4_PotoFryer_Up}-active"),
        Ready = new StationPlay(static () => $"lv{GameSetting.Res4_PotoFryer_Up}-idle", false),
        Batch = static fryer => TapVerbs.FillPortions(fryer, GameSetting.Res4_PotoFryer_Up, ShowFries),
    };

    /// <summary>
    /// Other clock types get null, so a new station needs a case here as well as its own steps.
    /// </summary>
    protected override StationSteps? Steps => _typeClock switch
    {
        TypeClock.PAN1 => BurgerGrill,
        TypeClock.PAN2 => HotDogGrill,
        TypeClock.PAN3 => Fryer,
        _ => null,
    };

    public override void SetData()
    {
        base.SetData();
        if (_typeClock == TypeClock.PAN1) PlayPanMeatEffect1();
        else if (_typeClock == TypeClock.PAN2) PlayPanSausageEffect1();
    }

    public override void Dozadud()
    {
        base.Dozadud();
        if (_typeClock == TypeClock.PAN1) PlayPanMeatEffect2();
        else if (_typeClock == TypeClock.PAN2) PlayPanSausageEffect2();
    }

    public override void DozadudBurn()
    {
        base.DozadudBurn();
        if (_typeClock == TypeClock.PAN1) PlayPanMeatEffect3();
        else if (_typeClock == TypeClock.PAN2) PlayPanSausageEffect3();
    }

    /// <summary>
    /// The burger's "empty" has no level in its name, whereas the sausage's has, as in "Lv2_empty".
    /// </summary>
    public override void GetFood()
    {
        base.GetFood();
        if (_typeClock == TypeClock.PAN1) ShowEmpty("empty");
        else if (_typeClock == TypeClock.PAN2) ShowEmpty(Sausage("empty"));
    }

    public void PlayPanMeatEffect1() => Play("song");

    public void PlayPanMeatEffect2() => Play("chin");

    public void PlayPanMeatEffect3() => Play("chay");

    public void PlayPanSausageEffect1() => Play(Sausage("song"));

    public void PlayPanSausageEffect2() => Play(Sausage("chin"));

    public void PlayPanSausageEffect3() => Play(Sausage("chay"));

    /// <summary>
    /// Each portion object has to carry an Image, as the result of Get is used without a check.
    /// </summary>
    private static void ShowFries(GameObject portion) => portion.Get<Image>()!.Picture = KitchenContent.Picture(4, $"potato{GameSetting.Res4_Potato_Up}");

    /// <summary>
    /// With the hot dog upgrade at 2, "song" becomes "Lv2_song"; the figure needs such an animation
    /// for each level and state.
    /// </summary>
    private static string Sausage(string state) => $"Lv{GameSetting.Res4_HotDog_Up}_{state}";

    private void Play(string animation)
    {
        // ShowEmpty may have hidden the figure after the last food was taken, so it is shown
        // before it is animated.
        ObjProduct?.GameObject.SetActive(true);
        ObjProduct?.SetAnimation(animation);
    }

    private void ShowEmpty(string animation)
    {
        // With isHavePan, which ManageRes4 sets for the grills, the figure stays visible and shows
        // its empty state; otherwise the whole figure is hidden.
        if (isHavePan) ObjProduct?.SetAnimation(animation, false);
        else ObjProduct?.GameObject.SetActive(false);
    }
}

/*
 * Runs the three kinds of cooking stations of the pancake house, told apart by _typeClock. The
 * base class gets times, sounds and some animations from Steps, while the overrides of SetData,
 * Dozadud and DozadudBurn add the egg and pancake animations for start, done and burnt after the
 * base call. Pancakes need two timed routines, as the lid has to move before the next animation
 * shows. The yogurt machine pours cream at the start and fills its cups when a batch is done.
 */
namespace Talmoria;

/// <summary>An egg pan, a pancake maker or the yogurt machine of the pancake house.</summary>
public sealed class ClockRes2 : ClockBase
{
    /// <summary>Seconds for which the lid of the pancake maker closes and opens.</summary>
    private const float ClosingTime = 0.5f;
    private const float OpeningTime = 0.33f;

    /// <summary>The part of its time for which the yogurt machine fills the cups.</summary>
    private const float FillingPart = 0.25f;
    /// <summary>
    /// Keeps the divisors below from reaching zero or less when a cooking time is very short.
    /// </summary>
    private const float ShortestTime = 0.1f;

    /// <summary>
    /// Names no cooking, ready or burnt animation, because the PlayPanEggEffect methods play them.
    /// </summary>
    private static readonly StationSteps Egg = new()
    {
        CookTime = static () => Common.Res2_TimeCookEgg,
        BurnTime = static () => Common.Res2_TimeBurntEgg,
        Sound = static () => ManageSoundPan1.Instance,
        SmokesBurnt = true,
        Taken = new StationPlay(static () => "empty", false),
    };

    private static readonly StationSteps Flour = new()
    {
        CookTime = static () => Common.Res2_TimeCookFlour,
        BurnTime = static () => Common.Res2_TimeBurntFlour,
        Sound = static () => ManageSoundPan2.Instance,
        Taken = new StationPlay(static () => "empty", false),
    };

    /// <summary>
    /// Has no burn time. The cast in Batch holds because this private record is handed out by
    /// ClockRes2 alone.
    /// </summary>
    private static readonly StationSteps Yogurt = new()
    {
        CookTime = static () => Common.Res2_TimeCookBread,
        Sound = static () => ManageSoundPan3.Instance,
        Cooking = "active",
        Ready = "idle",
        Batch = static clock => ((ClockRes2)clock).FillCups(),
    };

    /// <summary>What runs into each cup of the yogurt machine.</summary>
    public Rig[] animCream = [];

    protected override StationSteps? Steps => _typeClock switch
    {
        TypeClock.PAN1 => Egg,
        TypeClock.PAN2 => Flour,
        TypeClock.PAN3 => Yogurt,
        _ => null,
    };

    public override void SetData()
    {
        base.SetData();
        if (_typeClock == TypeClock.PAN1) PlayPanEggEffect1();
        if (_typeClock == TypeClock.PAN2) PlayPanFlourEffect1();
        if (_typeClock == TypeClock.PAN3) PourCream();
    }

    public override void Dozadud()
    {
        base.Dozadud();
        RemoveHint();
        if (_typeClock == TypeClock.PAN1) PlayPanEggEffect2();
        if (_typeClock == TypeClock.PAN2) PlayPanFlourEffect2();
    }

    public override void DozadudBurn()
    {
        base.DozadudBurn();
        if (_typeClock == TypeClock.PAN1) PlayPanEggEffect3();
        if (_typeClock != TypeClock.PAN2) return;
        PlayPanFlourEffect3();
        // Burnt pancakes go on steaming.
        StateSmoke(true);
    }

    public override void GetFood()
    {
        base.GetFood();
        // Egg and pancake stations show "empty" through Taken; the yogurt machine has no such
        // step, so its product is hidden here.
        if (_typeClock == TypeClock.PAN3) ObjProduct?.GameObject.SetActive(false);
    }

    /// <summary>An egg falls into the pan.</summary>
    public void PlayPanEggEffect1()
    {
        AudioManage.instance.PlayBeatEggSound();
        ObjProduct?.SetAnimation("nau", false, 2);
    }

    public void PlayPanEggEffect2() => ObjProduct?.SetAnimation("chin");

    public void PlayPanEggEffect3() => ObjProduct?.SetAnimation("chay");

    /// <summary>The lid closes over the batter.</summary>
    public void PlayPanFlourEffect1()
    {
        ObjProduct?.SetAnimation("dong", false, 2);
        StartRoutine(PlaySongFlour());
    }

    /// <summary>The lid opens again.</summary>
    public void PlayPanFlourEffect2()
    {
        // A station that can't burn stops now and would never come to the second step.
        if (GameSetting.isNofire)
        {
            ObjProduct?.SetAnimation("chin");
            return;
        }
        ObjProduct?.SetAnimation("mo", false);
        StartRoutine(PlaychinFlour());
    }

    public void PlayPanFlourEffect3() => ObjProduct?.SetAnimation("chay", false);

    private IEnumerator<Wait> PlaySongFlour()
    {
        if (GameSetting.isUsingFaskcook) yield break;
        yield return Wait.Seconds(ClosingTime);
        // The speed makes an animation of one second fill the time left after the lid has closed:
        // 4.5 seconds of cooking give 1 / 4 = 0.25, while 0.6 seconds or less give 1 / 0.1 = 10.
        // The isComplete check keeps a late "song" from replacing the animation of finished
        // pancakes.
        if (!isComplete) ObjProduct?.SetAnimation("song", false, 1 / Math.Max(ShortestTime, Common.Res2_TimeCookFlour - ClosingTime));
    }

    private IEnumerator<Wait> PlaychinFlour()
    {
        yield return Wait.Seconds(OpeningTime);
        ObjProduct?.SetAnimation("chin");
    }

    private void PourCream()
    {
        // Cream flows for a quarter of the cooking time: 8 seconds give 2, thus speed 0.5. At 0.4
        // seconds or less the speed stays at 10.
        var speed = 1 / Math.Max(ShortestTime, TimeCook * FillingPart);
        foreach (var cream in animCream.Take(GameSetting.Res2_MachineYogurt_Up)) cream.SetAnimation($"lv{GameSetting.Res2_Yogurt_Up}-active", false, speed);
    }

    private void FillCups()
    {
        // Cups without an Image are passed over. The others get the picture of the current yogurt
        // level, and the size is set after it because it comes from the picture.
        TapVerbs.FillPortions(this, GameSetting.Res2_MachineYogurt_Up, static cup =>
        {
            if (cup.Get<Image>() is not { } picture) return;
            picture.Picture = KitchenContent.Picture(2, $"kem_lv{GameSetting.Res2_Yogurt_Up}");
            picture.SetNativeSize();
        });
        foreach (var cream in animCream.Take(GameSetting.Res2_MachineYogurt_Up)) cream.SetAnimation("idle");
    }
}

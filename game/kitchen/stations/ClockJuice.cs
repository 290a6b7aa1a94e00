/*
 * Runs a drink from filling to taking: SetData starts the filling, Dozadud shows it finished and
 * switches the station's object off, and GetFood shows the empty state. For Type1 the nozzle code
 * works in between: PlayAnimRot must have put a cup into idCup before SetData does anything, and
 * Dozadud hands over to DisableAnimRot, which goes on to the next empty cup or home. Both sides
 * share idCup, LstCoffee, lvUpMachine and the times. PlayEffect turns a state into the name and
 * speed of an animation, which differ by restaurant.
 */
namespace Talmoria;

/// <summary>A station that makes drinks. They never burn: they wait until somebody takes them.</summary>
public sealed partial class ClockJuice : ClockBase
{
    /// <summary>
    /// Decides where the drink is seen: in the cup under the nozzle (Type1), in ImgProduct or
    /// ObjProduct depending on the restaurant (Type2), or in ObjProduct (Type3).
    /// </summary>
    public TypeJuice TypeJuice;

    /// <summary>The upgrade level of the drink.</summary>
    public int LevelUpJuice;

    /// <summary>The upgrade level of the machine: how many cups it has.</summary>
    public int lvUpMachine;

    /// <summary>Seconds of the animation that fills a cup.</summary>
    public float timeAnimActive;

    /// <summary>The upgrade item of the machine, in restaurants without a kitchen of their own.</summary>
    public int idJuiceMachine = 1;

    /// <summary>The upgrade item of the drink there.</summary>
    public int idJuice = 7;

    public Rig[] lstAnimMachine = [];

    private Rig[]? glasses;

    /// <summary>
    /// Null while no cup is chosen (idCup is -1) or the index has no food object; PlayEffect then
    /// does nothing.
    /// </summary>
    private Rig? Cup => idCup >= 0 && idCup < FriedFood.Length ? FriedFood[idCup].GetInChildren<Rig>() : null;

    /// <summary>Lets the glasses stand as full as they are, or fill further.</summary>
    public void Hold(bool isHeld)
    {
        // Collected at the first call and kept, so the same rigs are frozen and released. Things
        // that are null or have no rig drop out.
        glasses ??= [.. FriedFood.Append(item).Append(ObjProduct?.GameObject).Select(static thing => thing?.GetInChildren<Rig>()).OfType<Rig>()];
        foreach (var glass in glasses) glass.Frozen = isHeld;
    }

    public override void SetData()
    {
        // The cup of a machine with a nozzle is chosen before the pouring begins.
        if (TypeJuice == TypeJuice.Type1 && idCup < 0) return;
        ManageSoundJuice.Instance?.CheckPlaySound();
        Take(ValuesAtStart());
        // Has to follow Take, which would overwrite the boosted time, and precede PlayEffect,
        // which derives the speed from it.
        if (GameSetting.isUsingFaskcook) TimeCook = GameSetting.valueBoost_6;
        switch (TypeJuice)
        {
            case TypeJuice.Type1:
                PlayEffect(Cup, LevelUpJuice, TimeCook, timeAnimActive, StatusJuice.Active);
                break;
            case TypeJuice.Type2:
                ImgProduct?.GameObject.SetActive(true);
                // The other restaurants only show the image here; 3 and 5 change its picture in
                // ShowDrink and GetFood.
                if (Restaurant is 1 or 2 or 4 or 11) PlayEffect(ObjProduct, LevelUpJuice, TimeCook, timeAnimActive, StatusJuice.Active);
                break;
            case TypeJuice.Type3:
                PlayEffect(ObjProduct, LevelUpJuice, TimeCook, timeAnimActive, StatusJuice.Active);
                break;
        }
    }

    public override void Dozadud()
    {
        _clockEffect?.OnPlayEffect2();
        switch (TypeJuice)
        {
            case TypeJuice.Type1:
                // The order matters: DisableAnimRot looks for a 0 in LstCoffee, so this cup must
                // be marked first, and it resets idCup, so Cup must be used before it. With two
                // cups at [0, 0] and idCup 0, the list becomes [1, 0] and the nozzle moves on to
                // cup 1.
                if (idCup >= 0) LstCoffee[idCup] = 1;
                PlayEffect(Cup, LevelUpJuice, 0, 0, StatusJuice.Idle);
                DisableAnimRot();
                break;
            case TypeJuice.Type2:
                ShowDrink();
                break;
            case TypeJuice.Type3:
                PlayEffect(ObjProduct, LevelUpJuice, 0, 0, StatusJuice.Idle);
                break;
        }
        isComplete = true;
        ManageSoundJuice.Instance?.CheckStopSound();
        GameObject.SetActive(false);
    }

    public override void GetFood()
    {
        base.GetFood();
        ObjProduct?.GameObject.SetActive(false);
        switch (Restaurant)
        {
            case 1: ObjProduct?.SetAnimation($"Lv{GameSetting.DonutJuice_Up}_empty"); break;
            case 2: ObjProduct?.SetAnimation($"Lv{lvUpMachine}{LevelUpJuice}_empty"); break;
            case 3: Show($"nuoc_empty_lv{GameSetting.Res3_Juice_Up}"); break;
            case 4: ObjProduct?.SetAnimation($"Lv{GameSetting.Res4_Juice_Up}_empty"); break;
            case 5: Show($"coc{GameSetting.Res5_Juice_Up}b"); break;
            case 8: ObjProduct?.SetAnimation($"Lv{GameSetting.Res_Item7_Up}_empty"); break;
            case 11: ObjProduct?.SetAnimation($"Lv{LevelUpJuice}_empty"); break;
        }
    }

    /// <summary>Shows a state of a drink. Filling it takes as long as the station works.</summary>
    public void PlayEffect(Rig? itemEffect, int lvJuiceUp, float timeCookJuice, float timeAnim, StatusJuice status)
    {
        if (itemEffect == null) return;
        switch (status)
        {
            case StatusJuice.Active:
                // The speed stretches the animation over the cook time: 1.167 seconds of filling
                // in a cook time of 2 play at about 0.58. A cook time of zero would divide by
                // zero, so it plays at normal speed.
                var (name, speed) = (FillingAnimation(lvJuiceUp), timeCookJuice > 0 ? timeAnim / timeCookJuice : 1);
                // When the rig refuses the animation, it is initialized and asked once more; the
                // second answer isn't checked.
                if (itemEffect.SetAnimation(name, false, speed)) return;
                itemEffect.Initialize();
                itemEffect.SetAnimation(name, false, speed);
                break;
            // These names begin with "cup-", which PlayEither never builds.
            case StatusJuice.Idle when Restaurant == 6:
                itemEffect.SetAnimation($"cup-lv{lvJuiceUp}-idle", false);
                break;
            case StatusJuice.Idle:
                PlayEither(itemEffect, lvJuiceUp, "idle", false);
                break;
            case StatusJuice.Empty:
                PlayEither(itemEffect, lvJuiceUp, "empty", false);
                break;
        }
    }

    // Some rigs spell their animations "lv1-idle", others "Lv1_idle".
    private static void PlayEither(Rig rig, int level, string state, bool loop, float speed = 1, string? otherState = null)
    {
        // The second spelling is tried only if the first fails, and only there does otherState
        // count: EnableAnimRot asks for "lv2-active", then for "Lv2_action".
        if (!rig.SetAnimation($"lv{level}-{state}", loop, speed)) rig.SetAnimation($"Lv{level}_{otherState ?? state}", loop, speed);
    }

    /// <summary>
    /// Restaurant 2 ignores the argument and joins both levels, machine first: machine 2 with drink
    /// 3 gives "Lv23_action". In 9 and 10 the machine level comes at the end, as in "Lv3_chai2".
    /// </summary>
    private string FillingAnimation(int level) => Restaurant switch
    {
        2 => $"Lv{lvUpMachine}{LevelUpJuice}_action",
        3 or 5 or >= 12 => $"lv{level}-active",
        6 => $"cup-lv{level}-active",
        9 or 10 => $"Lv{level}_chai{lvUpMachine}",
        11 => $"Lv{level}_active",
        _ => $"Lv{level}_action",
    };

    /// <summary>
    /// The counterpart of the empty states in GetFood: a name changed here usually has a partner
    /// there, such as "coc2" for the full and "coc2b" for the empty glass in restaurant 5.
    /// Restaurants not listed keep what they show.
    /// </summary>
    private void ShowDrink()
    {
        switch (Restaurant)
        {
            case 1: ObjProduct?.SetAnimation($"Lv{GameSetting.DonutJuice_Up}_idle"); break;
            case 2: ObjProduct?.SetAnimation($"Lv{lvUpMachine}{LevelUpJuice}_idle"); break;
            case 3: Show($"nuoc_lv{GameSetting.Res3_Juice_Up}"); break;
            case 4: ObjProduct?.SetAnimation($"Lv{GameSetting.Res4_Juice_Up}_idle"); break;
            case 5: Show($"coc{GameSetting.Res5_Juice_Up}"); break;
            case 11: ObjProduct?.SetAnimation($"Lv{LevelUpJuice}_idle"); break;
        }
    }

    private void Show(string picture)
    {
        if (ImgProduct != null) ImgProduct.Picture = KitchenContent.Picture(Restaurant, picture);
    }
}

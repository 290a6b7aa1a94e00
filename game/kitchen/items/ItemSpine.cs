namespace Talmoria;

/// <summary>An animated part of a kitchen: restaurant, kind and upgrade level decide which rig it is and how it begins.</summary>
public sealed class ItemSpine : ItemSpineBase
{
    /// <summary>The upgrade item that it shows in restaurants without a kitchen of their own.</summary>
    public int IDItem;

    public int GetIndexUpgrade() => Math.Min(3, LevelOf(IDItem));

    /// <summary>The bin opens at a tap.</summary>
    public void PlayItemClickEffect()
    {
        if (itemType == FoodType.RECYCLE) itemEffect?.SetAnimation("active", false);
    }

    public void RunAnimationMainFood() => itemEffect?.SetAnimation("active", false);

    public void ClickRecycleRes3() => AudioManage.instance.PlaySoundTrash();

    public void PlayPanDonutEffect1(int id) => itemEffect?.SetAnimation("Song");

    public void PlayPanDonutEffect2(int id) => itemEffect?.SetAnimation("Chin");

    public void PlayPanDonutEffect3(int id) => itemEffect?.SetAnimation("Chay", false);

    protected override void OnEnable()
    {
        if (itemEffect == null) return;
        InitStartingAnim(itemEffect);
        LoadingSpine(itemEffect);
        itemEffect.Initialize();
    }

    private void InitStartingAnim(Rig rig)
    {
        if (FindStart() is not { } start) return;
        rig.StartingAnimation = start;
        if (Restaurant == 1) rig.StartingLoop = false;
        // The machine's picture shows it from the other side.
        if (Restaurant == 3 && itemType == FoodType.JUICEMACHINE) GameObject.LocalScale = new Vector2(GameSetting.Res3_MachineJuice_Up == 3 ? 1 : -1, 1);
    }

    private string? FindStart() => (Restaurant, itemType) switch
    {
        (1, FoodType.FOOD1) => $"Lv{GameSetting.Donut_Up}_Idle",
        (1, FoodType.JUICE) => $"Lv{GameSetting.DonutJuice_Up}_empty",
        (2, FoodType.JUICE or FoodType.PAN1 or FoodType.PAN2) => "empty",
        (2, FoodType.FOOD4) => $"lv{GameSetting.Res2_Flour_Up}-idle",
        (2, FoodType.MACHINE1) => "idle",
        (3, FoodType.JUICEMACHINE) => $"lv{GameSetting.Res3_MachineJuice_Up}-idle",
        (3, FoodType.PAN1) => "empty",
        (3, FoodType.PAN2) => $"lv{GameSetting.Pan_Lobster_Up}_empty",
        (3, FoodType.SOUPPOT) => GameSetting.Pan_Cream_Up == 2 ? "lv2_ide" : $"lv{GameSetting.Pan_Cream_Up}_idle",
        (4, FoodType.JUICE) => $"Lv{GameSetting.Res4_Juice_Up}_empty",
        (4, FoodType.PAN1) => "empty",
        (4, FoodType.MACHINE1) => $"lv{GameSetting.Res4_PotoFryer_Up}-idle",
        (5, FoodType.RECYCLE) => "idle",
        (5, FoodType.MACHINE1) => $"lv{GameSetting.Res5_MacaronMachine_Up}idle",
        (6, FoodType.JUICE) => $"cup-lv{GameSetting.Res6_Juice_Up}-active",
        (6, FoodType.PAN1 or FoodType.PAN2) => "chao-idle",
        (6, FoodType.MACHINE1) => $"Lo{GameSetting.Res6_CakeMachine_Up}-idle",
        (6, FoodType.FOOD11) => "Idle",
        (7, FoodType.JUICE) => $"Lv{GameSetting.Res7_Juice_Up}_empty",
        (7, FoodType.JUICEMACHINE) => $"machine1-lv{GameSetting.Res7_JuiceMachine_Up}",
        (7, FoodType.FOOD11) => $"Lv{GameSetting.Res7_FruitMachine_Up}_chin",
        (7, FoodType.FOOD12) => $"machine2-lv{GameSetting.Res7_JuiceMachine_Up}",
        (7, FoodType.PAN1 or FoodType.PAN2) => "empty",
        (7, FoodType.MACHINE1) => $"Lv{GameSetting.Res7_Owen_Up}_chin",
        (8, FoodType.JUICE) => $"Lv{GameSetting.Res_Item7_Up}_empty",
        (8, FoodType.FOOD11) => $"Lv{GameSetting.Res_Item4_Up}_chin",
        (8, FoodType.PAN1 or FoodType.PAN2) => "Idle",
        (8, FoodType.MACHINE1) => $"Lv{GameSetting.Res_Item3_Up}_idle",
        ( >= 9, FoodType.PAN1 or FoodType.PAN2) => $"Lv{GetIndexUpgrade()}_empty",
        _ => null,
    };

    private void LoadingSpine(Rig rig)
    {
        var key = (Restaurant, itemType) switch
        {
            (1 or >= 9, FoodType.PAN1) => "Mf1_machine_SkeletonData",
            (1 or >= 9, FoodType.PAN2) => "Mf2_machine_SkeletonData",
            (3, FoodType.PAN1) => "Lo_nuong_SkeletonData",
            (3, FoodType.PAN2) => "noilv_2_SkeletonData",
            (3, FoodType.SOUPPOT) => "may_kem_SkeletonData",
            (4, FoodType.JUICE) => "maynuoc_S",
            (4, FoodType.PAN1) => "chao_1_S",
            (4, FoodType.PAN2) => "chao_2_S",
            (4, FoodType.MACHINE1) => "potato-fried-machine_S",
            (5, FoodType.JUICEMACHINE) => "mocktail-shaker_S",
            (5, FoodType.PAN1) => "Chao_garan_S",
            (5, FoodType.PAN2) => "Tuna_Machine_S",
            (5, FoodType.RECYCLE) => "thung-rac_S",
            (6, FoodType.JUICE) => "Maynuoc_S",
            (6, FoodType.PAN1) => "NuongBanh_S",
            (6, FoodType.PAN2) => "Naubanh_S",
            (6, FoodType.MACHINE1) => "Lo_S",
            (6, FoodType.FOOD11) => "Cut-dui_S",
            (7, FoodType.JUICE) => "drink_S",
            (7, FoodType.FOOD11) => "Machine1_S",
            (7, FoodType.PAN1) => "Mf_machine1_S",
            (7, FoodType.PAN2) => "MF_machine2_S",
            (7, FoodType.MACHINE1) => "Sd2_machine_S",
            (8, FoodType.JUICE) => "Drink_S",
            (8, FoodType.FOOD11) => "Sd1_machine_S",
            (8, FoodType.PAN1) => "Mf_Machine_nap_S",
            (8, FoodType.PAN2) => "Mf_Machine_Fire_S",
            (8, FoodType.MACHINE1) => "Sd2_base_S",
            _ => null,
        };
        if (key == null) return;
        if (Restaurant == 6 && itemType == FoodType.FOOD11) rig.Skin = $"ChanGio{GameSetting.Res6_FoodCook_Up}";
        rig.Data = KitchenContent.Rig(Restaurant, key);
    }
}

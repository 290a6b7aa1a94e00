namespace Talmoria;

/// <summary>Finds what is at a named place of the present screen.</summary>
public static class PositionTarget
{
    /// <summary>The things of the first restaurant that the second lesson about upgrades improves.</summary>
    public const int JuiceMachine = 1;

    public const int DonutDough = 4;

    /// <summary>What stands there now; null when that screen isn't open or doesn't exist yet.</summary>
    public static GameObject? Find(PosTarget place)
    {
        var found = place switch
        {
            >= PosTarget.STORAGE1 and <= PosTarget.STORAGE6 => Plate(place)?.GameObject,
            >= PosTarget.BAR1 and <= PosTarget.BAR4 => Guest(place - PosTarget.BAR1)?.StatusObj.BubbleOrder,
            PosTarget.COCNUOC => ManageRestarant.Instance?.lstObjJuice.FirstOrDefault(),
            PosTarget.timeWait => Guest(1)?.StatusObj.TimeLest.GameObject,
            PosTarget.timeWait3 => Guest(3)?.StatusObj.TimeLest.GameObject,
            PosTarget.coinTips => GameController.Instance?.objTips,
            PosTarget.modeTopBar => TopBar.instance?.objLevelType,
            PosTarget.typeTopBar => TopBar.instance?.iconCoins.GameObject,
            PosTarget.coditionTopbar => TopBar.instance?.objLevelCondition,
            PosTarget.ComboTopbar => TopBar.instance?.objCombo,
            PosTarget.comboMax => TopBar.instance?.posCombo,
            PosTarget.TxtCoinTopBar => TopBar.instance?.txtCoins.GameObject,
            PosTarget.Boost4 => InLevelBooster(0),
            PosTarget.btnPatience => InLevelBooster(1),
            PosTarget.cupCakeGamePlay => InLevelBooster(2),
            PosTarget.ButtonNeedMore => GameLoop.Find<LevelOffer>()?.btnOK.GameObject,
            PosTarget.ButtonNSC => GameLoop.Find<UIChanceHandle>()?.btnOK.GameObject,
            PosTarget.ButtonUpgradeLS => LevelScreen?.btnUpgrade.GameObject,
            PosTarget.ItemUpgrade => UpgradeController.Instance?.Recommended()?.GameObject,
            PosTarget.ItemMachineJuice => Upgrade(JuiceMachine),
            PosTarget.ItemDonut => Upgrade(DonutDough),
            PosTarget.tabCarrot => UpgradeController.Instance?.tabCarrot.GameObject,
            PosTarget.ButtonCloseUpgrade => UpgradeController.Instance?.btnClose.GameObject,
            PosTarget.InfoUpgrade => InfoUpgrade.Instance?.LstInfo,
            PosTarget.ClickUpgrade => InfoUpgrade.Instance?.btnUpgrade.GameObject,
            PosTarget.ImgOto or PosTarget.HandImgOto => InfoUpgrade.Instance?.imgCar.GameObject,
            PosTarget.BtnGetNow or PosTarget.HandBtnGetNow => InfoUpgrade.Instance?.btnGetnowGem.GameObject,
            PosTarget.BtnItemDelivered => ItemUpgradeDone.instance?.btnOK.GameObject,
            PosTarget.imgCoinTopbar => TopBarMap.Instance?.imgCoins.GameObject,
            PosTarget.ButtonPlay => LevelScreen?.btnPlay.GameObject,
            PosTarget.BoostNofire => PreLevelBooster(0),
            PosTarget.BoostDouble => PreLevelBooster(1),
            PosTarget.BoostX2 => PreLevelBooster(2),
            PosTarget.Boost11 => PreLevelBooster(3),
            PosTarget.Boost26 => PreLevelBooster(4),
            _ => Item(place)?.GameObject,
        };
        return found is { ActiveInHierarchy: true } ? found : null;
    }

    /// <summary>The thing to tap in the kitchen that a place names.</summary>
    public static ItemClickBase? Item(PosTarget place) =>
        Enum.TryParse<TypeMovePos>(place.ToString(), true, out var kind) ? GameManage.Instance?.LstItemClick.Find(item => Alive(item) && item.TypePos == kind) : null;

    /// <summary>The plate that a place names.</summary>
    public static StorageBase? Plate(PosTarget place) =>
        Enum.TryParse<TypeStorage>(place.ToString(), true, out var kind) ? GameManage.Instance?.lstStorage.Find(plate => Alive(plate) && plate._typeStorage == kind) : null;

    private static LevelScreen? LevelScreen => GameLoop.Find<LevelScreen>();

    private static CustomerObject? Guest(int bar) => GameManage.Instance is { } level && bar < level.lstBar.Count ? level.lstBar[bar].ObjCustomerCurrent : null;

    private static GameObject? Upgrade(int item) => UpgradeController.Instance?.LstItemUpgrade.Find(tile => tile.id == item)?.GameObject;

    private static GameObject? InLevelBooster(int number) => BoostGameplay.Instance?.LstItemBoost.ElementAtOrDefault(number)?.GameObject;

    private static GameObject? PreLevelBooster(int number) => LevelScreen?.LstBoost.ElementAtOrDefault(number);
}

/*
 * Finds the things of a running level that a place can stand for: guests, boosters, parts of the
 * top bar and popups. Nothing is kept here; each read searches the scene again, so a result holds
 * only for the moment and can be null when its owner is not there. The private lookups take
 * indexes that count from zero, while the names of the places at the counter start at BAR1.
 */
namespace Talmoria;

// The places in a level.
public static partial class PositionTarget
{
    public static GameObject? COCNUOC => ManageRestarant.Instance?.lstObjJuice.FirstOrDefault();

    public static GameObject? timeWait => PatienceOf(1);

    public static GameObject? timeWait3 => PatienceOf(3);

    /// <summary>
    /// Prefers the guest at the fourth place and takes the one at the first only when the fourth
    /// gives nothing.
    /// </summary>
    public static GameObject? cusPatience => PatienceOf(3) ?? PatienceOf(0);

    public static GameObject? coinTips => GameController.Instance?.objTips;

    public static GameObject? modeTopBar => TopBar.instance?.objLevelType;

    public static GameObject? typeTopBar => TopBar.instance?.iconCoins.GameObject;

    public static GameObject? coditionTopbar => TopBar.instance?.objLevelCondition;

    public static GameObject? ComboTopbar => TopBar.instance?.objCombo;

    public static GameObject? TxtCoinTopBar => TopBar.instance?.txtCoins.GameObject;

    public static GameObject? Boost4 => Booster(0);

    public static GameObject? btnPatience => Booster(1);

    public static GameObject? cupCakeGamePlay => Booster(2);

    public static GameObject? BoostFastDozadud => Booster(2);

    public static GameObject? ButtonNeedMore => GameLoop.Find<LevelOffer>()?.btnOK.GameObject;

    public static GameObject? ButtonNSC => GameLoop.Find<UIChanceHandle>()?.btnOK.GameObject;

    public static GameObject? combogameWin => GameLoop.Find<GameWin>()?.txtCombo_Tips.FirstOrDefault()?.GameObject;

    /// <summary>The thing to tap in the kitchen that a place names.</summary>
    public static ItemClickBase? Item(PosTarget place) =>
        Enum.TryParse<TypeMovePos>(place.ToString(), true, out var kind) ? GameManage.Instance?.LstItemClick.Find(item => Alive(item) && item.TypePos == kind) : null;

    /// <summary>The plate that a place names.</summary>
    public static StorageBase? Plate(PosTarget place) =>
        Enum.TryParse<TypeStorage>(place.ToString(), true, out var kind) ? GameManage.Instance?.lstStorage.Find(plate => Alive(plate) && plate._typeStorage == kind) : null;

    /// <summary>
    /// BAR1 to BAR4 must follow one another in PosTarget, since the difference is the index: BAR3
    /// gives 2, the third entry of lstBar. A bar without a guest gives null and is not looked up as
    /// a plate. For other places a plate wins over an item of the same name.
    /// </summary>
    private static GameObject? InKitchen(PosTarget place) =>
        place is >= PosTarget.BAR1 and <= PosTarget.BAR4 ? Guest(place - PosTarget.BAR1)?.StatusObj.BubbleOrder : Plate(place)?.GameObject ?? Item(place)?.GameObject;

    private static GameObject? PatienceOf(int bar) => Guest(bar)?.StatusObj.TimeLest.GameObject;

    /// <summary>
    /// The upper bound is checked because a kitchen may have fewer than four bars; callers pass
    /// zero or more.
    /// </summary>
    private static CustomerObject? Guest(int bar) => GameManage.Instance is { } level && bar < level.lstBar.Count ? level.lstBar[bar].ObjCustomerCurrent : null;

    /// <summary>
    /// A number past the end of the list gives null, so a level with fewer boosters is no error.
    /// </summary>
    private static GameObject? Booster(int number) => BoostGameplay.Instance?.LstItemBoost.ElementAtOrDefault(number)?.GameObject;
}

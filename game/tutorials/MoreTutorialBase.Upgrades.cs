namespace Talmoria;

// The lessons about better kitchens. What they buy is bought for good, at its usual price.
public sealed partial class MoreTutorialBase
{
    /// <summary>The lesson that is due when the screen before a level opens on the map.</summary>
    public static TypeMoreTutorial? DueBeforeLevel()
    {
        if (GameSetting.IDWorldMap != 1) return null;
        if (GameSetting.Num_Levels == 16) return Unless(PlayerPrefKey.TUTORIAL_LEVEL11, TypeMoreTutorial.TutorialLevel11);
        return GameData.OnGetLevel(1) switch
        {
            5 when CanBuyAny() => Unless(PlayerPrefKey.TUTORIAL_UPGRADE, TypeMoreTutorial.TutorialUpgrade),
            8 when CanBuyBoth() => Unless(PlayerPrefKey.TUTORIAL_UPGRADE2, TypeMoreTutorial.Upgrade2),
            _ => null,
        };
    }

    private static TypeMoreTutorial? Unless(string key, TypeMoreTutorial type) => GameSetting.HasTutorial(key) ? null : type;

    private static bool CanBuyAny() => ConnectDB.GetUpgradeRes(1).Any(static item =>
        item.Value[0].levelUnlock <= GameData.OnGetLevel(1) && DataManager.GetInstance().GetItemUpgradeData(1, item.Key) is var level && level < item.Value.Count && item.Value[level].PriceCoin <= GameConstan.GetCoin());

    // Both things are as they were at first, and there are coins for both.
    private static bool CanBuyBoth()
    {
        int[] items = [PositionTarget.JuiceMachine, PositionTarget.DonutDough];
        var upgrades = ConnectDB.GetUpgradeRes(1);
        return items.All(static item => DataManager.GetInstance().GetItemUpgradeData(1, item) <= 1) && items.Sum(item => upgrades[item][1].PriceCoin) <= GameConstan.GetCoin();
    }

    private IEnumerator<Wait> TutorialUpgrade()
    {
        yield return Wait.For(StartRoutine(OpenKitchen()));
        if (UpgradeController.Instance is not { } kitchen) yield break;
        var best = kitchen.Recommended();
        yield return Wait.For(StartRoutine(Buy(1, best, true)));
        if (isTapped) yield return Wait.For(StartRoutine(Buy(4, best, false)));
        yield return Wait.For(StartRoutine(ShowDishes(6)));
        yield return Wait.For(StartRoutine(Ask(7, static () => PositionTarget.Find(PosTarget.ButtonCloseUpgrade), true, canLeave: true)));
        if (isTapped) UpgradeController.Instance?.OnClickCloseButton();
    }

    private IEnumerator<Wait> Upgrade2()
    {
        yield return Wait.For(StartRoutine(OpenKitchen()));
        if (UpgradeController.Instance is not { } kitchen) yield break;
        yield return Wait.For(StartRoutine(Buy(1, kitchen.LstItemUpgrade.Find(static tile => tile.id == PositionTarget.JuiceMachine), true)));
        yield return Wait.For(StartRoutine(ShowDishes(4)));
        yield return Wait.For(StartRoutine(Buy(5, kitchen.LstItemUpgrade.Find(static tile => tile.id == PositionTarget.DonutDough), true)));
    }

    // Whoever would rather wait, or lacks the gems, leaves the van alone.
    private IEnumerator<Wait> TutorialUpgradeDone()
    {
        yield return Wait.For(StartRoutine(Ask(0, static () => PositionTarget.Find(PosTarget.ImgOto), false)));
        if (!isTapped) yield break;
        Learned();
        if (InfoUpgrade.Instance is not { CanGetNow: true }) yield break;
        yield return Wait.For(StartRoutine(Ask(1, static () => PositionTarget.Find(PosTarget.BtnGetNow), true, canLeave: true)));
        if (!isTapped) yield break;
        InfoUpgrade.Instance?.GetNowGem();
        yield return Wait.For(StartRoutine(Press(2, PosTarget.BtnItemDelivered)));
    }

    // From the screen before a level; the player may also have opened the kitchen already.
    private IEnumerator<Wait> OpenKitchen()
    {
        if (UpgradeController.Instance != null) yield break;
        GameSetting.IDRestaurant = 1;
        yield return Wait.For(StartRoutine(Press(0, PosTarget.ButtonUpgradeLS)));
    }

    // Chooses a thing, looks at what gets better and buys it. Nobody is led to spend gems: what costs more coins than there are is left out.
    private IEnumerator<Wait> Buy(int step, ItemUpgradeHandlde? tile, bool explains)
    {
        isTapped = false;
        if (!Alive(tile)) yield break;
        UpgradeController.Instance?.ShowTabOf(tile);
        if (tile is { IsLocked: true } or { IsFull: true } || tile.Next.PriceCoin > GameConstan.GetCoin()) yield break;
        yield return Wait.For(StartRoutine(Press(step++, () => tile.GameObject)));
        if (explains) yield return Wait.For(StartRoutine(Ask(step++, static () => PositionTarget.Find(PosTarget.InfoUpgrade), false)));
        yield return Wait.For(StartRoutine(Press(step, PosTarget.ClickUpgrade)));
        if (isTapped) Learned();
    }

    private IEnumerator<Wait> ShowDishes(int step)
    {
        if (PositionTarget.Find(PosTarget.tabCarrot) != null) yield return Wait.For(StartRoutine(Press(step, PosTarget.tabCarrot)));
    }
}

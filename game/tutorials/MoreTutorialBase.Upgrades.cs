namespace Talmoria;

// The lessons about better kitchens. What they buy is bought for good, at its usual price.
public sealed partial class MoreTutorialBase
{
    private const float CelebrationTime = 0.7f;

    public static FeatureLesson[] OfUpgrades() =>
    [
        // Whoever was shown the way into the second level knows it here.
        new(TypeMoreTutorial.TutorialLevel11, PlayerPrefKey.TUTORIAL_LEVEL11, static lesson => lesson.EnterLevel(0))
        {
            Moment = LessonMoment.LevelScreen, Order = 1, IsDue = static () => (GameSetting.IDWorldMap, GameSetting.Num_Levels) == (1, 16),
            IsLearned = static () => GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_LEVEL11) || GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_NEXT_LEVEL),
        },
        new(TypeMoreTutorial.Upgrade2, PlayerPrefKey.TUTORIAL_UPGRADE2, static lesson => lesson.Upgrade2()) { Moment = LessonMoment.LevelScreen, Order = 2, IsDue = static () => IsWorld1At(8), IsPossible = CanBuyBoth },
        new(TypeMoreTutorial.TutorialUpgrade, PlayerPrefKey.TUTORIAL_UPGRADE, static lesson => lesson.TutorialUpgrade()) { Moment = LessonMoment.LevelScreen, Order = 3, IsDue = static () => IsWorld1At(5), IsPossible = CanBuyAny },
        new(TypeMoreTutorial.TutorialUpgradeDone, PlayerPrefKey.TUTORIAL_UPGRADEDONE, static lesson => lesson.TutorialUpgradeDone()),
    ];

    private static bool IsWorld1At(int level) => GameSetting.IDWorldMap == 1 && GameData.OnGetLevel(1) == level;

    // From the map the lesson leads into the first restaurant.
    private static bool CanBuyAny() => ItemUpgradeHandlde.AffordableIn(UpgradeController.Instance?.LstItemUpgrade.FirstOrDefault()?.Restaurant ?? 1).Any();

    // Both things are as they were at first, and there are coins for both.
    private static bool CanBuyBoth()
    {
        int[] items = [PositionTarget.JuiceMachine, PositionTarget.DonutDough];
        var upgrades = ConnectDB.GetUpgradeRes(1);
        return items.All(static item => DataManager.GetInstance().GetItemUpgradeData(1, item) <= 1) && items.Sum(item => upgrades[item][1].PriceCoin) <= GameConstan.GetCoin();
    }

    /// <summary>Whoever goes on improving the kitchen without being asked needs no second lesson about it.</summary>
    public static void NoticeUpgrade()
    {
        if (TutorialManage.Instance is not { isTutorial: true } && GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_UPGRADE)) GameSetting.SetTutorial(PlayerPrefKey.TUTORIAL_UPGRADE2, 1);
    }

    private IEnumerator<Wait> TutorialUpgrade()
    {
        if (UpgradeController.Instance == null) yield return Press(0, PosTarget.ButtonUpgradeLS);
        if (UpgradeController.Instance is not { } kitchen) yield break;
        yield return Do(Buy(1, BestOf(kitchen)));
        yield return Do(Buy(3, BestOf(kitchen), canLeave: true));
        yield return Do(ShowDishes(5));
        yield return Ask(6, PosTarget.ButtonCloseUpgrade, true, canLeave: true);
        UpgradeController.Instance?.OnClickCloseButton();
    }

    private static ItemUpgradeHandlde? BestOf(UpgradeController kitchen) =>
        kitchen.Recommended() is { IsAffordable: true } recommended ? recommended : kitchen.LstItemUpgrade.Where(static tile => tile.IsAffordable).MinBy(static tile => tile.Next.PriceCoin);

    // Only who wants to is led there; whoever would rather play isn't asked again.
    private IEnumerator<Wait> Upgrade2()
    {
        yield return Press(0, PosTarget.ButtonUpgradeLS, canLeave: true, isNeeded: false);
        if (isLeft) Learned();
        if (!isTapped || UpgradeController.Instance is not { } kitchen) yield break;
        yield return Do(Buy(1, kitchen.LstItemUpgrade.Find(static tile => tile.id == PositionTarget.JuiceMachine)));
        yield return Do(ShowDishes(3));
        yield return Do(Buy(4, kitchen.LstItemUpgrade.Find(static tile => tile.id == PositionTarget.DonutDough), canLeave: true));
    }

    // Whoever would rather wait, or lacks the gems, leaves the van alone.
    private IEnumerator<Wait> TutorialUpgradeDone()
    {
        yield return Watch(0, PosTarget.ImgOto, 3);
        Learned();
        if (InfoUpgrade.Instance is not { CanGetNow: true }) yield break;
        yield return Ask(1, PosTarget.BtnGetNow, true, canLeave: true);
        InfoUpgrade.Instance?.GetNowGem();
        yield return Press(2, PosTarget.BtnItemDelivered, alsoLit: PosTarget.ItemDelivery);
    }

    // Chooses a thing, looks at what gets better and buys it. What comes after the first purchase is up to the player, and nobody is led to spend gems: what costs more coins than there are is left out.
    private IEnumerator<Wait> Buy(int step, ItemUpgradeHandlde? tile, bool canLeave = false)
    {
        if (!Alive(tile)) yield break;
        UpgradeController.Instance?.ShowTabOf(tile);
        if (!tile.IsAffordable) yield break;
        // Nobody buys a closed box.
        yield return Press(step, () => tile.objUnlockItem.ActiveSelf ? tile.GameObject : null, canLeave);
        yield return Press(step + 1, PosTarget.ClickUpgrade, canLeave, alsoLit: PosTarget.InfoUpgrade);
        Learned();
        TutorialManage.Instance!.LightUp();
        yield return Wait.Seconds(CelebrationTime);
    }

    private IEnumerator<Wait> ShowDishes(int step)
    {
        if (PositionTarget.Find(PosTarget.tabCarrot) != null) yield return Press(step, PosTarget.tabCarrot, canLeave: true);
    }
}

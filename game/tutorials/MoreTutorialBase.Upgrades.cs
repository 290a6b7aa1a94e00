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
        // It is about the first restaurant, to which many come back for its last key.
        new(TypeMoreTutorial.Upgrade2, PlayerPrefKey.TUTORIAL_UPGRADE2, static lesson => lesson.GoAndBuy(static () => PositionTarget.JuiceMachine))
        {
            Moment = LessonMoment.LevelScreen, Order = 2, CanWait = true,
            IsDue = static () => GameSetting.IDRestaurant == 1 && GameData.OnGetLevel(1) is >= 8 and <= 11,
            IsPossible = CanBuyBoth,
        },
        new(TypeMoreTutorial.TutorialUpgrade, PlayerPrefKey.TUTORIAL_UPGRADE, static lesson => lesson.TutorialUpgrade())
        {
            Moment = LessonMoment.LevelScreen, Order = 3, CanWait = true,
            IsDue = static () => IsSoonAfter(5),
            IsPossible = static () => FirstUpgrade > 0,
            IsLearned = static () => GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_UPGRADE) || HasUpgraded,
        },
        new(TypeMoreTutorial.TutorialUpgradeDone, PlayerPrefKey.TUTORIAL_UPGRADEDONE, static lesson => lesson.TutorialUpgradeDone()),
    ];

    private static bool IsWorld1At(int level) => GameSetting.IDWorldMap == 1 && GameData.OnGetLevel(1) == level;

    private static bool HasUpgraded => ResMap.dicRestaurant.Keys.Any(static restaurant => DataManager.GetInstance().GetDataRes(restaurant).dataUpgrade.IsAnythingBetter);

    // What helps most of those things that leave the player half of the coins; 0 when there is none. From the map the lesson leads into the first restaurant.
    private static int FirstUpgrade => ItemUpgradeHandlde.AffordableIn(UpgradeController.Instance?.LstItemUpgrade.FirstOrDefault()?.Restaurant ?? 1)
        .Where(static thing => thing.Next is { PriceGem: 0, Recomment: > 0 } && 2 * thing.Next.PriceCoin <= GameConstan.GetCoin())
        .OrderBy(static thing => thing.Next.Recomment).FirstOrDefault().Item;

    // Both things are as they were at first, and there are coins for both.
    private static bool CanBuyBoth()
    {
        int[] items = [PositionTarget.JuiceMachine, PositionTarget.DonutDough];
        var upgrades = ConnectDB.GetUpgradeRes(1);
        return items.All(static item => DataManager.GetInstance().GetItemUpgradeData(1, item) <= 1) && items.Sum(item => upgrades[item][1].PriceCoin) <= GameConstan.GetCoin();
    }

    /// <summary>Whoever upgrades something has learned it, and whoever goes on needs no second lesson about it.</summary>
    public static void NoticeUpgrade() => GameSetting.SetTutorial(HasUpgraded ? PlayerPrefKey.TUTORIAL_UPGRADE2 : PlayerPrefKey.TUTORIAL_UPGRADE, 1);

    private IEnumerator<Wait> TutorialUpgrade() => UpgradeController.Instance == null ? GoAndBuy(static () => FirstUpgrade) : Buy(FirstUpgrade);

    // Only who wants to is led there; whoever would rather play isn't asked again.
    private IEnumerator<Wait> GoAndBuy(Func<int> item)
    {
        yield return Press(0, PosTarget.ButtonUpgradeLS, canLeave: true, isNeeded: false);
        if (isLeft) Learned();
        if (isTapped) yield return Do(Buy(item()));
    }

    // Whoever would rather wait, or lacks the gems, leaves the van alone.
    private IEnumerator<Wait> TutorialUpgradeDone()
    {
        yield return Watch(0, PosTarget.ImgOto, 3);
        Learned();
        if (InfoUpgrade.Instance is not { CanGetNow: true, IDItem: var item }) yield break;
        yield return Ask(1, PosTarget.BtnGetNow, true, canLeave: true);
        InfoUpgrade.Instance?.GetNowGem();
        yield return Ask(2, () => UpgradeController.Instance?.LstItemUpgrade.Find(tile => tile.id == item)?.GameObject, false);
    }

    // Points at the price of a thing, where all others are bought, too. Whoever turns to something else or closes the kitchen has been told.
    private IEnumerator<Wait> Buy(int item)
    {
        if (UpgradeController.Instance is not { } kitchen || kitchen.LstItemUpgrade.Find(tile => tile.id == item) is not { } tile) yield break;
        kitchen.ShowTabOf(tile);
        kitchen.itemManager.Recommend(tile);
        // Whoever looks at a thing just now is told afterwards.
        TutorialManage.Instance!.Block(false, null);
        yield return Wait.Until(static () => InfoUpgrade.Instance == null);
        if (!Alive(kitchen) || !kitchen.GameObject.ActiveInHierarchy) yield break;
        yield return Press(1, () => tile.IsReady && InfoUpgrade.Instance == null ? tile.btnPrice.GameObject : null, canLeave: true, isNeeded: false);
        Learned();
        if (isTapped) yield return Wait.Seconds(CelebrationTime);
    }
}

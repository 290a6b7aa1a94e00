namespace Talmoria;

// The lesson about the shop, with the first boosters as a gift.
public sealed partial class MoreTutorialBase
{
    private const int FirstShopLevel = 8;
    private const int LastShopLevel = 12;
    private const string GiftShown = "ShopGiftShown";

    public static FeatureLesson[] OfShop() =>
    [
        new(TypeMoreTutorial.TutorialShop, PlayerPrefKey.FREEBOOST_X2_COINS, static lesson => lesson.TutorialShop())
        {
            Moment = LessonMoment.Map, Order = 12, CanWait = true, IsDue = static () => IsSoonAfter(GameSetting.LevelTutShop),
            // Whoever doesn't want the gift now finds it there later.
            IsLearned = static () => GameSetting.HasTutorial(PlayerPrefKey.FREEBOOST_X2_COINS) || StoredSettings.Has(GiftShown),
            IsPossible = static () => UIMapHandle.Instance != null
                && (ShopController.Instance == null ? IsSoonAfter(GameSetting.LevelTutShop) : GameData.OnGetLevel(0) is >= FirstShopLevel and <= LastShopLevel),
        },
    ];

    private IEnumerator<Wait> TutorialShop()
    {
        var isThere = ShopController.Instance != null;
        if (!isThere) yield return Press(0, PosTarget.ButtonShop, canLeave: true, isNeeded: false);
        if (isThere || isTapped)
        {
            ShopController.Instance?.OnShowShop(TAB_IAP.BOOST);
            yield return Press(1, PosTarget.ButtonBuyBoot, canLeave: true, isNeeded: false);
        }
        if (isTapped || isLeft) StoredSettings.SetInt(GiftShown, 1);
    }
}

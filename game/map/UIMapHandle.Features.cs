namespace Talmoria;

// Opens what features show on the map, for those who hold the map and not the feature. When something comes by itself, each feature says itself.
public sealed partial class UIMapHandle
{
    /// <summary>A new restaurant has its first win, so the welcome pack is offered again.</summary>
    public static bool showWelComePack { get; set; }

    public static bool CheckCompleteUpgrade() => ItemUpgradeDone.ShowArrived();

    public static bool CheckShowTut() => MoreTutorialBase.BeginNeeded() || MoreTutorialBase.BeginWaiting();

    public static bool SetTimeWelcomeback() => WelcomeBack.Greet();

    public static void CheckOpenStarterPack() => IAPStaterPack.Begin();

    public static bool CheckPackIapCanShow() => MapRow.Open(MapMoment.DrawnOffer);

    public static bool CheckShowEvent() => MapRow.Open(MapMoment.DrawnEvent);

    public static bool CheckInitStarterPack() => IAPStaterPack.Introduce();

    public static bool ShowDailyOffer() => DailyOfferController.Introduce();

    public static bool CheckInitPiggy() => PiggyBankManage.ShowStage();

    public static bool CheckShowHappyWeekend() => HappyWeekend.OfferToday();

    public static bool CheckShowBlackFriday() => IAPBlackFriday.OfferToday();

    public static bool CheckShowFeaturePack() => FeaturePackController.OfferLater();

    public static bool CheckShowIAPSpinWheel() => IAPSpinPackController.OfferToday();

    public static bool CheckInitFlashSale() => FlashSaleManager.OfferAfterLevels();

    public static bool CheckShowWelcomePack() => IAPWelcomePack.Welcome();

    public static bool CheckShowSSPLogin() => SeasonPassControl.Greet();

    public static bool CheckShowSSP() => SeasonPassControl.ShowReached();

    public static bool CheckShowBonusPassLogin() => BonusPassController.Greet();

    public static bool CheckShowBonusPass() => BonusPassController.ShowReached();

    public static bool checkInitFoodTournament() => Tournament.Invite();

    public static bool CheckInitFoodFest() => FoodFestController.ShowItself();

    [OnGameStart(OfPlayer = true)]
    private static void ResetFeatures() => showWelComePack = false;
}

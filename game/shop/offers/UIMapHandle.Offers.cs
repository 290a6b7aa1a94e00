using System.Globalization;

namespace Talmoria;

// When offers open by themselves: each one once a day, and once more when the player has just reached its level.
public sealed partial class UIMapHandle
{
    private const string StarterPack = "isShowSP";
    private const string DailyOffer = "isShowDaily";
    private const string WeekendPack = "isShowHappy";
    private const string SpinPack = "isShowSpinPack";
    private const string BlackFriday = "isShowBlackFriday";
    private const string LastOffered = "Offered_";
    private const int FlashSaleLevel = 21;

    /// <summary>Before that level an offer opens by itself only at its own one.</summary>
    public const int LevelOfOffers = 12;

    private const int WinsBetweenSales = 4;
    private const int LossesBetweenSales = 2;

    private static HashSet<string> shownOffers = null!;

    private bool isFeaturePackAsked;

    /// <summary>Lets the pack for new players begin, or the better one that follows it.</summary>
    public static void CheckOpenStarterPack()
    {
        if (IAPStaterPack.Begin()) OfferAnew(StarterPack);
    }

    [MapPopup(MapMoment.OfferAfterLevel, 10)]
    public static bool CheckInitNoAds() => NoAdsController.Begin() && MakeOffer(static popups => popups.InitNoAdsIAP());

    [MapPopup(MapMoment.OfferAfterLevel, 20)]
    public static bool CheckInitFlashSale()
    {
        if (GameData.OnGetLevel(1) < FlashSaleLevel || CountGamewin <= WinsBetweenSales && CountGameLose <= LossesBetweenSales || !FlashSaleManager.CanBegin) return false;
        CountGamewin = CountGameLose = 0;
        return MakeOffer(static popups => popups.InitFlashSale());
    }

    [MapPopup(MapMoment.OfferAfterLevel, 30)]
    [MapPopup(MapMoment.DrawnOffer)]
    public static bool CheckInitStarterPack()
    {
        CheckOpenStarterPack();
        return IAPStaterPack.TimeToTake > TimeSpan.Zero && OpenOnce(StarterPack, IAPStaterPack.FirstLevel, static popups => popups.InitIAPStaterPack());
    }

    [MapPopup(MapMoment.OfferAfterLevel, 40)]
    public static bool CheckShowWelcomePack()
    {
        if (!showWelComePack || !IAPWelcomePack.IsOn) return false;
        showWelComePack = false;
        return MakeOffer(static popups => popups.InitWelcomePack());
    }

    [MapPopup(MapMoment.OfferAfterLevel, 60)]
    [MapPopup(MapMoment.DrawnOffer)]
    public static bool ShowDailyOffer() => DailyOfferController.IsOn && DailyOfferController.HasPacks && OpenOnce(DailyOffer, DailyOfferController.FirstLevel, static popups => popups.InitIAPDailyOffer(true));

    [MapPopup(MapMoment.OfferAfterLevel, 70)]
    [MapPopup(MapMoment.DrawnOffer)]
    public static bool CheckShowHappyWeekend() => HappyWeekend.Begin() && OpenOnce(WeekendPack, HappyWeekend.FirstLevel, static popups => popups.InitIAPHappyWeekend());

    [MapPopup(MapMoment.OfferAfterLevel, 75)]
    public static bool CheckShowBlackFriday() => IAPBlackFriday.Begin() && OpenOnce(BlackFriday, IAPBlackFriday.FirstLevel, static popups => popups.InitIAPBlackFriday());

    /// <summary>Offers each of the special packs once, but not at the first visit of a day.</summary>
    [MapPopup(MapMoment.OfferAfterLevel, 80)]
    public static bool CheckShowFeaturePack()
    {
        if (Instance is not { isFeaturePackAsked: false } map) return false;
        map.isFeaturePackAsked = true;
        if (IsFeaturePackDay) return FeaturePackController.Begin() && shownOffers.Add($"FeaturePack{FeaturePackController.IDPack}") && MakeOffer(static popups => popups.InitFeaturePack());
        StoredSettings.SetText("DayShow", Moments.Now);
        return false;
    }

    [MapPopup(MapMoment.OfferAfterLevel, 90)]
    [MapPopup(MapMoment.DrawnOffer)]
    public static bool CheckShowIAPSpinWheel() => IAPSpinPackController.IsOn && OpenOnce(SpinPack, GameSetting.LEVEL_UNLOCK_SPINPACK, static popups => popups.InitSpinWheelPack());

    private static bool IsFeaturePackDay => Moments.IsToday(StoredSettings.GetText("DayShow"));

    // Whoever has never seen one may get it with the start of the game.
    [MapPopup(MapMoment.DrawnOffer)]
    private static bool DrawWelcomePack() => IAPWelcomePack.showPack == 0 && CheckShowWelcomePack();

    [MapPopup(MapMoment.DrawnOffer)]
    private static bool DrawFeaturePack() => IsFeaturePackDay && CheckShowFeaturePack();

    static partial void SetShow()
    {
        shownOffers.UnionWith([StarterPack, DailyOffer, WeekendPack, BlackFriday, SpinPack]);
        if (GameData.OnGetLevel(1) >= IAPWelcomePack.FirstLevel) showWelComePack = false;
        if (Instance is { } map) map.isFeaturePackAsked = true;
    }

    private static bool MakeOffer(Action<UIController> open)
    {
        if (UIController.Instance is not { } popups) return false;
        open(popups);
        return true;
    }

    private static bool OpenOnce(string offer, int level, Action<UIController> open)
    {
        var isNew = GameData.OnGetLevel(1) == level && StoredSettings.GetInt(offer) == 0;
        if (isNew)
        {
            StoredSettings.SetInt(offer, 1);
            OfferAnew(offer);
        }
        var today = Clock.Now.Date.ToString("d", CultureInfo.InvariantCulture);
        if (GameData.OnGetLevel(1) < level || !isNew && GameData.OnGetLevel(1) < LevelOfOffers || !shownOffers.Add(offer) || StoredSettings.GetText(LastOffered + offer) == today) return false;
        StoredSettings.SetText(LastOffered + offer, today);
        return MakeOffer(open);
    }

    private static void OfferAnew(string offer)
    {
        shownOffers.Remove(offer);
        StoredSettings.Delete(LastOffered + offer);
    }

    [OnGameStart]
    private static void ResetOffers() => shownOffers = [];
}

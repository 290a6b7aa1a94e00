namespace Talmoria;

// The popups that open anew with every call and need nothing from their caller.
public sealed partial class UIController
{
    public void HowDoesItWorkSSP() => Open<HowDoesItWork>();

    public void InitAdsCross() => Open<AdsCrossControl>();

    public void InitBackpack() => Open<BackpackController>();

    public void InitBoxReward() => Open<BoxReward2020>();

    public void InitBoxRewardSSP() => Open<BoxRewardSSP>();

    public void InitChangeProfile() => Open<ChangeProfile>();

    public void InitChooseDecorate() => Open<ChooseDecorate>();

    public void InitComingSoon() => Open<ComingSoon>();

    public void InitCongratDecorate() => Open<CongratDecorate>();

    public void InitDailyTask() => Open<DailyTaskController>();

    public void InitDontGiveUp() => Open<DontGiveUp>();

    public void InitDontGiveUpFF() => Open<DontGiveUpFoodFest>();

    public void InitDownloadBundle() => Open<DownloadBundleMap>();

    public void InitDownloadBundleRest() => Open<DownloadBundleRestaurant>();

    public void InitErrorChanceCoin() => Open<ErrorChance>();

    public void InitExchangeCoinShop() => Open<ExchanceCoinShop>();

    public void InitFlashSale() => Open<FlashSaleManager>();

    public void InitFoodFestNotice() => Open<FoodFestNotice>();

    public void InitFoodTournamentReward() => Open<FoodTournamentReward>();

    public void InitFreeCoins() => Open<FreeCoins>();

    public void INITGoal() => Open<GoalController>();

    public void InitHelperPack() => Open<HelperPack>();

    public void InitIAPBlackFriday() => Open<IAPBlackFriday>();

    public void InitIAPHappyWeekend() => Open<HappyWeekend>();

    public void InitIAPSeason() => Open<IAPSeasonPass>();

    public void InitIAPStaterPack() => Open<IAPStaterPack>();

    public void InitInforBoost() => Open<InforBoost>();

    public void InitEventLevelPlay() => Open<EventLevelPlay>();

    public void InitLanguage() => Open<SettingLanguage>();

    public void InitMissionNew() => Open<MissionController>();

    public void InitMoreTicket() => Open<MoreTicket>();

    public void InitMysteryGift() => Open<MysteryGift>();

    public void InitNoAdsIAP() => Open<NoAdsController>();

    public void InitNoInternet() => Open<UINoInternetHandle>();

    public void InitNotiAchievement() => Open<achievementNotice>();

    public void InitNoticeErrorChooseData() => Open<NoticeErrorChooseData>();

    public void InitOtherDevice() => Open<OtherDevice>();

    public void InitPiggyBank() => Open<PiggyBankManage>();

    public void InitPopupCustomerAds() => Open<CustomerAds>();

    public void InitPopupDecoInfo() => Open<OpenDecoInfo>();

    public void InitPopupError() => Open<popupError>();

    public void InitPopupFaceBook() => Open<UIPopupLoginFB>();

    public void InitPopupFindKey() => Open<FindKey>();

    public void InitPopupFullStar() => Open<FullStar>();

    public void InitPopupHeart() => Open<PopupHeart>();

    public void InitPopupHelp() => Open<Help>();

    public void InitPopupLimitedOffer() => Open<IAPLimitedOffer>();

    public void InitPopupMissionComplete() => Open<MissionComplete>();

    public void InitPopupNojob() => Open<PopupNojob>();

    /// <summary>Thanks for signing in to the social network.</summary>
    public static void InitPopupRewardFB() => BoxReward2020.Present(new RewardGrant("Facebook", "Login_FB").Give([(REWARD_TYPE.Gems, 5)]).Given);

    public void InitPopupSpinWheel() => Open<SpinWheel>();

    public void InitPopupStarter_Kits() => Open<IAPStarterKit>();

    public void InitPopupTournament() => Open<FoodTournament>();

    public void InitPopupTutBonusLevel() => Open<TutBonusLevel>();

    public void InitPopupTutCard() => Open<Tutcard>();

    public void InitPopupTutEvent() => Open<EventTutContent>();

    public void InitPopupTutKey() => Open<Tutkey>();

    public void InitPopupTutPiggy() => Open<PiggyContent>();

    public void InitPopupUIAchievements() => Open<AchievementControl>();

    public void InitPopupUISocial() => Open<UISocialHandle>();

    public void InitPopupUnlockLevel() => Open<UnlockLevel>();

    public void InitPopupUnlockNewWorld()
    {
        if (UnlockNewWorld.Instance == null) Open<UnlockNewWorld>();
    }

    public void InitPopupUnlockSocial() => Open<popupUnlockSocial>();

    public void InitPopupUnlockTest() => Open<DeletePrefs>();

    public void InitPopupWaitUpDateLeaderBroad() => Open<PopupWaitUpgradeLeaderBoard>();

    public void InitPopupWorldMap() => Open<WorldMap>();

    public void InitRewardAdsMap() => Open<PopupWatchAds>();

    public void InitRewardedInterError() => Open<RewaredInterAdsError>();

    public void InitRewardedInterstitialAds() => Open<RewardedInterstitialAds>();

    public void InitRewardIAP2020Popup() => Open<RewardIAP2020>();

    public void InitRewardSSP() => Open<RewardPopupSSP>();

    public void InitSelectOptionController() => Open<SelectOptionController>();

    public void InitSetting() => Open<SettingControler>();

    public void InitSuperWelcomePack() => Open<UISpecialOfferHandle>();

    public void InitThankUpdate() => Open<ThanksUpdate>();

    public void InitThankUpdateVersion() => Open<ThankUpdateVersion>();

    public void InitTutorialReplayPopup() => Open<TutorialReplayPopup>();

    public void InitTutSeasonPoint() => Open<TutSeasonpoint>();

    public void InitUIMailbox() => Open<MailManage>();

    public void InitUINoInternetEvent() => Open<UINoInternetHandle>();

    public void InitUIProfile() => Open<UIProfile>();

    public void InitUpdateAvailable() => Open<UpdateAvailable>();

    public void InitWatchAd() => Open<WatchAd>();

    public void InitWarningLogout() => Open<WarningLogout>();

    public void InitWelcomeBack() => Open<WelcomeBack>();

    public void InitWelcomePack() => Open<IAPWelcomePack>();

    public void InitWhatNew() => Open<WhatNew>();
}

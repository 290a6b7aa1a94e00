namespace Talmoria;

// The popups that open anew with every call and need nothing from their caller.
public sealed partial class UIController
{
    public void HowDoesItWorkSSP() => Open("Prefabs/howdoesitwork");

    public void InitAdsCross() => Open("Prefabs/AdsCross");

    public void InitBackpack() => Open("Prefabs/Backpack");

    public void InitBoxReward(string chest = BoxReward2020.UsualChest) => Open(chest);

    public void InitBoxRewardSSP() => Open("Prefabs/BoxRewardSSP");

    public void InitChangeProfile() => Open("Prefabs/ChangeProfile");

    public void InitChooseDecorate() => Open("Prefabs/ChooseDecorate");

    public void InitComingSoon() => Open("Prefabs/ComingSoon");

    public void InitCongratDecorate() => Open("Prefabs/CongratDecorate");

    public void InitDailyTask() => Open("Prefabs/DailyTask");

    public void InitDontGiveUp() => Open("Prefabs/DontGiveUp");

    public void InitDontGiveUpFF() => Open("Prefabs/DontGiveUpFF");

    public void InitDownloadBundle() => Open("Prefabs/DownloadBundle");

    public void InitDownloadBundleRest() => Open("Prefabs/DownloadBundleRest");

    public void InitErrorChanceCoin() => Open("Prefabs/ErrorChanceCoin");

    public void InitExchangeCoinShop() => Open("Prefabs/ExchangeCoinShop");

    public void InitFlashSale() => Open("Prefab/FlashSale");

    public void InitFoodFestNotice() => Open("Prefab/FoodFestNotice");

    public void InitFoodTournamentReward() => Open("Prefabs/FoodTournamentReward");

    public void InitFreeCoins() => Open("Prefabs/FreeCoins");

    public void INITGoal() => Open("Prefabs/Goal");

    public void InitHelperPack() => Open("Prefabs/HelperPack");

    public void InitIAPBlackFriday() => Open("Prefab/IAPPopup/IAPBlackFriday");

    public void InitIAPHappyWeekend() => Open("Prefab/IAPPopup/IAPHappyWeekend");

    public void InitIAPSeason() => Open("Prefabs/IAPSeasonPass");

    public void InitIAPStaterPack() => Open("Prefab/IAPPopup/IAPStaterPack");

    public void InitInforBoost() => Open("Prefabs/InforBoost");

    public void InitEventLevelPlay() => Open("Prefab/EventLevelPlay");

    public void InitLanguage() => Open("Prefabs/Language");

    public void InitMissionNew() => Open("Prefabs/MissionNew");

    public void InitMoreTicket() => Open("Prefabs/MoreTicket");

    public void InitMysteryGift() => Open("Prefabs/MysteryGift");

    public void InitNoAdsIAP() => Open("Prefab/IAPPopup/NoAdsPopup");

    public void InitNoInternet() => Open("Prefab/UINoInternet");

    public void InitNotiAchievement() => Open("Prefabs/achievement");

    public void InitNoticeErrorChooseData() => Open("Prefabs/NoticeErrorChooseData");

    public void InitOtherDevice() => Open("Prefabs/OtherDevice");

    public void InitPiggyBank() => Open("Prefab/PiggyBank/PiggyPopup");

    public void InitPopupCustomerAds() => Open("Prefabs/CustomerAds");

    public void InitPopupDecoInfo() => Open("Prefabs/Deco");

    public void InitPopupError() => Open("Prefabs/PopupError");

    public void InitPopupFaceBook() => Open("Prefabs/PopupFaceBook");

    public void InitPopupFindKey() => Open("Prefabs/FindKey");

    public void InitPopupFullStar() => Open("Prefabs/FullStar");

    public void InitPopupHeart() => Open("Prefabs/PopupHeart");

    public void InitPopupHelp() => Open("Prefabs/Help");

    public void InitPopupLimitedOffer() => Open("Prefabs/LimitedOffer");

    public void InitPopupMissionComplete() => Open("Prefabs/MissionComplete");

    public void InitPopupNojob() => Open("Prefabs/PopupNojob");

    /// <summary>Thanks for signing in to the social network.</summary>
    public static void InitPopupRewardFB() => BoxReward2020.Present(new RewardGrant("Facebook", "Login_FB").Give([(REWARD_TYPE.Gems, 5)]).Given);

    public void InitPopupSpinWheel() => Open("Prefabs/SpinWheel");

    public void InitPopupStarter_Kits() => Open("Prefabs/Starter_Kits");

    public void InitPopupTournament() => Open("Prefab/FoodTournament");

    public void InitPopupTutBonusLevel() => Open("Prefabs/PopupTutBonusLevel");

    public void InitPopupTutCard() => Open("Prefabs/PopupTutCard");

    public void InitPopupTutEvent() => Open("Prefab/EventTutContent");

    public void InitPopupTutKey() => Open("Prefabs/PopupTutKey");

    public void InitPopupTutPiggy() => Open("Prefab/PiggyBank/PopupTutPiggy");

    public void InitPopupUIAchievements() => Open("Prefabs/UIAchievements");

    public void InitPopupUISocial() => Open("Prefabs/UISocial");

    public void InitPopupUnlockLevel() => Open("Prefabs/UnlockLevel");

    public void InitPopupUnlockNewWorld() => Open("Prefabs/UnlockNewWorld");

    public void InitPopupUnlockSocial() => Open("Prefabs/PopupUnlockSocial");

    public void InitPopupUnlockTest() => Open("Prefabs/UnlockTest");

    public void InitPopupWaitUpDateLeaderBroad() => Open("Prefab/PopupWaitUpdateLeaderBoard");

    public void InitPopupWorldMap() => Open("Prefabs/WorldMap");

    public void InitRewardAdsMap() => Open("Prefabs/PopupWatchAds");

    public void InitRewardedInterError() => Open("Prefabs/RewardedInterError");

    public void InitRewardedInterstitialAds() => Open("Prefabs/RewardedInterstitialAds");

    public void InitRewardIAP2020Popup() => Open("Prefabs/RewardIAP2020Popup");

    public void InitRewardSSP() => Open("Prefabs/RewardPopupSSP");

    public void InitSelectOptionController() => Open("Prefabs/SelectOptionController");

    public void InitSetting() => Open("Prefabs/Setting");

    public void InitSuperWelcomePack() => Open("Prefabs/SuperWelcomePack");

    public void InitThankUpdate() => Open("Prefabs/PopupThanks");

    public void InitThankUpdateVersion() => Open("Prefabs/ThankUpdate");

    public void InitTutorialReplayPopup() => Open("Prefabs/TutorialReplayPopup");

    public void InitTutSeasonPoint() => Open("Prefabs/TutSeasonPoint");

    public void InitUIMailbox() => Open("Prefabs/UIMailbox");

    public void InitUINoInternetEvent() => Open("Prefab/UINoInternet");

    public void InitUIProfile() => Open("Prefabs/UIProfile");

    public void InitUpdateAvailable() => Open("Prefabs/UpdateAvailable");

    public void InitWarningLogout() => Open("Prefabs/WarningLogout");

    public void InitWelcomeBack() => Open("Prefabs/WelcomeBack");

    public void InitWelcomePack() => Open("Prefab/IAPPopup/IAPWelcomePack");

    public void InitWhatNew() => Open("Prefabs/WhatNew");
}

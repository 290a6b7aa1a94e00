namespace Talmoria.Gallery;

/// <summary>The passes at their beginning, on the way and at their end.</summary>
internal static class PassExamples
{
    [Example(typeof(SeasonPassControl), "On the way")]
    private static void Season(GameObject pass) => Season(48, false);

    [Example(typeof(SeasonPassControl), "New tier")]
    private static void NewTier(GameObject pass)
    {
        Season(58, false);
        PointSeasonPass.PlusPoint(3);
    }

    [Example(typeof(SeasonPassControl), "At its end, with premium")]
    private static void SeasonEnd(GameObject pass) => Season(584, true);

    [Example(typeof(SeasonPassControl), "Last gift")]
    private static void LastGift(GameObject pass) => Season(700, true);

    [Example(typeof(SeasonPassControl), "With its lesson")]
    private static void SeasonLesson(GameObject pass)
    {
        Season(3, false);
        Teach(pass, static () => PositionTarget.freeSSP!, "Tut/SSP_0");
    }

    [Example(typeof(RewardPopupSSP), "First tier")]
    private static void Popup(GameObject popup)
    {
        foreach (var (type, quantity) in ConnectDB.Season.RewardsOf(0, true)) popup.Get<RewardPopupSSP>()!.CreateOneItems(type, quantity);
    }

    [Example(typeof(BoxRewardSSP), "Last tier")]
    private static void Chest(GameObject popup)
    {
        popup.Get<BoxRewardSSP>()!.idAnim = 3;
        foreach (var (type, quantity) in ConnectDB.Season.RewardsOf(30, true)) popup.Get<BoxRewardSSP>()!.CreateOneItems(type, quantity);
    }

    [Example(typeof(BonusPassController), "On the way")]
    private static void Bonus(GameObject pass) => Bonus(21, 3, false);

    [Example(typeof(BonusPassController), "New tiers")]
    private static void NewTiers(GameObject pass) => Bonus(34, 3, false);

    [Example(typeof(BonusPassController), "At its end, with premium")]
    private static void BonusEnd(GameObject pass) => Bonus(250, 20, true);

    [Example(typeof(BonusPassController), "With its lesson")]
    private static void BonusLesson(GameObject pass)
    {
        Bonus(3, 1, false);
        Teach(pass, static () => PositionTarget.freeBNP!, "Tut/BNP_0");
    }

    // The host speaks when the window has opened.
    private static void Teach(GameObject pass, Func<GameObject> first, string words)
    {
        var overlay = TutorialManage.AddTo(pass.Parent!);
        pass.Get<PassScreen>()!.Delay(() => overlay.SetTarget(first(), null, true).SetConversation(default, Localization.Translate(words), false, about: first()), 1);
    }

    private static void Season(int points, bool hasPremium)
    {
        Progress();
        SeasonPassControl.Begin(new SeasonPassConfig { id_ssp = 1, id_bundle = 1, time_from = In(-18), time_to = In(12.5) });
        var season = DataManager.GetInstance().GetCurrentSeasonPass();
        (season.SSP_TUTORIAL, season.SSP_POINT) = ("OK", points);
        if (hasPremium) season.SSP_PURCHASE = "OK";
        ConnectDB.SetLevelSSPFirstPlay();
        for (var tier = 0; tier < PointSeasonPass.GetCurrentLevel(); tier++)
        {
            season.NoteTaken(tier, false);
            if (hasPremium) season.NoteTaken(tier, true);
        }
    }

    private static void Bonus(int points, int open, bool hasPremium)
    {
        Progress();
        BonusPassController.Begin(new DataEventBonusPass { id = 1, id_bonus_pass = 1, levelX3 = 15, time_from = In(-5), time_to = In(6.5), data_pass = ConnectDB.LoadFileJson("BonusPass") });
        var pass = DataManager.GetInstance().GetCurrentBonusPass();
        (pass.TUTORIAL, pass.BONUSPASS_POINT, pass.LevelUnlockBonusPass) = ("OK", points, open);
        if (hasPremium) pass.BONUSPASS_PURCHASE = "OK";
        for (var tier = 0; tier < open - 1; tier++)
        {
            pass.SET_BONUSPASS_CLAIM_FREE(tier);
            if (hasPremium) pass.SET_BONUSPASS_CLAIM_BUY(tier);
        }
    }

    private static void Progress()
    {
        ConnectDB.LoadDataGame();
        GameData.OnSetLevelUnlock(1, 28);
    }

    private static string In(double days) => GameSetting.ConvertTimeToString(TimeUtils.GetStableServerTime().AddDays(days));
}

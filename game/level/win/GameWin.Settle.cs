using System.Globalization;

namespace Talmoria;

// What a win brings is counted and paid here, before anything of it is shown.
public sealed partial class GameWin
{
    /// <summary>The pass points that this win has brought.</summary>
    public static int PointSSPWin { get; set; }

    /// <summary>Those points are of the bonus pass.</summary>
    public static bool IsBonusPoint { get; set; }

    /// <summary>What the same win has brought for the season.</summary>
    public static int PointsBesideBonus { get; set; }

    internal static int Gems => GameSetting.Bonus3Star + GameSetting.RewardHardLevel;

    /// <summary>How far the goal was reached: "520/500".</summary>
    public static string GetGoal() => $"{(GameSetting.Type_Level == LevelGoal.Combos ? GameSetting.Current_Coins : GameManage.Score)}/{GameSetting.GOAL}";

    /// <summary>The coins of the level once more, after the coin animation of a video.</summary>
    public void PlayTextDoubleCoins() => GameConstan.AddCoin("DOUBLE_COIN", "Watch_double_coin", "Double_coin", GameSetting.Current_Coins, true);

    /// <summary>Counts the ends of levels for those who see ads.</summary>
    public static void CaculaterAdsInter()
    {
        const string count = "MaxAdsEndgameTemp";
        if (DataManager.GetInstance().m_DataCurrency.NoAds.Length == 0) StoredSettings.SetInt(count, StoredSettings.GetInt(count) + 1);
    }

    /// <summary>Finds out which star was won, and counts the win.</summary>
    private void SetData()
    {
        GameSetting.Num_LevelsTmp = GameSetting.Num_Levels;
        _levelStage = DataManager.GetInstance().NextStar(GameSetting.IDWorldMap, GameSetting.Num_Levels);
        txtLevel.Text = GameSetting.IsBonusLevel
            ? LostLevel.Title
            : $"{Localization.Translate("Level").ToUpper(CultureInfo.InvariantCulture)} {LostLevel.Number(_levelStage, GameSetting.isPlayLevelExtra)}";
        GameSetting.isEffect3star = _levelStage == GameConstan.MostStars && !GameSetting.IsEncore;
        GameSetting.isShowChane = GameSetting.isUsedChanceBoost = false;
        GameSetting._showRate++;
        GameSetting._NumberWinAds++;
        StoredSettings.SetInt(PlayerPrefKey.NUMBER_WIN_ADS, GameSetting._NumberWinAds);
    }

    private void Settle()
    {
        AddScoreFoodFest.AddScore();
        SetKeyPrefsGameWin.SetKeyPrefs(_levelStage);
        ResetExtra();
        if (GameSetting.isPlayLevelExtra) ClearListLevelExtra();
        PiggyBankManage.AddPiggyBankPoint(_levelStage);
        PushScoreEvent.PushScore();
        AddScoreDailyTaskAndAchievement();
        GameConstan.AddCoin("GAME_WIN", "earned", "GAME_WIN", GameSetting.Current_Coins, true);
        GameConstan.AddGem("GAME_WIN", "earned", "GAME_WIN", Gems, true);
    }

    private void AddScoreDailyTaskAndAchievement()
    {
        if (_levelStage == GameConstan.MostStars) GameSetting.AddScoreDailyTask(DailyTaskId.ThirdStars, 1);
        if (!GameSetting.BurnDaily) GameSetting.AddScoreDailyTask(DailyTaskId.WinsWithoutBurning, 1);
        GameSetting.AddScoreDailyTask(DailyTaskId.MoreWins, 1);
        GameSetting.AddScoreDailyTask(DailyTaskId.Wins, 1);
        if (AchievementControl.OfWins(GameSetting.IDRestaurant) is > 0 and var achievement) DataManager.GetInstance().GetDataAchievement().AddScoreAchiment(achievement, 1);
    }

    /// <summary>Every win ends the extra job that waits in its restaurant.</summary>
    private static void ResetExtra()
    {
        var waiting = ManageLevelExtras._idlevelExtraRes;
        if (waiting.Remove(GameSetting.IDRestaurant)) StoredSettings.SetText("ExtraLevel", Json.Write(waiting));
    }

    /// <summary>An extra job may count for the season pass again the next time.</summary>
    private static void ClearListLevelExtra()
    {
        DataKey.DataSeasonPassKey.change_key = $"{GameSetting.IDWorldMap}_{GameSetting.Num_Levels}4";
        var season = DataManager.GetInstance().GetCurrentSeasonPass();
        season.SSP_FIRST_PLAY_LEVEL = season.SSP_LOSE_FIRST = season.SSP_LOSE_SECOND = "";
        season.SSP_SECOND_PLAYER_LEVEL = season.SSP_WIN_FIRST = season.SSP_WIN_SECOND = "";
        ManageLevelExtras._idlevelExtraRes.Remove(GameSetting.IDRestaurant);
    }

    private static void AutoShowFirstLevelNextGroup()
    {
        if (!GameSetting.CheckFullStarGroup(GameSetting.IDWorldMap, GameSetting.Num_LevelsTmp)) return;
        ManageLevel.isAutoFullStar = ManageLevel.isBreakLevelDifferentGroup = true;
        ManageLevel.UserinteractPopupUnlockgroup = "";
    }

    private void TellMap()
    {
        FlashSaleManager.isGameWin = FlashSaleManager.isPlayGame = true;
        FlashSaleManager.TypeLose = 0;
        UIMapHandle.CountWin();
        if (_levelStage != 1 || ResMap.dicRestaurant.GetValueOrDefault(GameSetting.IDRestaurant)?.LevelStart != GameSetting.Num_Levels) return;
        DataManager.GetInstance().m_DataCurrency.BUY_WELCOMEPACK = 0;
        UIMapHandle.showWelComePack = true;
    }

    private static void Report()
    {
        var level = GameManage.Instance;
        ByteBrewTracking.TrackLevelComplete(new Dictionary<string, string>
        {
            ["Goal"] = GetGoal(),
            ["UsingNMC"] = $"{level?._countNeedMorCus ?? 0}",
            ["UsingNMT"] = $"{level?._countNeedMoreTimes ?? 0}",
            ["UsingUIChance"] = $"{level?._countBoostChance ?? 0}",
        });
        MyFirebaseTracking.TrackLevelGamewin(GameSetting.Current_Coins - GameSetting.Coins_Combo - GameSetting.Coins_Tip, GameSetting.Coins_Combo, GameSetting.Coins_Tip);
    }

    // After some wins the player is to be asked for a rating: not between two rounds, but when the game is opened the next time.
    private static void checkShowPopUp()
    {
        var level = GameData.OnGetLevel(0);
        if (level == GameSetting.LEVEL_UNLOCK_RATE || level > GameSetting.LEVEL_UNLOCK_RATE && GameSetting.Rate_Num > 0 && GameSetting._showRate >= GameSetting.Rate_Num)
        {
            GameSetting._showRate = 0;
            RateScript.IsDue = true;
        }
        UIGameplayManager.Instance?.CheckBackMap();
    }

    [OnGameStart(OfPlayer = true)]
    private static void Reset() => (PointSSPWin, IsBonusPoint, PointsBesideBonus) = (0, false, 0);
}

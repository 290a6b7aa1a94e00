namespace Talmoria;

// What is new every day, and achievements.
public static partial class ConnectDB
{
    /// <summary>The tasks of the day by their group; each day brings one of each.</summary>
    public static Dictionary<int, List<TableDailyTask>> _tableDailyTask => Table<Dictionary<int, List<TableDailyTask>>>("DailyTask");

    public static Dictionary<int, List<GiftBoxDaily>> _tableGiftDailyTask => Table<Dictionary<int, List<GiftBoxDaily>>>("DailyTaskGif");

    /// <summary>What another task costs in the player's country.</summary>
    public static DailyTaskRefresh DailyTaskRefresh { get; private set; } = null!;

    public static Dictionary<int, TableAchievement> _tableAchievement => Table<Dictionary<int, TableAchievement>>("Achievement");

    /// <summary>The achievements, the most advanced first and the finished ones last.</summary>
    public static List<AchievementObj> ListAchivementObj { get; private set; } = null!;

    public static List<GiftboxLandmarkData> _tableGiftboxLandmark => Table<List<GiftboxLandmarkData>>("GiftboxLandmark");

    public static List<ItemExchanceCoinData> _tableExchancoinData => Table<List<ItemExchanceCoinData>>("ExchanceCoinShop");

    public static Dictionary<int, TableDailyGift> tableDailyGift => Table<Dictionary<int, TableDailyGift>>("GiftDaily");

    public static Dictionary<int, TableWeeklyGift> tableWeeklyGift => Table<Dictionary<int, TableWeeklyGift>>("GiftWeekly");

    public static FoodFestData FoodFestData { get; private set; } = null!;

    /// <summary>Takes over the spin wheel of the player's group.</summary>
    public static void LoadSpinWheelReward()
    {
        if (!Read<Dictionary<int, SpinWheelData>>("SpinWheel").TryGetValue(GameSetting.LoadTypeAds(), out var row)) return;
        (Common.SpinRewardPack1, Common.SpinPack1) = (row.Gem1.reward, row.Gem1.percent);
        (Common.SpinRewardPack2, Common.SpinPack2) = (row.Gem2.reward, row.Gem2.percent);
        (Common.SpinRewardPack3, Common.SpinPack3) = (row.Coins.reward, row.Coins.percent);
        (Common.SpinRewardPack4, Common.SpinPack4) = (row.Boost1.reward, row.Boost1.percent);
        (Common.SpinRewardPack5, Common.SpinPack5) = (row.Boost2.reward, row.Boost2.percent);
        (Common.SpinRewardPack6, Common.SpinPack6) = (row.Boost3.reward, row.Boost3.percent);
        (Common.SpinRewardPack7, Common.SpinPack7) = (row.Boost4.reward, row.Boost4.percent);
        (Common.SpinRewardPack8, Common.SpinPack8) = (row.Hearts.reward, row.Hearts.percent);
        (Common.SpinWheelCoins, Common.SpinWheelTime, Common.SpinWheelGems) = (row.CoinsToSpine, row.Time, row.GemToSpin);
        (Common.maxFreeSpin, Common.adsSpin, Common.QuantitySpinAfterWatchAds) = (row.FreeSpin, row.AdsSpin, row.QuantitySpinAfterWatchAds);
    }

    public static void LoadDailyBonus()
    {
        foreach (var (day, row) in Read<Dictionary<int, TableDailyBonus>>("DailyBonus"))
        {
            if (day < 1 || day > DailyBonusController.CoinDaily.Length) continue;
            (DailyBonusController.CoinDaily[day - 1], DailyBonusController.GemDaily[day - 1]) = (row.Coins, row.Gems);
            (DailyBonusController.intHeartDaily[day - 1], DailyBonusController.BoostDaily[day - 1]) = (row.intHeart, row.Boost);
        }
    }

    public static void LoadDataDailyTask() => _ = _tableDailyTask;

    public static void LoadGiftDailyTask() => _ = _tableGiftDailyTask;

    /// <summary>Finds out whether the player's country is one of those that the table names.</summary>
    public static void CheckIAPCountry()
    {
        var country = StoredSettings.GetText("PLAYER_COUNTRY");
        GameSetting.CountryAds = country.Length > 0 && !Read<Dictionary<int, AdsCountryItem>>("IAPCountry").Values.Any(row => row.CountryCode == country);
    }

    public static void LoadDataFreshDailyTask() =>
        DailyTaskRefresh = Read<Dictionary<int, DailyTaskRefresh>>("DailyTaskRefresh").GetValueOrDefault(GameSetting.CountryAds ? 2 : 1, DailyTaskRefresh);

    public static void LoadDataAchievement() => _ = _tableAchievement;

    /// <summary>Lists the achievements as the player's save has them: first what can be claimed, last what is complete.</summary>
    public static void OnSetdataAchie()
    {
        var saved = DataManager.GetInstance().GetDataAchievement();
        ListAchivementObj = [.. _tableAchievement.Where(static entry => AchievementControl.IsOpen(entry.Key)).Select(entry => ViewOf(entry.Key, entry.Value, saved)).OrderByDescending(static view => view.percentDone)];
    }

    public static void LoadExchanceCoin()
    {
        if (_tableExchancoinData.Count > 0) GameSetting.itemExchanceCoinDatas = [.. _tableExchancoinData.OrderBy(static row => row.index)];
    }

    public static void LoadDataGiftLanmark()
    {
        if (_tableGiftboxLandmark.Count > 0) GameSetting._GiftboxLandmarkData = _tableGiftboxLandmark;
    }

    public static void LoadAdsDecoMission() => GameSetting._AdsDecoMission ??= Read<List<AdsDecoMission>>("AdsDecoMission");

    public static void LoadFoodFestData() => FoodFestData = Read<FoodFestData>("FoodFest");

    public static void LoadDataAvatarFrame()
    {
        var row = Read<AvatarFrame>("NumAvatarFrame");
        (ChangeProfile.CountAvatar, ChangeProfile.CountFrame) = (row.CountAvatar, row.CountFrame);
    }

    private static AchievementObj ViewOf(int type, TableAchievement row, DataAchievement saved)
    {
        var (score, done) = (saved.GetScoreAchiment(type), saved.GetLevelDoneAchiment(type));
        ReadOnlySpan<int> targets = [row.Level1, row.Level2, row.Level3, row.Level4, row.Level5];
        var isFinished = done >= row.NumAchivement || done >= targets.Length;
        return new AchievementObj
        {
            archivnetType = type,
            level1 = row.Level1,
            level2 = row.Level2,
            level3 = row.Level3,
            level4 = row.Level4,
            level5 = row.Level5,
            reward1 = row.Reward1,
            reward2 = row.Reward2,
            reward3 = row.Reward3,
            reward4 = row.Reward4,
            reward5 = row.Reward5,
            numberAchie = row.NumAchivement,
            scoreCurrent = score,
            levelDone = done,
            percentDone = isFinished ? -1 : (float)score / Math.Max(1, targets[done]),
        };
    }

    [OnGameStart]
    private static void ResetDaily()
    {
        ListAchivementObj = [];
        (DailyTaskRefresh, FoodFestData) = (new DailyTaskRefresh(), new FoodFestData());
    }
}

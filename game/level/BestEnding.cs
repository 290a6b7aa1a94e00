namespace Talmoria;

/// <summary>What a level can still come to if from now on everything goes well.</summary>
internal static class BestEnding
{
    /// <summary>Every coin helps towards the goal.</summary>
    public static bool CountsCoins => GameSetting.Type_Level is not (LevelGoal.Dishes or LevelGoal.Likes or LevelGoal.Combos);

    private static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    private static List<CustomerObject> Waiting => GameSetting.LstCustomerCreate.FindAll(static guest => guest is { isServe: false, isLeave: false });

    /// <summary>Whether the goal of a level without a clock can still be reached, also with what the player owns or could buy in the level now.</summary>
    public static bool ReachesGoal()
    {
        if (GameManage.Score >= GameSetting.GOAL || GameManage.Instance is not { } level) return true;
        var moreGuests = CanUse(BoosterId.MoreCustomers, 1) ? NeedBuyCus.Guests : 0;
        if (GameSetting.Type_Level == LevelGoal.Likes) return GameManage.Score + Waiting.Count(MayGiveLike) + level.CusNum_Level + moreGuests >= GameSetting.GOAL;
        var dishes = DishesToServe(level, moreGuests);
        return GameManage.Score + ValueOf(dishes, CanDouble() ? 2 : 1) + (CountsCoins ? CombosOf(dishes.Length) + BonusCoin.Bonus : 0) >= GameSetting.GOAL;
    }

    /// <summary>
    /// Whether so many more guests suffice for a player who serves them all, together with those who are there and patient again. Nobody needs luck or
    /// another booster for it, and combos may break.
    /// </summary>
    public static bool ReachesGoalWith(int moreGuests) => GameManage.Instance is { } level && GameManage.Score + (GameSetting.Type_Level == LevelGoal.Likes
        ? Waiting.Count(static guest => !guest.isFlyLike) + Math.Max(0, level.CusNum_Level) + moreGuests
        : ValueOf(DishesToServe(level, moreGuests), 1) / (GameSetting.Type_Level == LevelGoal.Combos ? 2 : 1)) >= GameSetting.GOAL;

    private static int[] DishesToServe(GameManage level, int moreGuests) =>
        [.. Waiting.SelectMany(static guest => guest.ProductID), .. level.OrdersToCome(moreGuests).SelectMany(static order => order.Dishes)];

    private static int ValueOf(int[] dishes, int timesPaid) => GameSetting.Type_Level switch
    {
        LevelGoal.Dishes => dishes.Length,
        LevelGoal.Combos => CombosOf(dishes.Length),
        _ => dishes.Sum(GameManage.PriceOf) * timesPaid + dishes.Sum(Common.GetCoinTips) + Waiting.Sum(static guest => guest.isAddCoinTips ? 0 : guest.coinTipDW),
    };

    // Whoever waits for several dishes gets patience back with each of them, and a sweet calms everybody.
    private static bool MayGiveLike(CustomerObject guest) =>
        !guest.isFlyLike && (!guest.isOrder || guest.StatusObj.TimeLest.MaxLike > 0 || guest.ProductID.Count > 1 || HasSweet(BoosterId.Patience) || HasSweet(BoosterId.Cupcake));

    private static int CombosOf(int dishes) => TopBar.instance?.Combo.CoinsOfNext(dishes) ?? 0;

    private static bool HasSweet(int booster) => GameData.CheckUnlockLevel(GameSetting.LevelUnlockBoost[booster]) && CanUse(booster, UIBoostInfo.PackSize);

    private static bool CanDouble() =>
        !GameSetting.isDoubleCoin
        && PlayBooster.All.Any(static booster => booster is { Id: BoosterId.DoubleCoins, IsOpen: true })
        && CanUse(BoosterId.DoubleCoins, UIBoostInfo.PackSize);

    private static bool CanUse(int booster, int soldTogether) =>
        Wallet.GetBooster(DataCurrency.SlotOf(booster)) > 0 || GameConstan.GetGem() >= soldTogether * GameSetting.PriceBoost[booster];
}

namespace Talmoria;

/// <summary>What a level without a clock can still come to if from now on everything goes well.</summary>
internal static class BestEnding
{
    private const int Patience = 5;
    private const int Cupcake = 10;
    private const int DoubleCoins = 3;

    private static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    /// <summary>Whether the goal can be reached with the guests who are there, those who are still to come, and so many more.</summary>
    public static bool ReachesGoal(int moreGuests = 0) => GameManage.Score >= GameSetting.GOAL || GameManage.Instance is { } level && GameManage.Score + StillToEarn(level, moreGuests) >= GameSetting.GOAL;

    private static int StillToEarn(GameManage level, int moreGuests)
    {
        var waiting = GameSetting.LstCustomerCreate.FindAll(static guest => guest is { isServe: false, isLeave: false });
        if (GameSetting.Type_Level == 3) return waiting.Count(MayGiveLike) + level.CusNum_Level + moreGuests;
        int[] dishes = [.. waiting.SelectMany(static guest => guest.ProductID), .. level.OrdersToCome(moreGuests).SelectMany(static order => order.Dishes)];
        return GameSetting.Type_Level switch
        {
            2 => dishes.Length,
            4 => CombosOf(dishes.Length),
            _ => dishes.Sum(GameManage.PriceOf) * (CanDoubleCoins ? 2 : 1) + dishes.Sum(Common.GetCoinTips) + waiting.Sum(static guest => guest.isAddCoinTips ? 0 : guest.coinTipDW) + CombosOf(dishes.Length) + BonusCoin.Bonus,
        };
    }

    // Whoever waits for several dishes gets patience back with each of them, and a sweet calms everybody.
    private static bool MayGiveLike(CustomerObject guest) =>
        !guest.isFlyLike && (!guest.isOrder || guest.StatusObj.TimeLest.MaxLike > 0 || guest.ProductID.Count > 1 || Owns(Patience) || Owns(Cupcake));

    private static int CombosOf(int dishes) => TopBar.instance?.Combo.CoinsOfNext(dishes) ?? 0;

    private static bool CanDoubleCoins => !GameSetting.isDoubleCoin && Owns(DoubleCoins);

    private static bool Owns(int booster) => Wallet.GetBooster(DataCurrency.SlotOf(booster)) > 0;
}

using System.Globalization;

namespace Talmoria;

/// <summary>What all ways out of a lost level share.</summary>
public static class LostLevel
{
    private const float NearlyReached = 0.75f;
    private const int Machine = 1;
    private const int FewGuests = 1;
    private const int FairCombo = 5;

    /// <summary>The goal was nearly reached: a little more time or some more guests may suffice.</summary>
    public static bool IsNear => GameManage.Score >= NearlyReached * GameSetting.GOAL;

    /// <summary>The goal can still be reached with some more guests or some more time, and not only by somebody who suddenly does everything right.</summary>
    public static bool IsInReach =>
        BestEnding.ReachesGoalWith(GameSetting.HasClock ? NeedBuyTimes.Guests : NeedBuyCus.Guests) && (2 * GameManage.Score >= GameSetting.GOAL || IsWithinMoreGuests);

    // Each of them orders about two dishes and gives one like.
    private static bool IsWithinMoreGuests => GameSetting.GOAL - GameManage.Score <= GameSetting.Type_Level switch
    {
        LevelGoal.Dishes => 2 * NeedBuyCus.Guests,
        LevelGoal.Likes => NeedBuyCus.Guests,
        _ => GameSetting.GOAL / 2,
    };

    /// <summary>
    /// The term of what brings more coins, when nearly everybody was served and it still wasn't enough; null when something else went wrong. Better
    /// dishes are only named if fair combos wouldn't have sufficed and one can be paid.
    /// </summary>
    public static string? CoinAdvice => !LacksCoins ? null
        : CoinOutlook.FoodToUpgrade == 0 && (LacksCombos || !Helpful.Any(static thing => thing.Next.Type != Machine)) ? "Gameplay/Combo_tip" : "Tips/Tip11";

    /// <summary>Whether anything in the kitchen can still get better.</summary>
    public static bool CheckUpgrade() =>
        ConnectDB.GetUpgradeRes(GameSetting.IDRestaurant).Keys
            .Any(static item => DataManager.GetInstance().GetItemUpgradeData(GameSetting.IDRestaurant, item) < GameConstan.MaxUpgrade);

    /// <summary>
    /// The item whose upgrade helps the next try most of those that the player can pay now; 0 when there is none. Dishes that pay more only help where
    /// coins are counted, and first of all where all guests together can't pay the goal; of the machines the slowest one for which guests have waited in
    /// vain. What is there at once goes first.
    /// </summary>
    public static int Affordable => CoinOutlook.FoodToUpgrade is > 0 and var food ? food : Helpful
        .OrderBy(static thing => LacksCoins && thing.Next.Type == Machine != LacksCombos)
        .ThenByDescending(static thing => MissedStations.Contains(thing.Item) ? thing.Next.Time : 0)
        .ThenBy(static thing => thing.Next.TimeWait > 0).ThenBy(static thing => thing.Next.Recomment).FirstOrDefault().Item;

    /// <summary>The term of what to do better the next time: it belongs to the rule that was broken, to what else went wrong, or to what counts in the level.</summary>
    public static string Tip => GameManage.BrokenRule switch
    {
        LEVEL_TYPE.NO_RECYLE => "Tips/Tip31",
        LEVEL_TYPE.NO_BURN => BurningTip,
        LEVEL_TYPE.NO_CUSTOMER_LEAVE => "Tips/Tip6",
        _ when GameSetting.isItemFire => BurningTip,
        _ when GameSetting.isHungry => "Tips/Tip6",
        _ => GameSetting.Type_Level switch { LevelGoal.Dishes => "Tips/Tip7", LevelGoal.Likes => "Tips/Tip9", LevelGoal.Combos => "Tips/Tip1", _ => "Tips/Tip2" },
    };

    /// <summary>The name of the running level.</summary>
    public static string Title => GameSetting.IsBonusLevel
        ? Localization.Translate("Levsreen13")
        : string.Format(CultureInfo.InvariantCulture, Localization.Translate("Level1"), Number(StarsWon + 1, GameSetting.isPlayLevelExtra));

    private static string BurningTip =>
        GameManage.Instance != null && Recipes.Restaurants.Contains(GameSetting.IDRestaurant) && Guides.Of(GameSetting.IDRestaurant).HadNoPlate ? "Gameplay/Ordered_tip" : "Tips/Tip3";

    private static int StarsWon => DataManager.GetInstance().GetLevelStage(GameSetting.IDWorldMap, GameSetting.Num_Levels);

    /// <summary>The number of the running level as players read it: with the star that is to be won, or alone for an extra job.</summary>
    public static string Number(int star, bool isExtra) => isExtra ? $"{GameSetting.Num_Levels}" : Number(GameSetting.Num_Levels, star);

    /// <summary>The number of a level with one of its stars.</summary>
    public static string Number(int level, int star) => $"{level}-{star}";

    /// <summary>Doing it better helps more than a better kitchen: a rule was broken, or food burnt while the goal was far away.</summary>
    public static bool NeedsTip => GameManage.BrokenRule != LEVEL_TYPE.NONE || GameSetting.isItemFire && !IsNear;

    /// <summary>The player may choose boosters for another try.</summary>
    public static bool HasBoosters => PlayBooster.All.Any(static booster => booster.IsOpen);

    /// <summary>The seconds by which the next try lasts longer than the lost one, once the loss is noted.</summary>
    public static int MoreTime =>
        GameSetting.HasClock && !GameSetting.IsEncore && ConnectDB.RoundOf(GameSetting.IDRestaurant, GameSetting.Num_Levels, StarsWon + 1) is { } round
            ? LossesInRow.Lengthen(round.CusNum) - GameSetting.CacheTarget
            : 0;

    private static bool LacksCoins =>
        BestEnding.CountsCoins && IsNear && GameManage.Score < GameSetting.GOAL
        && GameManage.BrokenRule == LEVEL_TYPE.NONE && GameSetting.LostGuests <= FewGuests;

    private static bool LacksCombos => GameSetting.Coins_Combo + GameSetting.GOAL - GameManage.Score <= GameSetting.Current_Dishes / FairCombo * Combo.CoinsOfAll(FairCombo);

    private static IEnumerable<int> MissedStations => GameSetting.MissedDishes
        .Where(static dish => Recipes.IsKnown(GameSetting.IDRestaurant, dish))
        .SelectMany(static dish => Recipes.StationsOf(GameSetting.IDRestaurant, dish));

    // What the level doesn't cook with helps nobody there.
    private static IEnumerable<(int Item, ItemUpgrade Next)> Helpful
    {
        get
        {
            if (!GameSetting.AreUpgradesOpen) return [];
            var restaurant = GameSetting.IDRestaurant;
            var used = GameSetting.MostOrderedDishes(int.MaxValue).Where(dish => Recipes.IsKnown(restaurant, dish)).SelectMany(dish => Recipes.ThingsFor(restaurant, dish)).ToHashSet();
            return ItemUpgradeHandlde.AffordableIn(restaurant)
                .Where(thing => thing.Next.Recomment > 0 && used.Contains(thing.Item) && (thing.Next.Type == Machine || BestEnding.CountsCoins));
        }
    }

    // Once is enough.
    private static bool IsLeaving => LoadingNew.Instance is { isStartLoading: true };

    /// <summary>Plays the level again; without a heart the player is asked first. The heart itself was taken by the loss.</summary>
    public static void Replay()
    {
        CheckHeart();
        if (GameConstan.GetHeart() <= 0 && !GameSetting.CheckImmortalHeart())
        {
            UIGameplayManager.Instance?.onShowWarningLose();
            return;
        }
        if (IsLeaving) return;
        NoAdsController.CountExit();
        AudioManage.instance.PlayButtonClick();
        LevelStart.Begin();
        AddScoreFoodFest.FallBack();
    }

    /// <summary>Gives the level up.</summary>
    public static void Leave()
    {
        if (IsLeaving) return;
        GameSetting.Num_LevelsTmp = GameSetting.Num_Levels;
        AddScoreFoodFest.FallBack();
        UIGameplayManager.Instance?.CheckBackMap();
    }

    // Half an hour after the last heart was lost there is a new one.
    private static void CheckHeart()
    {
        var wallet = DataManager.GetInstance().m_DataCurrency;
        if (GameConstan.GetHeart() > 0 || Moments.Read(wallet.TimeHeart) is not { } start || (Clock.UtcNow - start).TotalSeconds < GameConstan.timeCoutHeart) return;
        GameConstan.AddHeart(1, false);
        wallet.TimeHeart = GameSetting.ConvertTimeToString(start.AddSeconds(GameConstan.timeCoutHeart));
    }
}
